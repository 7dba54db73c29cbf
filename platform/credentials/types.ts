import type { CredentialName } from './names';

/** Strings that only the app may read. */
export type Credentials = {
  get: (key: CredentialName) => Promise<string | null>;
  set: (key: CredentialName, value: string) => Promise<void>;
  remove: (key: CredentialName) => Promise<void>;
};
