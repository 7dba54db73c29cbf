/*
 * Null in the browser makes `firebase?.` calls do nothing.
 */
import type { Firebase } from './types';

export const firebase: Firebase | null = null;
