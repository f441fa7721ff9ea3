import type { KnipConfig } from 'knip';

/**
 * Finds exports that nothing imports, including types. With `--production`, imports by tests don't count:
 * an export that only tests import must also be used in its own file, or belong to `uncalled/`.
 */
const config = ({ production }: { production?: boolean }): KnipConfig => ({
  include: ['files', 'exports', 'types'],
  entry: [
    'app/main.tsx!',
    'uncalled/**!',
    'local-server/seed/films/render.ts!',
    'scripts/**!',
    'e2e/passports/{film,report}.ts',
    // Bundlers find these files by the end of their names, or through a setting.
    '**/*.{android,ios,node,web}.{ts,tsx}!',
    'platform/{databaseWorker,lateScripts}.ts!',
    '!**/*.test.ts!',
  ],
  project: ['**/*.{ts,tsx}!', '!{e2e,**/testing}/**!', '!**/*.test.ts!', '!vitest.*!'],
  ignoreExportsUsedInFile: production,
});

export default config;
