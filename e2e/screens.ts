import { readFileSync } from 'node:fs';

/** The screens of an edition, as the table of routes lists them. */
export const screensOf = (edition: string) =>
  [...readFileSync('app/routes.tsx', 'utf8').matchAll(/\{ name: '(\w+)',(?: editions: \[(.*?)\],)? screen: \w+\(/g)].flatMap(([, name = '', editions]) =>
    !editions || editions.includes(edition) ? name : [],
  );
