const { getDefaultConfig } = require('expo/metro-config');
const takeUsedSigns = require('./scripts/web/usedSigns');

const config = getDefaultConfig(__dirname);
// The local database ships its engine as a wasm file.
config.resolver.assetExts.push('wasm');
if (process.env.USED_SIGNS) takeUsedSigns(config, process.env.USED_SIGNS);
// In the browser, Animated brings lists of its own into the first script, 13 kB of it. Nothing draws them.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)) return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};
// Browsers load the fonts in this form.
config.resolver.assetExts.push('woff2');
// A folder that was moved would otherwise leave its pictures or fonts out without a word.
config.serializer.experimentalSerializerHook = (_graph, { added }) => {
  const empty = [...added.values()].filter(({ path, dependencies }) => path.includes('?ctx=') && dependencies.size === 0);
  if (empty.length > 0) throw new Error(`A "require.context" finds no file in ${empty.map(({ path }) => path.split('?')[0]).join(' and ')}`);
};
// These values are written into the scripts: those of another build must not come back.
const values = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(values);
// A module runs when it is first used, not when the file that names it does.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...parameters) => {
  const { transform, ...others } = await getTransformOptions(...parameters);
  return { ...others, transform: { ...transform, inlineRequires: true } };
};
config.transformer.asyncRequireModulePath = `${__dirname}/platform/lateScripts`;
// Neither belongs to the app: both run on the developer's machine only.
const root = __dirname.replace(/\W/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${root}[\\\\/](local-server|e2e|dist|\\.local)[\\\\/]`)];

module.exports = config;
