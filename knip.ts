import type { KnipConfig } from 'knip';

/**
 * Names every export that nothing imports, types included. With `--production` tests don't
 * count: what they alone import has to serve its own file too, or lie in `uncalled/`.
 */
const config = ({ production }: { production?: boolean }): KnipConfig => ({
  include: ['files', 'exports', 'types'],
  entry: [
    'app/main.tsx!',
    'uncalled/**!',
    'local-server/main.ts!',
    'local-server/seed/films/render.ts!',
    'scripts/**!',
    'e2e/passports/{film,report}.ts',
    // Bundlers choose these by their ending, or by a setting.
    '**/*.{android,ios,node,web}.{ts,tsx}!',
    'platform/{databaseWorker,lateScripts}.ts!',
    '!**/*.test.ts!',
  ],
  project: ['**/*.{ts,tsx}!', '!{e2e,**/testing}/**!', '!**/*.test.ts!', '!vitest.*!'],
  ignoreExportsUsedInFile: production,
});

export default config;
