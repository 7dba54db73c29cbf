import { isAndroid } from '../system';

/** Where the sandbox is reached: an Android emulator sees the computer it runs on under an address of its own. */
export const localOrigin = () => `http://${isAndroid() ? '10.0.2.2' : 'localhost'}:8100`;
