import deployment from '#deployment';
import { localOrigin } from '../localOrigin';

const { ACCESS_SDK } = deployment;

/** Hosts and keys of the access SDK in this build. */
export const accessSettings: typeof ACCESS_SDK = JSON.parse(
  JSON.stringify(ACCESS_SDK).replaceAll('{local}', localOrigin()),
);

/** True when keys come from the sandbox in every environment. Only then may a simulation stand in for a lock. */
export const keysComeFromSandbox = [ACCESS_SDK.BACKEND_HOSTS.dev, ACCESS_SDK.BACKEND_HOSTS.prod].every(
  (host) => host.startsWith('{local}'),
);
