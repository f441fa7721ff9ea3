/**
 * Extends Expo's default Metro settings so that the gallery can bundle code and packages from the
 * application two folders up.
 */
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The components stand outside this folder.
const application = path.resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [application];
config.resolver.nodeModulesPaths = [path.join(application, 'node_modules')];
config.resolver.assetExts.push('woff2', 'wasm');

module.exports = config;
