import { Asset } from 'expo-asset';
import googleSansScripts from '@fontsource/google-sans/unicode.json';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { missingScripts, type Script } from './eastAsian/missing';
import { facesOf, type FontFace, isKhmerFace, weightOf } from './fonts';

/**
 * The scripts are the keys of Google Sans's table of letter ranges, and files of the other
 * families use those ranges too. A script added to the tables below must therefore be a key of
 * that table.
 */
type ScriptName = keyof typeof googleSansScripts;

/** Files for accented, Vietnamese and other letters, because Khmer texts also contain names of languages and people. */
const OTHER_LETTERS = {
  400: {
    'latin-ext': require('@fontsource/google-sans/files/google-sans-latin-ext-400-normal.woff2'),
    vietnamese: require('@fontsource/google-sans/files/google-sans-vietnamese-400-normal.woff2'),
    thai: require('@fontsource/google-sans/files/google-sans-thai-400-normal.woff2'),
  },
  700: {
    'latin-ext': require('@fontsource/google-sans/files/google-sans-latin-ext-700-normal.woff2'),
    vietnamese: require('@fontsource/google-sans/files/google-sans-vietnamese-700-normal.woff2'),
    thai: require('@fontsource/google-sans/files/google-sans-thai-700-normal.woff2'),
  },
} satisfies Record<number, Partial<Record<ScriptName, number>>>;

