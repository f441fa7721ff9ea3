import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const pathOf = (name: string) => fileURLToPath(new URL(name, import.meta.url)).replace(/\/$/, '');

export default defineConfig({
  resolve: {
    alias: {
      '@': pathOf('.'),
      // The SDK's Node build speaks another protocol than browsers and phones do.
      '@firebase/firestore/lite': pathOf('node_modules/@firebase/firestore/dist/lite/index.browser.esm.js'),
      '@firebase/firestore': pathOf('node_modules/@firebase/firestore/dist/index.esm.js'),
    },
    // Tests take a module's Node form where it has one.
    extensions: ['.node.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: {
    testTimeout: 60_000,
    hookTimeout: 120_000,
    server: { deps: { inline: [/[\\/]@?firebase[\\/]/] } },
    projects: [
      {
        extends: true,
        test: { name: 'units', include: ['{platform,shared,services,storage,app,uncalled,local-server}/**/*.test.ts'], setupFiles: ['./vitest.setup.ts'] },
      },
      // Has the phones' projects and scripts made, which takes the whole machine.
      { extends: true, test: { name: 'phones', include: ['scripts/phones/*.test.ts'], testTimeout: 120_000, hookTimeout: 600_000 } },
    ],
  },
});
