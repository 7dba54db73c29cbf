const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readDeployment } = require('./scripts/deployment.cjs');

const config = getDefaultConfig(__dirname);

// The bundle gets the settings of its own environment alone, from a file that is written for it.
const { settings, releaseProblem } = readDeployment();
const settingsFile = path.join(__dirname, '.expo/deployment.json');
mkdirSync(path.dirname(settingsFile), { recursive: true });
writeFileSync(settingsFile, JSON.stringify(settings));

config.resolver.resolveRequest = (context, name, platform) => {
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

module.exports = config;
