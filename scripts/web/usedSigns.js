const path = require('node:path');

const SIGNS = /react-native-vector-icons\/(?:glyphmaps|Fonts)\/(\w+)\.(json|ttf)$/;

/** Has the bundler take icon fonts and their tables from the folder into which `cutSigns` puts those that are used. */
module.exports = function takeUsedSigns({ resolver }, folder) {
  const { resolveRequest } = resolver;
  resolver.resolveRequest = (context, name, platform) => {
    const [, set, type] = SIGNS.exec(name) ?? [];
    const file = set ? path.resolve(folder, `${set}.${type === 'ttf' ? 'woff2' : type}`) : name;
    return (resolveRequest ?? context.resolveRequest)(context, file, platform);
  };
};
