import { LOG, type Logger } from '../api/logger';

export const newSessionId = () => `v_mobile_key_${Date.now()}`;

/** All three methods log at the info level, with the service's context first. */
export function serviceLogger(context: () => object): Logger {
  const write = (...values: unknown[]) => LOG.info(context(), ...values);
  return { debug: write, info: write, error: write };
}
