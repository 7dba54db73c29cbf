/** The SDK's code is fetched with the first key action, not with Home. */
export const loadSdk = () => import('./accessSdk');
