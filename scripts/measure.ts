// What a guest waits for: script bytes and time up to the first view, beside an empty app of the same framework.
import { mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server.ts';
import { build, browser as findBrowser, root, run } from './tools.ts';

const LOADS = 9;

function buildEmptyApp() {
  const folder = mkdtempSync(join(tmpdir(), 'empty-app-'));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  write('package.json', '{ "name": "empty", "version": "1.0.0", "main": "index.js" }');
  write('app.json', '{ "expo": { "name": "empty", "slug": "empty", "web": { "bundler": "metro" } } }');
  write(
    'index.js',
    `import { registerRootComponent } from 'expo';
     import { createElement } from 'react';
     import { Text } from 'react-native';
     registerRootComponent(() => createElement(Text, null, 'Empty'));`,
  );
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  run('expo', ['export', '--platform', 'web', '--output-dir', join(folder, 'dist'), folder], { CI: '1' });
  return folder;
}

async function load(site: string) {
  const sandbox = await startSandbox({ site });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const times: number[] = [];
  let bytes = 0;
  for (let i = 0; i < LOADS; i++) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await page.goto(sandbox.origin);
    // The first view is there when the app's root element has text or a picture in it.
    await page.waitForFunction(
      () => document.querySelector('#root')?.textContent || document.querySelector('#root img'),
    );
    const seen = await page.evaluate(() => ({
      time: performance.now(),
      bytes: performance
        .getEntriesByType('resource')
        .filter(({ name }) => name.endsWith('.js'))
        .reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).decodedBodySize, 0),
    }));
    times.push(seen.time);
    bytes = seen.bytes;
    await context.close();
  }
  await browser.close();
  await sandbox.close();
  return {
    'script, kB': Math.round(bytes / 1000),
    'first view, ms': Math.round(times.sort((a, b) => a - b)[LOADS >> 1]),
  };
}

build('web', { SANDBOX: '1' });
const empty = buildEmptyApp();
console.table({
  'this app': await load(join(root, 'dist/web')),
  'an empty app': await load(join(empty, 'dist')),
});
rmSync(empty, { recursive: true });
