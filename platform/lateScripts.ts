/** `import()` calls this function. Phones have all scripts on the device, so the package's own form is enough. */
module.exports = require('expo/internal/async-require-module');
