import { browser, build, run } from './tools.ts';

run('tsc', ['--noEmit']);
run('biome', ['check', '--error-on-warnings']);
run('jest', []);
const CHROMIUM = browser();
build('web', { SANDBOX: '1' });
run('node', ['--test', '--test-concurrency=4', 'e2e/*.test.ts'], { CHROMIUM });
