const path = require('node:path');

const SIGNS = /react-native-vector-icons\/(?:glyphmaps|Fonts)\/(\w+)\.(json|ttf)$/;

/** Makes the bundler use the smaller icon fonts and tables from `cutSigns` in place of the packages' own ones. */
module.exports = function takeUsedSigns({ resolver }, folder) {
  const { resolveRequest } = resolver;
  resolver.resolveRequest = (context, name, platform) => {
    const [, set, type] = SIGNS.exec(name) ?? [];
    const file = set ? path.resolve(folder, `${set}.${type === 'ttf' ? 'woff2' : type}`) : name;
    return (resolveRequest ?? context.resolveRequest)(context, file, platform);
  };
};
