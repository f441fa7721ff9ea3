import type { LanguageCode } from '@/shared/i18n/catalogue';

const JOINER = '\u2060';

/** Khmer has no spaces between words, so devices find the words with a dictionary. These words are missing there, and would be broken at the end of a line. */
const UNKNOWN_WORDS = [
  'អ័រវ៉ាន់តា',
  'ដ្រាវេលីន',
  'ហ្សេហ្សូដ',
  'អូស្ត្រេវ៉ាន',
  'ហ្វេសប៊ុក',
  'ឆានែល',
  'អនឡាញ',
  'ទម្រង់',
  'ជំហាន',
  'សំខាន់ៗ',
  'សំខាន់',
  'អាហារ',
  'ធនាគារ',
  'នគរបាល',
  'អាកាសយានដ្ឋាន',
  'រថយន្ត',
  'ទឹកអប់',
  'សាមីខ្លួន',
  'អ្នកដំណើរ',
  'កាមេរ៉ា',
  'សុខភាព',
  'សុពលភាព',
  'បច្ចុប្បន្នភាព',
  'អន្តោប្រវេសន៍',
  'កម្មវិធី',
  'យានយន្ត',
  'ទំនាក់ទំនង',
  'ចាំបាច់',
  'ប្រតិបត្តិការ',
  'រាជរដ្ឋាភិបាល',
  'វេជ្ជសាស្ត្រ',
  'សារធាតុ',
];

const KHMER_WORDS = new RegExp(UNKNOWN_WORDS.join('|'), 'g');

/** The places before all letters that begin a syllable. A letter after a subscript sign belongs to the letter before it. */
const SYLLABLES = /(?<=.)(?<!\u17d2)(?=[\u1780-\u17b3\u17d7])/g;

/** Adds invisible characters to a text, so that its lines break only between words. */
export function wholeWords(text: string, language: LanguageCode): string {
  if (language === 'kh') return text.replace(KHMER_WORDS, (word) => word.replace(SYLLABLES, JOINER));
  if (language !== 'fr') return text;
  // In French, a space stands before these marks, but a line must not break there. Nor may it break in "e-Arrival".
  return text.replace(/ (?=[?!:;»])|(?<=«) /g, '\u00a0').replace(/(?<=\be-)(?=[A-Z])/g, JOINER);
}
