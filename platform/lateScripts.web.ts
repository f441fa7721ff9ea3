/**
 * `import()` calls this function to fetch a late part of the app. Code that several late parts
 * share is a separate script. The exported page only names this script, so that the first screen
 * needn't wait for it: it is fetched together with the first late part.
 */
type Addresses = Record<string, string> | null;
type Import = (module: number, addresses: Addresses, name?: string) => unknown;

const importModule = require('expo/internal/async-require-module') as Import;

const page = (globalThis as { document?: Document }).document;
const shared = page?.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
let isComplete = !shared;

async function importFirst(...[module, addresses, name]: Parameters<Import>) {
  const { __loadBundleAsync: load } = globalThis as unknown as { __loadBundleAsync: (address: string) => Promise<void> };
  const own = addresses?.[module];
  await Promise.all([load(shared!), ...(own ? [load(own)] : [])]);
  isComplete = true;
  return importModule(module, addresses, name);
}

module.exports = Object.assign(((...parameters) => (isComplete ? importModule : importFirst)(...parameters)) as Import, importModule);
