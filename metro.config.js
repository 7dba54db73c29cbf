const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { isForeignHost, isForeignSite, refuseForeign } = require('./sandbox/foreign.cjs');
const { readDeployment } = require('./scripts/deployment.cjs');

const config = getDefaultConfig(__dirname);

// The bundle gets the settings of its own environment alone, from a file that is written for it.
const { settings, releaseProblem } = readDeployment();
const settingsFile = path.join(__dirname, '.expo/deployment.json');
mkdirSync(path.dirname(settingsFile), { recursive: true });
writeFileSync(settingsFile, JSON.stringify(settings));

// The development server hands out any file that it knows: as a bundle, a source map, a source or a code frame.
// These hold the secrets of other environments too.
const inProject = (name) => path.join(__dirname, name).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
config.resolver.blockList = [
  ...config.resolver.blockList,
  new RegExp(`^(${inProject('deployment.json')}|${inProject('dist')})($|[\\\\/])`),
];

// This environment's secrets are in the bundle, which is why no other site may load it.
function refuseForeignHotReload(request, socket) {
  if (request.url.includes('/hot') && (isForeignHost(request) || isForeignSite(request))) socket.destroy();
}
config.server.enhanceMiddleware = (serve) => (request, response, next) => {
  // The only way to the HTTP server. Hot reloading has nothing to send before a bundle was requested here.
  const { server } = request.socket;
  if (!server.listeners('upgrade').includes(refuseForeignHotReload))
    server.prependListener('upgrade', refuseForeignHotReload);
  if (!refuseForeign(request, response)) serve(request, response, next);
};

// The stack navigator takes all of React Native to get at one module, which in a browser brings every view there is.
const isWholeLibrary = ({ originModulePath }, name) =>
  /@react-navigation.stack.*InteractionManager\.js$/.test(originModulePath) &&
  name.startsWith('react-native');

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && isWholeLibrary(context, name))
    return { type: 'sourceFile', filePath: path.join(__dirname, 'scripts/interactionManager.web.js') };
  if (name !== '#deployment') return context.resolveRequest(context, name, platform);
  if (releaseProblem && !context.dev) {
    // A thrown error would drown in the bundler's stack of imports.
    console.error(releaseProblem);
    process.exit(1);
  }
  return { type: 'sourceFile', filePath: settingsFile };
};

// The browser's barcode decoder is served with the app.
config.resolver.assetExts.push('wasm');

config.transformer.assetPlugins = [path.join(__dirname, 'scripts/assetScale.cjs')];

// A module is evaluated when something of it is first used, not when a file that imports it is: the start pays for
// what it shows. An import for its side effect alone (`import './file'`) still runs at once.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
