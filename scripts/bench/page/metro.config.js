const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The storage that is measured is outside this folder.
const application = path.resolve(__dirname, '../../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [application];
config.resolver.nodeModulesPaths = [path.join(application, 'node_modules')];
config.resolver.assetExts.push('wasm');

module.exports = config;
