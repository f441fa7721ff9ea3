import { check } from './tally';

/** Checks the sources without running them. */
export const checkSources = () =>
  Promise.all([
    check('types', 'tsc', '--noEmit'),
    check('lint and import circles', 'oxlint', '--type-aware'),
    check('format', 'oxfmt', '--check'),
    check('unused exports', 'knip'),
    check('exports that only tests use', 'knip', '--production'),
  ]);
