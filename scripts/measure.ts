// What a returning guest waits for, from the navigation to Home with its first card, beside an empty app with the
// same three navigators. A benchmark: it fails nothing.
import { mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { startSandbox } from '../sandbox/server.ts';
import { build, browser as findBrowser, root, run } from './tools.ts';

const LOADS = 15;
const CARD = 'content_card_container';
const viewport = { width: 390, height: 844 };

const emptyApp = `
  import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
  import { createDrawerNavigator } from '@react-navigation/drawer';
  import { NavigationContainer } from '@react-navigation/native';
  import { createStackNavigator } from '@react-navigation/stack';
  import { registerRootComponent } from 'expo';
  import { Text } from 'react-native';

  const around = ({ Navigator, Screen }, name, component) => () => (
    <Navigator><Screen name={name} component={component} /></Navigator>
  );
  const Tabs = around(createBottomTabNavigator(), 'Home', () => <Text testID="${CARD}">Empty</Text>);
  const Drawer = around(createDrawerNavigator(), 'Tabs', Tabs);
  const Stack = around(createStackNavigator(), 'Drawer', Drawer);
  registerRootComponent(() => <NavigationContainer><Stack /></NavigationContainer>);`;

function buildEmptyApp() {
  const folder = mkdtempSync(join(tmpdir(), 'empty-app-'));
  process.on('exit', () => rmSync(folder, { recursive: true }));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  write('package.json', '{ "name": "empty", "version": "1.0.0", "main": "index.js" }');
  write('app.json', '{ "expo": { "name": "empty", "slug": "empty", "web": { "bundler": "metro" } } }');
  write('index.js', emptyApp);
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  run('expo', ['export', '--platform', 'web', '--output-dir', join(folder, 'dist'), folder], { CI: '1' });
  return join(folder, 'dist');
}

/** What the browser holds after a guest has accepted the terms and chosen a property. */
async function firstRun(origin: string) {
  const page = await browser.newPage({ viewport });
  await page.goto(origin);
  await page.getByTestId('terms_of_use_accept_btn').click();
  await page.getByTestId('property_banner_SVR').click();
  await page.getByTestId(CARD).first().waitFor();
  const storageState = await page.context().storageState();
  await page.close();
  return storageState;
}

/**
 * Runs in the page: timing from outside would add the round trip to the browser. The message tells the outside, which
 * would slow the page down by polling.
 */
function markFirstCard(card: string) {
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector(`[data-testid="${card}"]`)) return;
    performance.mark('card');
    console.info('card');
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}

/** One start with an empty cache: how long it took, and all the JavaScript requested until then. */
async function load({ site, origin }: { site: string; origin: string }) {
  const page = await browser.newPage({ viewport, storageState });
  await page.addInitScript(markFirstCard, CARD);
  const card = page.waitForEvent('console', (message) => message.text() === 'card');
  await page.goto(origin);
  await card;
  await page.waitForLoadState('networkidle');
  const { time, scripts } = await page.evaluate(() => {
    const time = performance.getEntriesByName('card')[0].startTime;
    const asked = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < time);
    return { time, scripts: asked.map(({ name }) => name).filter((name) => name.endsWith('.js')) };
  });
  await page.close();
  const sizes = scripts.map((url) => gzipSync(readFileSync(join(site, new URL(url).pathname))).length);
  return { time, bytes: sizes.reduce((sum, size) => sum + size, 0) };
}

type Load = Awaited<ReturnType<typeof load>>;

const serve = async (site: string) => ({ site, ...(await startSandbox({ site })), loads: [] as Load[] });

const median = (loads: Load[], field: keyof Load) =>
  loads.map((one) => one[field]).sort((a, b) => a - b)[loads.length >> 1];

build('web', { SANDBOX: '1' });
const app = await serve(join(root, 'dist/web'));
const empty = await serve(buildEmptyApp());
const browser = await chromium.launch({ executablePath: findBrowser() });
const storageState = await firstRun(app.origin);

// In turns, so that whatever else keeps the machine busy slows both alike.
for (let round = 0; round < LOADS; round++) {
  for (const one of [app, empty]) one.loads.push(await load(one));
}
await Promise.all([browser.close(), app.close(), empty.close()]);

const row = ({ loads }: typeof app) => ({
  'first card, ms': Math.round(median(loads, 'time')),
  'times the empty app': Number((median(loads, 'time') / median(empty.loads, 'time')).toFixed(2)),
  'script, kB gzipped': Math.round(median(loads, 'bytes') / 1000),
});
console.log(`\nA returning guest's start, the median of ${LOADS} loads each:`);
console.table({ 'this app': row(app), 'an empty app': row(empty) });
