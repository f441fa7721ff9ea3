const path = require('node:path');

const files = path.resolve(__dirname, '../platform/databaseFiles');

/** Has the bundler give the database's worker our form of its files. */
module.exports = function replaceDatabaseFiles({ resolver }) {
  resolver.resolveRequest = (context, name, platform) => context.resolveRequest(context, name === './wa-sqlite/AccessHandlePoolVFS' ? files : name, platform);
};
