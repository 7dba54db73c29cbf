import { deepEqual, ok } from 'node:assert/strict';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { startSandbox } from '../sandbox/server.ts';
import { road } from './road.ts';

road('the app starts and shows its first view', async ({ page, origin }) => {
  await page.goto(origin);
  await page.getByTestId('hotelapp_overlay').waitFor();
  ok(await page.title());
});

road(
  'a wide window shows the app in a frame of a phone',
  async ({ page, origin }) => {
    await page.goto(origin);
    const app = page.frameLocator('iframe');
    await app.getByTestId('terms_of_use_accept_btn').click();
    const card = await app.getByTestId('property_banner_SVR').boundingBox();
    ok(card && card.width < 400);

    await page.setViewportSize({ width: 412, height: 915 });
    deepEqual(await page.locator('iframe').boundingBox(), { x: 0, y: 0, width: 412, height: 915 });
  },
  { viewport: { width: 1280, height: 800 } },
);

road('a page says that its app is still being bundled, and why that failed', async ({ page }) => {
  const html = '<head></head><div id="root"></div><script src="/app.bundle" defer></script>';
  const failure = JSON.stringify({ message: 'Unexpected \u001b[31mtoken\u001b[39m' });
  const bundler = createServer(({ url }, response) => {
    if (url === '/') response.writeHead(200, { 'content-type': 'text/html' }).end(html);
    else setTimeout(() => response.writeHead(500).end(failure), 1000);
  });
  await once(bundler.listen(0, 'localhost'), 'listening');
  const { port } = bundler.address() as AddressInfo;
  const { origin, close } = await startSandbox({ bundler: port });
  await page.goto(origin, { waitUntil: 'commit' });
  await page.getByText('Bundling the app').waitFor();
  await page.getByText('Unexpected token').waitFor();
  await close();
  bundler.close().closeAllConnections();
});
