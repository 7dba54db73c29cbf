import { type AddressInfo, createServer } from 'node:net';
import { repeatAfternoon } from '../sandbox/afternoon.ts';
import { startSandbox } from '../sandbox/server.ts';
import { readDeployment } from './deployment.cjs';
import { start } from './tools.ts';

const port = Number(process.env.PORT ?? 8100);
const host = process.env.SANDBOX_HOST;

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });

async function answers(url: string) {
  while (!(await fetch(url).catch(() => null))?.ok) await new Promise((resolve) => setTimeout(resolve, 200));
}

// Real services go by the real time, and so must an app that talks to them.
const { usesSandbox } = readDeployment();
if (usesSandbox) repeatAfternoon();

const bundler = await freePort();
const bundlerIsUp = answers(`http://localhost:${bundler}/status`);
const { origin } = await startSandbox({ port, host, bundler, bundlerIsUp, sharesClock: usesSandbox }).catch(
  (error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(`Port ${port} is taken: set PORT to another one.`);
    process.exit(1);
  },
);

start('expo', ['start', '--port', String(bundler), '--host', host ? 'lan' : 'localhost'], {
  BROWSER: 'none',
}).on('exit', (status) => process.exit(status ?? 1));

await bundlerIsUp;
console.log(`\nThe app is at ${origin}\nIts first load takes up to a minute.\n`);
