/** How `import()` fetches what comes later. Phones have all of it at hand. */
module.exports = require('expo/internal/async-require-module');
