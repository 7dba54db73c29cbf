const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { isForeignHost, isForeignSite, refuseForeign } = require('./sandbox/foreign.cjs');
const { readDeployment } = require('./scripts/deployment.cjs');

const config = getDefaultConfig(__dirname);

// Only the current environment's settings go into the bundle, through this generated file.
const { settings, releaseProblem } = readDeployment();
const settingsFile = path.join(__dirname, '.expo/deployment.json');
mkdirSync(path.dirname(settingsFile), { recursive: true });
writeFileSync(settingsFile, JSON.stringify(settings));

// The dev server serves any file that it knows: as a bundle, source map, source or code frame. These paths are blocked
// because they also hold the secrets of other environments.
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
  // Metro exposes its HTTP server only through a request. That is early enough: hot reloading has nothing to send
  // before a bundle was requested.
  const { server } = request.socket;
  if (!server.listeners('upgrade').includes(refuseForeignHotReload))
    server.prependListener('upgrade', refuseForeignHotReload);
  if (!refuseForeign(request, response)) serve(request, response, next);
};

// The stack navigator imports all of React Native for one module, which pulls every component into the web bundle.
const isWholeLibrary = ({ originModulePath }, name) =>
  /@react-navigation.stack.*InteractionManager\.js$/.test(originModulePath) &&
  name.startsWith('react-native');

// Nor does the browser need the search field that the navigators' headers could have.
const isSearchField = (name) => name === './HeaderSearchBar.js';

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && isSearchField(name)) return { type: 'empty' };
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

// Inline requires: a module is evaluated on first use rather than on import, so startup only runs what it shows. A
// side-effect import (`import './file'`) still runs at once.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