// The browser fetches a file only when a text contains letters of its script.
const FILES: Record<FontFace, Partial<Record<ScriptName, number>>> = {
  'OpenSans-Light': {
    latin: require('@fontsource/open-sans/files/open-sans-latin-300-normal.woff2'),
    'latin-ext': require('@fontsource/open-sans/files/open-sans-latin-ext-300-normal.woff2'),
    vietnamese: require('@fontsource/open-sans/files/open-sans-vietnamese-300-normal.woff2'),
  },
  'OpenSans-Normal': {
    latin: require('@fontsource/open-sans/files/open-sans-latin-400-normal.woff2'),
    'latin-ext': require('@fontsource/open-sans/files/open-sans-latin-ext-400-normal.woff2'),
    vietnamese: require('@fontsource/open-sans/files/open-sans-vietnamese-400-normal.woff2'),
  },
  'OpenSans-SemiBold': {
    latin: require('@fontsource/open-sans/files/open-sans-latin-600-normal.woff2'),
    'latin-ext': require('@fontsource/open-sans/files/open-sans-latin-ext-600-normal.woff2'),
    vietnamese: require('@fontsource/open-sans/files/open-sans-vietnamese-600-normal.woff2'),
  },
  'OpenSans-Bold': {
    latin: require('@fontsource/open-sans/files/open-sans-latin-700-normal.woff2'),
    'latin-ext': require('@fontsource/open-sans/files/open-sans-latin-ext-700-normal.woff2'),
    vietnamese: require('@fontsource/open-sans/files/open-sans-vietnamese-700-normal.woff2'),
  },
  'OpenSans-ExtraBold': {
    latin: require('@fontsource/open-sans/files/open-sans-latin-800-normal.woff2'),
    'latin-ext': require('@fontsource/open-sans/files/open-sans-latin-ext-800-normal.woff2'),
    vietnamese: require('@fontsource/open-sans/files/open-sans-vietnamese-800-normal.woff2'),
  },
  'GoogleSans-Normal': {
    latin: require('@fontsource/google-sans/files/google-sans-latin-400-normal.woff2'),
    'latin-ext': require('@fontsource/google-sans/files/google-sans-latin-ext-400-normal.woff2'),
    vietnamese: require('@fontsource/google-sans/files/google-sans-vietnamese-400-normal.woff2'),
    thai: require('@fontsource/google-sans/files/google-sans-thai-400-normal.woff2'),
    khmer: require('@fontsource/google-sans/files/google-sans-khmer-400-normal.woff2'),
  },
  'GoogleSans-SemiBold': {
    latin: require('@fontsource/google-sans/files/google-sans-latin-600-normal.woff2'),
    'latin-ext': require('@fontsource/google-sans/files/google-sans-latin-ext-600-normal.woff2'),
    vietnamese: require('@fontsource/google-sans/files/google-sans-vietnamese-600-normal.woff2'),
    thai: require('@fontsource/google-sans/files/google-sans-thai-600-normal.woff2'),
    khmer: require('@fontsource/google-sans/files/google-sans-khmer-600-normal.woff2'),
  },
  'GoogleSans-Bold': {
    latin: require('@fontsource/google-sans/files/google-sans-latin-700-normal.woff2'),
    'latin-ext': require('@fontsource/google-sans/files/google-sans-latin-ext-700-normal.woff2'),
    vietnamese: require('@fontsource/google-sans/files/google-sans-vietnamese-700-normal.woff2'),
    thai: require('@fontsource/google-sans/files/google-sans-thai-700-normal.woff2'),
    khmer: require('@fontsource/google-sans/files/google-sans-khmer-700-normal.woff2'),
  },
  'SFProText-Light': {
    latin: require('@fontsource/inter/files/inter-latin-300-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-300-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-300-normal.woff2'),
  },
  'SFProText-Regular': {
    latin: require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-400-normal.woff2'),
  },
  'SFProText-Medium': {
    latin: require('@fontsource/inter/files/inter-latin-500-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-500-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-500-normal.woff2'),
  },
  'SFProText-Semibold': {
    latin: require('@fontsource/inter/files/inter-latin-600-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-600-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-600-normal.woff2'),
  },
  'SFProText-Bold': {
    latin: require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-700-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-700-normal.woff2'),
  },
  'SFProText-Heavy': {
    latin: require('@fontsource/inter/files/inter-latin-800-normal.woff2'),
    'latin-ext': require('@fontsource/inter/files/inter-latin-ext-800-normal.woff2'),
    vietnamese: require('@fontsource/inter/files/inter-vietnamese-800-normal.woff2'),
  },
  'Battambang-Regular': {
    latin: require('@fontsource/battambang/files/battambang-latin-400-normal.woff2'),
    khmer: require('@fontsource/battambang/files/battambang-khmer-400-normal.woff2'),
  },
  'Battambang-Bold': {
    latin: require('@fontsource/battambang/files/battambang-latin-700-normal.woff2'),
    khmer: require('@fontsource/battambang/files/battambang-khmer-700-normal.woff2'),
  },
  // Open Sans draws the Latin letters, because Nokora has none with accents.
  'Nokora-Regular': {
    ...OTHER_LETTERS[400],
    latin: require('@fontsource/open-sans/files/open-sans-latin-400-normal.woff2'),
    khmer: require('@fontsource/nokora/files/nokora-khmer-400-normal.woff2'),
  },
  'Nokora-Bold': {
    ...OTHER_LETTERS[700],
    latin: require('@fontsource/open-sans/files/open-sans-latin-700-normal.woff2'),
    khmer: require('@fontsource/nokora/files/nokora-khmer-700-normal.woff2'),
  },
  // Google Sans draws the Latin letters, because those of Koh Santepheap have serifs.
  'KohSantepheap-Regular': {
    ...OTHER_LETTERS[400],
    latin: require('@fontsource/google-sans/files/google-sans-latin-400-normal.woff2'),
    khmer: require('@fontsource/koh-santepheap/files/koh-santepheap-khmer-400-normal.woff2'),
  },
  'KohSantepheap-Bold': {
    ...OTHER_LETTERS[700],
    latin: require('@fontsource/google-sans/files/google-sans-latin-700-normal.woff2'),
    khmer: require('@fontsource/koh-santepheap/files/koh-santepheap-khmer-700-normal.woff2'),
  },
  'Moul-Regular': {
    latin: require('@fontsource/moul/files/moul-latin-400-normal.woff2'),
    khmer: require('@fontsource/moul/files/moul-khmer-400-normal.woff2'),
  },
  'RobotoMono-Regular': { latin: require('@fontsource/roboto-mono/files/roboto-mono-latin-400-normal.woff2') },
  'RobotoMono-Bold': { latin: require('@fontsource/roboto-mono/files/roboto-mono-latin-700-normal.woff2') },
};

// The marks of Khmer letters need a higher line than the font files say.
const KHMER_LINE = 'ascent-override:115%;descent-override:45%;line-gap-override:0%;';

