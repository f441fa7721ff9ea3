type ColorPair = readonly [first: string, second: string];

const PAIRS: readonly ColorPair[] = [
  ['#ffcd6a', '#ffa85c'],
  ['#ff885e', '#ff516a'],
  ['#82b1ff', '#665fff'],
  ['#a0de7e', '#54cb68'],
  ['#72d5fd', '#2a9ef1'],
  ['#53edd6', '#28c9b7'],
  ['#e0a2f3', '#d669ed'],
];

/** The Latin alphabet. After each letter stand the Khmer letters that share its colours. */
const LETTERS = 'a bពប cចជ dដឌ e fថធ gងអ hហ i jញ kកគ lលឡ mម nនណ o pផភ qឆឈ rរឬ sស tទត u vវ w xខឃ yយ zឋឍ'.split(' ');

/** The gradient behind each letter. */
const chatBoxColor: Readonly<Record<string, ColorPair>> = Object.fromEntries(
  LETTERS.flatMap((letters, index) => Array.from(letters, (letter) => [letter, PAIRS[index % PAIRS.length]!])),
);

/** The gradient of a letter avatar. Characters that are neither Latin nor Khmer letters get the first gradient. */
export function avatarColors(letter: string): ColorPair {
  return chatBoxColor[letter.toLowerCase()] ?? PAIRS[0]!;
}
