const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The local database ships its engine as a wasm file.
config.resolver.assetExts.push('wasm');
// Neither belongs to the application: both run on the developer's machine only.
config.resolver.blockList = [/[\\/](local-server|e2e|dist|\.local)[\\/](?!.*node_modules).*/];

module.exports = config;
