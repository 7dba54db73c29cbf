import { repeatAfternoon } from '../sandbox/afternoon.ts';
import { startSandbox } from '../sandbox/server.ts';
import { readDeployment } from './deployment.cjs';
import { start } from './tools.ts';

const port = Number(process.env.PORT ?? 8100);
const host = process.env.SANDBOX_HOST;
const bundlerPort = port + 1;

const bundler = start(
  'expo',
  ['start', '--port', String(bundlerPort), '--host', host ? 'lan' : 'localhost'],
  { BROWSER: 'none' },
);
bundler.on('exit', (status) => process.exit(status ?? 1));

const ready = async () => {
  for (;;) {
    const answer = await fetch(`http://localhost:${bundlerPort}/status`).catch(() => null);
    if (answer?.ok) return;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
};

// Real services go by the real time, and so must an app that talks to them.
const { usesSandbox } = readDeployment();
if (usesSandbox) repeatAfternoon();

const { origin } = await startSandbox({ port, host, bundler: bundlerPort, sharesClock: usesSandbox });
await ready();
console.log(`\nThe app is at ${origin}\n`);
