import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    alias: { '@': fileURLToPath(new URL('.', import.meta.url)).replace(/\/$/, '') },
    // Tests take a module's Node form where it has one.
    extensions: ['.node.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: { include: ['{platform,shared,services,storage,app,local-server}/**/*.test.ts'], testTimeout: 20_000 },
});
