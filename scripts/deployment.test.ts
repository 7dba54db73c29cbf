/*
 * Tests how a deployment's settings reach a build, which of them prevent a release, and what ends
 * up in the generated phone projects. Each test gets a temporary copy of the project, into which
 * deploy writes a deployment.json; without that call the copy has none. Some tests call
 * readDeployment on the copy directly. The others run Expo's command line there as a separate
 * process, once as the development server and otherwise to generate native projects, whose files
 * are then searched.
 */
import { execFileSync, spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { createServer, get, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import example from '../deployment.example.json';

const root = join(__dirname, '..');
const { readDeployment } = require('./deployment.cjs');
const expo = require.resolve('expo/bin/cli');
/**
 * Keeps a SANDBOX set in the shell from deciding the tests, and has Expo run without questions or
 * network.
 */
const env = { ...process.env, SANDBOX: '', CI: '1', EXPO_OFFLINE: '1' };

/** The settings of an operator who has filled everything in. */
const real = {
  ...JSON.parse(
    JSON.stringify(example)
      .replaceAll('{local}', 'https://www.resort.test')
      .replace(/"(sandbox|0{8})/g, '"real')
      .replaceAll('.example"', '.test"')
      .replace(/(\d|salt)"(?!:)/g, '$19"'),
  ),
  BUNDLE_IDENTIFIER: 'test.resort.app',
};

let project: string;
/**
 * JSON.stringify drops a setting that is undefined, so such a case leaves it out of the file
 * altogether.
 */
const deploy = (settings: object) =>
  writeFileSync(join(project, 'deployment.json'), JSON.stringify(settings));
const read = (file: string) => readFileSync(join(project, file), 'utf8');

beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'phone-project-'));
  const files = [
    'app.json',
    'app.config.js',
    'package.json',
    'deployment.example.json',
    'react-native.config.js',
  ];
  for (const name of [...files, 'assets', 'scripts'])
    cpSync(join(root, name), join(project, name), { recursive: true });
  // A link spares a copy of the packages, and removing the project afterwards removes just the
  // link.
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  // readDeployment looks at process.env on each call, so the replaced environment reaches it
  // without loading the module anew.
  jest.replaceProperty(process, 'env', env);
});
afterEach(() => rmSync(project, { recursive: true }));

