/*
 * Spreads the cases of the whole stay over several worker processes and sums up the outcome. A
 * worker asks for its next case with the names it knows, handOut answers with one of them or with
 * false, and a later message from the worker sets that case's state. The states live in this
 * process, so workers that know the same case do not both get it.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { availableParallelism } from 'node:os';
import type { WorkerMessage } from '../e2e/wholeStay/worker.ts';
import { browser, build, root } from './tools.ts';

/** Each worker has a process, a resort and a browser of its own. */
const MEMORY_A_WORKER = 1.5 * 2 ** 30;

const filter = new RegExp(process.argv[2] ?? '', 'i');
const env = { ...process.env, CHROMIUM: browser() };
build('web', { SANDBOX: '1' });
/**
 * WORKERS wins unless it is unset, 0 or no number. Otherwise processors and memory both set a
 * limit: with 8 processors and 7 GiB available, 7 / 1.5 gives 4 workers, and below 1.5 GiB there
 * is still one.
 */
const workers =
  Number(process.env.WORKERS) ||
  Math.max(1, Math.min(availableParallelism(), Math.floor(process.availableMemory() / MEMORY_A_WORKER)));

const states = new Map<string, 'waiting' | 'running' | 'passed' | 'failed'>();
const listedProperties = new Set<string>();

function handOut(siteCode: string, names: string[]) {
  // Requests may overtake each other, so two recordings of a stay can differ: the first one's cases count.
  if (!listedProperties.has(siteCode))
    for (const name of names) if (filter.test(name)) states.set(name, 'waiting');
  listedProperties.add(siteCode);
  // Searches the asker's own names, so a worker is not sent a case that its recording lacks.
  const next = names.find((name) => states.get(name) === 'waiting');
  if (next) states.set(next, 'running');
  return next ?? false;
}

async function runWorker() {
  const worker = fork('e2e/wholeStay/worker.ts', { cwd: root, env, execArgv: ['--test-reporter=spec'] });
  worker.on('message', (message: WorkerMessage) => {
    if (message.type === 'next') worker.send(handOut(message.siteCode, message.names));
    // Every worker runs the fault-free stay; if it fails in one of them, it counts as failed.
    else if (states.get(message.name) !== 'failed')
      states.set(message.name, message.hasPassed ? 'passed' : 'failed');
  });
  const [status] = await once(worker, 'close');
  // A worker ended by a signal has the status null, which counts as a failure too.
  return status === 0;
}

const began = Date.now();
const haveEndedWell = await Promise.all(Array.from({ length: workers }, runWorker));

const namesOf = (...wanted: string[]) =>
  [...states].flatMap(([name, state]) => (wanted.includes(state) ? [name] : [])).sort();
const failed = namesOf('failed');
/**
 * Cases remain here when the workers ended too early to run or report them.
 */
const unfinished = namesOf('waiting', 'running');
const minutes = ((Date.now() - began) / 60_000).toFixed(1);
console.log(
  `\n${states.size} cases in ${minutes} minutes on ${workers} workers: ` +
    `${namesOf('passed').length} passed, ${failed.length} failed, ${unfinished.length} not finished.`,
);
for (const name of failed) console.log(`  ✖ ${name}`);
if (failed.length) console.log('Their pictures are in e2e/failures.');
else if (haveEndedWell.includes(false)) console.log('A worker failed outside of its cases: see above.');
process.exitCode = Number(failed.length + unfinished.length > 0 || haveEndedWell.includes(false));