/**
 * Rules with the same family name work together as one font, and the browser picks a file by the
 * range of letters. The weight comes from the name: GoogleSans-SemiBold gives 600,
 * KohSantepheap-Bold 700. A Khmer font gets the higher line in all its files, also the Latin ones,
 * so mixed texts keep one line height. Its 115% and 45% add up to the 1.6 of lineHeightOf: at size
 * 15 that is 17.25 above and 6.75 below the baseline, together 24.
 */
const rule = (face: string, file: number, range: string) =>
  `@font-face{font-family:"${face}";font-weight:${weightOf(face)};src:url("${Asset.fromModule(file).uri}") format("woff2");` +
  `font-display:swap;unicode-range:${range};${isKhmerFace(face) ? KHMER_LINE : ''}}`;

/** Adds rules before the others: if two files contain the same letter, the browser uses the file whose rule was added first. */
function addRules(rules: string[]) {
  const sheet = document.createElement('style');
  sheet.textContent = rules.join('\n');
  // Where ranges of one family overlap, CSS prefers the rule that stands later in the page. A new
  // sheet therefore goes to the front: appended, the East Asian files would take over letters that
  // the app's own files already draw.
  document.head.prepend(sheet);
}

// This runs on import, so the rules are in the page before loadFaces can be called; without them
// the browser would find nothing to load and loadFaces would wait for nothing. Battambang-Regular,
// with a Latin and a Khmer file, gives two rules. The rules alone fetch no file. Within this sheet
// a later rule wins, so the order of the scripts in the table counts where their ranges overlap.
addRules(
  Object.entries(FILES).flatMap(([face, scripts]) =>
    Object.entries(scripts).map(([script, file]) => rule(face, file, googleSansScripts[script as ScriptName])),
  ),
);

/**
 * The languages whose letters have been asked for since the page was opened. Both the timer and
 * repeated calls of loadFaces can ask for the same one.
 */
const brought = new Set<LanguageCode>();

/** Adds Chinese, Japanese or Korean letters to all fonts, for a device that has no such letters. */
async function bringScript({ language, load }: Script) {
  if (brought.has(language)) return;
  // Marked before the wait below, not after it: a second call that comes while the list of files
  // is still loading would otherwise add all the rules again.
  brought.add(language);
  // The list of files and ranges is a module of its own, imported here on demand, so browsers that
  // have these letters don't load it. A failed import rejects, and loadFaces passes that on to its
  // caller.
  const { slices } = await load();
  // Each file gets one rule for each font that facesOf names, so that these letters appear under
  // whichever family a text has. With three Latin and two Khmer fonts, 100 files make 500 rules.
  // The files are variable fonts: the weight in the rule sets how bold the letters are, and one
  // file serves 400, 600 and 700.
  addRules([...facesOf('en'), ...facesOf('kh')].flatMap((face) => slices.map(({ file, range }) => rule(face, file, range))));
}

// Names of languages and people are written in their own script on all screens. These letters are fetched after the first screen.
setTimeout(() => missingScripts().forEach((script) => void bringScript(script)), 5000);

/** Letters that make the browser load all font files for a language. */
const SAMPLES: Partial<Record<LanguageCode, string>> = { viet: 'aăế', thai: 'aก', kh: 'aក', ch: 'a中', japan: 'aあ', korea: 'a한' };

/** Loads fonts; rejects when one can't be loaded. */
export async function loadFaces(faces: readonly FontFace[], language: LanguageCode): Promise<void> {
  // Gives at most one script, since each language stands once in the list. For a language such as
  // 'thai', which isn't in it, the result is empty and no letter is drawn for the comparison.
  const [own] = missingScripts(language);
  // This has to end before the fonts are loaded below: the sample letter of the language can only
  // fetch a file whose rule is already in the page.
  if (own) await bringScript(own);
  // The browser fetches the files whose range holds a letter of the sample. For 'kh', the "a"
  // brings the Latin file and the "ក" the Khmer one; a language without a sample loads only the
  // file for "a". The size is there because load() expects a CSS font value; it doesn't change
  // which files are fetched. No weight is needed, as each family name has a single one. The first
  // file that fails rejects the whole call.
  await Promise.all(faces.map((face) => document.fonts.load(`16px "${face}"`, SAMPLES[language] ?? 'a')));
  // The font for passport numbers. Nothing waits for it, because the first screens show no passport numbers.
  document.fonts.load('16px "RobotoMono-Bold"').catch(() => {});
}
