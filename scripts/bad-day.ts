import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { browser, build, root } from './tools.ts';

/** Each has a process, a resort and a browser of its own. */
const SHARES = 4;

const [filter = ''] = process.argv.slice(2);
const env = { ...process.env, CHROMIUM: browser() };
build('web', { SANDBOX: '1' });

const statuses = await Promise.all(
  Array.from({ length: SHARES }, async (_, share) => {
    const args = ['--test-reporter=spec', 'e2e/wholeStay/everyCase.ts', `${share}`, `${SHARES}`, filter];
    const [status] = await once(spawn(process.execPath, args, { cwd: root, env, stdio: 'inherit' }), 'exit');
    return status;
  }),
);
const hasFailed = statuses.some((status) => status !== 0);
console.log(hasFailed ? 'Some cases failed; their pictures are in e2e/failures.' : 'No case failed.');
process.exit(Number(hasFailed));
