/**
 * Holds the environment that the SDK works in, as one module variable shared by all importers. It
 * starts as prod, and `init` replaces it with the result of `getPortavoEnv`.
 */
export const PORTAVO_ENVIRONMENTS = Object.freeze({
  DEV: 'dev',
  STAGING: 'staging',
  PROD: 'prod',
  LOCAL: 'local',
} as const);

export type PortavoEnvironment = (typeof PORTAVO_ENVIRONMENTS)[keyof typeof PORTAVO_ENVIRONMENTS];

/**
 * The match is exact and case-sensitive: 'dev' gives dev, while 'DEV', null and an unknown name
 * all fall back to prod.
 */
export const getPortavoEnv = (name: string | null | undefined): PortavoEnvironment =>
  Object.values(PORTAVO_ENVIRONMENTS).find((known) => known === name) ?? PORTAVO_ENVIRONMENTS.PROD;

let portavoEnv: PortavoEnvironment = PORTAVO_ENVIRONMENTS.PROD;

/** The environment of the latest `init` in this run of the app. */
export const currentPortavoEnv = () => portavoEnv;

export function setPortavoEnv(environment: PortavoEnvironment) {
  portavoEnv = environment;
}