it('gives a build the secrets of its own environment alone', () => {
  deploy({
    ...real,
    ITINERARY_API_URL: { SVR: 'https://svr.resort.test', MCR: 'https://mcr.resort.test' },
    NEW_RELIC_KEY: 'shared-key',
    staging: { NEW_RELIC_KEY: 'staging-key' },
    production: { NEW_RELIC_KEY: 'own-key' },
  });
  // The copied package.json names the environment. Its own key replaces the shared one, the
  // staging settings are emptied, and ITINERARY_API_URL may hold an address for each property.
  const { settings, releaseProblem } = readDeployment(project);
  expect(
    JSON.stringify(settings)
      .match(/\w+-key(?=")/g)
      ?.filter((key) => /shared|staging|own/.test(key)),
  ).toEqual(['own-key']);
  expect(releaseProblem).toBeNull();
});

// The message lists the unset names between "for " and a full stop, so a text with both proves
// that nothing else is unset. The four settings of MCR are unset together, so each of those rows
// looks for one name followed by a comma.
it.each([
  ['without settings', null, 'deployment.json is missing'],
  ['with an address of the sandbox', { ...real, BASE_AUTH_URL: '{local}/identity' }, 'for BASE_AUTH_URL.'],
  ['with a key of the example', { ...real, CRYPTO: example.CRYPTO }, 'for CRYPTO.SECRET, CRYPTO.SALT.'],
  [
    'with a phone number of the example',
    { ...real, PHONES: { ...real.PHONES, CHECK_IN: example.PHONES.CHECK_IN } },
    'for PHONES.CHECK_IN.',
  ],
  ...['POSITION.latitude', 'BUILDING_ID', 'BOOKING.PROPERTY_ID', 'BOOKING.BRAND_ID'].map(
    (name): [string, object, string] => [
      `with the example's ${name}`,
      { ...real, PROPERTIES: { ...real.PROPERTIES, MCR: example.PROPERTIES.MCR } },
      `PROPERTIES.MCR.${name},`,
    ],
  ),
  [
    "with only one property's address",
    { ...real, CHECKIN_API_URL: { SVR: real.CHECKIN_API_URL } },
    'for CHECKIN_API_URL.MCR.',
  ],
  ['with a setting left out', { ...real, MAPS_API_KEY: undefined }, 'for MAPS_API_KEY.'],
])('refuses a release %s, unless the sandbox is asked for', (_case, settings, problem) => {
  if (settings) deploy(settings);
  expect(readDeployment(project).releaseProblem).toContain(problem);
  // The file stays in place: SANDBOX=1 alone must make readDeployment pass over it and return the
  // example's settings.
  jest.replaceProperty(process, 'env', { ...env, SANDBOX: '1' });
  expect(readDeployment(project)).toMatchObject({
    releaseProblem: null,
    settings: { BASE_AUTH_URL: '{local}/identity' },
  });
});

it("keeps the development server from handing out other environments' secrets, or any to another site", async () => {
  deploy(real);
  mkdirSync(join(project, 'dist'));
  writeFileSync(join(project, 'dist/release.js'), '');
  for (const name of ['metro.config.js', 'sandbox/foreign.cjs'])
    cpSync(join(root, name), join(project, name));
  // Port 0 has the system choose a free port, which is given up again for the bundler to take.
  const free = createServer().listen(0);
  await once(free, 'listening');
  const { port } = free.address() as AddressInfo;
  await once(free.close(), 'close');
  const args = [expo, 'start', '--port', String(port), '--host', 'localhost'];
  const bundler = spawn(process.execPath, args, { cwd: project, env, stdio: 'ignore' });
  // Resolves with the answer, with the 101 of an upgrade, or with null if the connection fails. It
  // does not reject, so the loop below can ask before the server listens.
  const ask = (path: string, headers = {}) =>
    new Promise<IncomingMessage | null>((resolve) => {
      // The body is discarded with resume, as an unread one would hold the connection open. For an
      // upgrade, destroy returns the socket, so the && passes on the answer.
      get({ port, path, headers, agent: false }, (answer) => resolve(answer.resume()))
        .on('upgrade', (answer, socket) => resolve(socket.destroy() && answer))
        .on('error', () => resolve(null));
    });
  const statusOf = async (path: string, headers = {}) => (await ask(path, headers))?.statusCode;
  try {
    // The loop also ends when the bundler has exited, so that the test fails at once and not at
    // its time limit.
    while (bundler.exitCode === null && !(await ask('/status')))
      await new Promise((resolve) => setTimeout(resolve, 200));
    const own = '/[metro-project]/.expo/deployment.json';
    expect(await ask(own)).toMatchObject({
      statusCode: 200,
      headers: { 'cross-origin-resource-policy': 'same-origin' },
    });
    expect(await statusOf(own, { 'sec-fetch-site': 'cross-site' })).toBe(403);
    // The path is compared along with the status, so that a failure names the path.
    for (const path of [
      '/deployment.bundle?platform=web&modulesOnly=true',
      '/deployment.map?platform=web&modulesOnly=true',
      '/[metro-project]/deployment.json',
      '/[metro-project]/dist/release.js',
    ])
      expect([path, await statusOf(path)]).toEqual([path, 404]);

    const socket = {
      connection: 'upgrade',
      upgrade: 'websocket',
      'sec-websocket-version': '13',
      'sec-websocket-key': `${'A'.repeat(22)}==`,
    };
    // A refused upgrade ends without an answer: ask resolves with null and the status is
    // undefined. The same request from the server's own origin succeeds, so it is the origin that
    // decides.
    expect(await statusOf('/hot', { ...socket, origin: 'https://other.test' })).toBeUndefined();
    expect(await statusOf('/hot', { ...socket, origin: `http://localhost:${port}` })).toBe(101);
  } finally {
    // kill returns false for a process that has already ended, whose exit event would not come
    // again. Otherwise the wait keeps the bundler from using the folder while afterEach removes
    // it.
    if (bundler.kill()) await once(bundler, 'exit');
  }
}, 180_000);

/**
 * Generates the native projects from the template in the installed expo package. The variables go
 * over env for this one process.
 */
function prebuild(variables = {}) {
  const template = join(root, 'node_modules/expo/template.tgz');
  const { status, stderr } = spawnSync(
    process.execPath,
    [expo, 'prebuild', '--no-install', '--template', template],
    { cwd: project, env: { ...env, ...variables }, encoding: 'utf8' },
  );
  // spawnSync does not throw when the command fails, so its error output becomes the test's error.
  if (status !== 0) throw new Error(stderr);
}

/**
 * Runs autolinking within the project, because the deployment there can change which packages are
 * linked.
 */
function linkedPackages() {
  const autolinking = require.resolve('expo/bin/autolinking');
  const args = [autolinking, 'react-native-config', '--platform', 'android', '--json'];
  return Object.keys(
    JSON.parse(execFileSync(process.execPath, args, { cwd: project, env, encoding: 'utf8' })).dependencies,
  );
}

it('generates phone projects that take https links, send a request once and ask for nothing unused', () => {
  deploy(real);
  prebuild();
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  expect(manifest).toMatch(/autoVerify="true"[\s\S]*android:host="links.solmere.test"/);
  expect(manifest).toContain('android:host="www.resort.test" android:pathPrefix="/site/about-us"');
  expect(manifest).not.toContain('Activate');
  expect(manifest).toContain('android:usesCleartextTraffic="false"');
  expect(manifest).toContain('android:scheme="test.resort.app"');
  expect(manifest).toMatch(/SYSTEM_ALERT_WINDOW" tools:node="remove"/);
  // The pattern checks the order too: the HTTP client must be set before React Native loads.
  expect(read('android/app/src/main/java/test/resort/app/MainApplication.kt')).toMatch(
    /retryOnConnectionFailure\(false\)[\s\S]*loadReactNative\(this\)/,
  );
  expect(read('ios/SolmereResorts/SolmereResorts.entitlements')).toMatch(
    /applinks:links.solmere.test[\s\S]*applinks:www.resort.test/,
  );
  expect(read('ios/SolmereResorts/Info.plist')).not.toMatch(/NSFaceID|NSLocationAlways|NSMotion|Landscape/);
  expect(linkedPackages()).not.toContain('@react-native-firebase/app');
}, 180_000);

it('lets an Android release for the sandbox speak plain http', () => {
  prebuild({ SANDBOX: '1' });
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('android:usesCleartextTraffic="true"');
}, 180_000);

// alwaysBundle.cjs finds the task by its name, so a new name in React Native would leave the rule
// without effect and without an error. The rule's pattern is read from the generated Gradle file,
// the task's name from the plugin's source.
it("has Gradle run React Native's bundle task for every release", () => {
  deploy(real);
  prebuild();
  const [, names] = read('android/app/build.gradle').match(/==~ \/(.+)\/.*upToDateWhen \{ false \}/) ?? [];
  const plugin = 'node_modules/@react-native/gradle-plugin/react-native-gradle-plugin/src/main/kotlin';
  const [, task] =
    read(`${plugin}/com/facebook/react/TaskConfiguration.kt`).match(/register\("(.+)", BundleHermes/) ?? [];
  // Groovy's ==~ matches the whole name, hence the ^ and $. If either text is not found, its value
  // is undefined and the test fails.
  expect(task).toMatch(new RegExp(`^${names}$`));
}, 180_000);

it('links Firebase when the deployment names its service files', () => {
  // The service files can be nearly empty, since the projects are generated but not built.
  writeFileSync(join(project, 'services.json'), '{}');
  writeFileSync(join(project, 'services.plist'), '<plist version="1.0"><dict/></plist>');
  deploy({ ...real, FIREBASE_FILES: { ios: './services.plist', android: './services.json' } });
  prebuild();
  expect(read('ios/SolmereResorts/AppDelegate.swift')).toContain('FirebaseApp.configure()');
  expect(read('ios/Podfile.properties.json')).toContain('"ios.useFrameworks": "static"');
  expect(read('android/app/build.gradle')).toContain('crashlytics');
  expect(linkedPackages()).toContain('@react-native-firebase/remote-config');
}, 180_000);
