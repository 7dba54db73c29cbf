// Runs a package.json command with the project's own Node.js, after installing what is missing. This file runs on
// whatever Node.js the machine has, so it uses only what old versions support.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const [command, ...rest] = process.argv.slice(2);
const run = (program, args) =>
  spawnSync(program, args, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' }).status ?? 1;

// npm writes this file last: it lists what is installed in node_modules.
const installed = join(root, 'node_modules/.package-lock.json');
const packages = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

function isComplete() {
  if (!existsSync(installed)) return false;
  const present = packages(installed);
  return Object.entries(packages(join(root, 'package-lock.json'))).every(
    ([name, { version, optional, peer }]) => !name || optional || peer || present[name]?.version === version,
  );
}

if (!isComplete()) {
  console.log('Installing what is missing ...');
  const status = run('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error']);
  if (status) process.exit(status);
}
process.exit(run(join(root, 'node_modules/.bin/node'), [join('scripts', `${command}.ts`), ...rest]));
