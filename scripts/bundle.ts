/*
 * Builds the app for web, iOS and Android in turn.
 */
import { build } from './tools.ts';

for (const platform of ['web', 'ios', 'android'] as const) build(platform);
