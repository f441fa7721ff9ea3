/**
 * Lets Metro bundle this small app from its own folder with the packages installed for the whole
 * application.
 */
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const application = path.resolve(__dirname, '../../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [path.join(application, 'node_modules')];
config.resolver.nodeModulesPaths = [path.join(application, 'node_modules')];

module.exports = config;
