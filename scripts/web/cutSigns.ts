import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cutFont } from './cutFont';

const ALL_SIGNS = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';

/** The folder in which the bundler finds the smaller icon fonts (`metro.config.js`). */
export const USED_SIGNS = 'build/signs';

/** Every text in quotes may be the name of a sign. So names in tables and conditions are found too. */
const QUOTED = /(['"`])([a-z][\w-]*)\1/g;

function textsIn(folders: readonly string[]): Set<string> {
  const files = folders.flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)));
  const sources = files.filter((name) => /\.tsx?$/.test(name)).map((name) => readFileSync(name, 'utf8'));
  return new Set(sources.flatMap((source) => [...source.matchAll(QUOTED)].map(([, , text]) => text!)));
}

/** Makes icon fonts that contain only the signs named in the sources, and tables with the characters of these signs. */
export function cutSigns(sourceFolders: readonly string[]): void {
  const texts = textsIn(sourceFolders);
  mkdirSync(USED_SIGNS, { recursive: true });
  for (const set of ['Ionicons', 'MaterialCommunityIcons']) {
    const characters = JSON.parse(readFileSync(join(ALL_SIGNS, 'glyphmaps', `${set}.json`), 'utf8')) as Record<string, number>;
    const used = Object.fromEntries(Object.entries(characters).filter(([name]) => texts.has(name)));
    writeFileSync(join(USED_SIGNS, `${set}.json`), JSON.stringify(used));
    writeFileSync(join(USED_SIGNS, `${set}.woff2`), cutFont(readFileSync(join(ALL_SIGNS, 'Fonts', `${set}.ttf`)), Object.values(used)));
  }
}
