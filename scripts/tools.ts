import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { availableParallelism } from 'node:os';
import { delimiter, join } from 'node:path';

export const root = join(import.meta.dirname, '..');
const bin = join(root, 'node_modules/.bin');

// The project's own Node.js and tools come first for everything that is started.
const path = [bin, process.env.PATH].join(delimiter);

/** Runs a program synchronously, and exits with its status if it fails. */
export function run(program: string, args: string[], env: Record<string, string> = {}) {
  const { status } = spawnSync(program, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, PATH: path, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Starts a program that ends with this process. */
export function start(program: string, args: string[], env: Record<string, string> = {}): ChildProcess {
  const child = spawn(program, args, {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, PATH: path, ...env },
  });
  process.on('exit', () => child.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit(0));
  return child;
}

// A browser gets each export as a plain value instead of a getter, which spares the start 16 kB gzipped. In return
// no exported variable may change later; `noExportedLet.grit` sees to that.
const plainExports = { EXPO_UNSTABLE_LIVE_BINDINGS: 'false' };

/** Builds the app for one platform into `dist/<platform>`. */
export const build = (platform: 'web' | 'ios' | 'android', env: Record<string, string> = {}) =>
  run('expo', ['export', '--platform', platform, '--output-dir', `dist/${platform}`], {
    CI: '1',
    ...(platform === 'web' && plainExports),
    ...env,
  });

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const places = (process.env.PATH ?? '').split(delimiter);
  return [...places.flatMap((place: string) => names.map((name) => join(place, name))), ...usual].find(
    (file) => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    },
  );
}

/** The path of a Chromium; Debian's is installed where that is allowed. */
export function browser(): string {
  const found = findBrowser();
  if (found) return found;
  const apt = spawnSync('apt-get', ['--version'], { stdio: 'ignore' }).status === 0;
  if (apt && process.getuid?.() === 0) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-liberation'], {
      DEBIAN_FRONTEND: 'noninteractive',
    });
    const installed = findBrowser();
    if (installed) return installed;
  }
  console.error('No Chromium found: install it, or name one in the setting CHROMIUM.');
  process.exit(1);
}

/** Builds the app for the sandbox and runs end-to-end tests: all, unless files or name patterns are given. */
export function runEndToEnd(files: string[] = [], namePatterns: string[] = []) {
  const CHROMIUM = browser();
  build('web', { SANDBOX: '1' });
  const options = [
    `--test-concurrency=${Math.min(availableParallelism(), 4)}`,
    ...namePatterns.map((name) => `--test-name-pattern=${name}`),
  ];
  run('node', ['--test', ...options, ...(files.length ? files : ['e2e/*.test.ts'])], { CHROMIUM });
}
