import { run, runEndToEnd } from './tools.ts';

run('tsc', ['--noEmit']);
run('biome', ['check', '--error-on-warnings']);
run('jest', []);
runEndToEnd();
