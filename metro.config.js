const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The hosts and keys of real services stand in a file that git does not track; without it the app speaks to the sandbox.
const own = path.join(__dirname, 'deployment.json');
const settings = existsSync(own) ? own : path.join(__dirname, 'deployment.example.json');

config.resolver.resolveRequest = (context, name, platform) =>
  name === '#deployment'
    ? { type: 'sourceFile', filePath: settings }
    : context.resolveRequest(context, name, platform);

// The log needs the site code, and what knows that needs the log. No module relies on the order in which they load.
config.resolver.requireCycleIgnorePatterns = [/./];

// The browser's barcode decoder is served with the app.
config.resolver.assetExts.push('wasm');

config.transformer.assetPlugins = [path.join(__dirname, 'scripts/assetScale.cjs')];

module.exports = config;
