import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const pathOf = (name: string) => fileURLToPath(new URL(name, import.meta.url)).replace(/\/$/, '');

export default defineConfig({
  resolve: {
    alias: {
      '@': pathOf('.'),
      // The SDK's build for Node uses another protocol than browsers and phones do.
      '@firebase/firestore/lite': pathOf('node_modules/@firebase/firestore/dist/lite/index.browser.esm.js'),
      '@firebase/firestore': pathOf('node_modules/@firebase/firestore/dist/index.esm.js'),
    },
    // If a module has a form for Node, tests use it.
    extensions: ['.node.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: {
    // Long enough for a busy machine, as for the journeys.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    server: { deps: { inline: [/[\\/]@?firebase[\\/]/] } },
    projects: [
      {
        extends: true,
        test: { name: 'units', include: ['{platform,shared,services,storage,app,uncalled,local-server}/**/*.test.ts'], setupFiles: ['./vitest.setup.ts'] },
      },
      // Builds the native projects and scripts for phones, which needs the whole machine.
      { extends: true, test: { name: 'phones', include: ['scripts/phones/*.test.ts'], hookTimeout: 600_000 } },
    ],
  },
});
