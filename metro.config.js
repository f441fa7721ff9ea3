const { getDefaultConfig } = require('expo/metro-config');
const takeUsedSigns = require('./scripts/web/usedSigns');

const config = getDefaultConfig(__dirname);
// The engine of the local database is a wasm file.
config.resolver.assetExts.push('wasm');
if (process.env.USED_SIGNS) takeUsedSigns(config, process.env.USED_SIGNS);
// Leave out the lists of the package Animated, which the app doesn't use: in browsers they add 13 kB to the first script.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)) return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};
// The fonts for browsers are woff2 files.
config.resolver.assetExts.push('woff2');
// Fail when a folder with pictures or fonts has moved. Otherwise the app would be built without them, and nobody would notice.
// With hot reload, there is also a list of the ".env" files in this folder, which may be empty.
const isEmpty = ({ path, dependencies }) => path.includes('?ctx=') && !path.startsWith(`${__dirname}?`) && dependencies.size === 0;
config.serializer.experimentalSerializerHook = (_graph, { added }) => {
  const empty = [...added.values()].filter(isEmpty);
  if (empty.length > 0) throw new Error(`A "require.context" finds no file in ${empty.map(({ path }) => path.split('?')[0]).join(' and ')}`);
};
// These values become part of the scripts, so scripts in the cache with other values must not be used.
const values = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(values);
// Run a module when it is first used, and not already when the file that imports it runs.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...parameters) => {
  const { transform, ...others } = await getTransformOptions(...parameters);
  return { ...others, transform: { ...transform, inlineRequires: true } };
};
config.transformer.asyncRequireModulePath = `${__dirname}/platform/lateScripts`;
// These folders don't belong to the app.
const root = __dirname.replace(/\W/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${root}[\\\\/](local-server|e2e|dist|\\.local)[\\\\/]`)];

module.exports = config;
