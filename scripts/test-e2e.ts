// `npm run test:e2e -- [files] [pattern of a test's name]`. It always builds first, so it never tests an old app.
import { existsSync } from 'node:fs';
import { runEndToEnd } from './tools.ts';

const given = process.argv.slice(2);
const files = given.filter((word) => word.endsWith('.ts'));
const patterns = given.filter((word) => !files.includes(word));

const missing = files.find((file) => !existsSync(file));
if (missing) {
  console.error(`There is no file ${missing}.`);
  process.exit(1);
}
runEndToEnd(files, patterns);
