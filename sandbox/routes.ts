import type { Routes } from './frame.ts';

/** The routes of every service, each from a file of its own in `routes`. */
export const routes: Routes = {};
