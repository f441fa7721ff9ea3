/**
 * How `import()` fetches what comes later. What several late parts share is a script of its
 * own, which the exported page names instead of loading it before the first screen: it is
 * fetched together with the first part.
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
