import type { LanguageCode } from '@/shared/i18n/catalogue';

const JOINER = '\u2060';

/** Khmer writes no blanks between words. Devices find these by a dictionary, which lacks names and loanwords and cuts them up. */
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

/** Before each letter that begins a syllable; one after a subscript sign belongs to the letter before. */
const SYLLABLES = /(?<=.)(?<!\u17d2)(?=[\u1780-\u17b3\u17d7])/g;

/** The text with signs that show no width, so that its lines break only between words. */
export function wholeWords(text: string, language: LanguageCode): string {
  if (language === 'kh') return text.replace(KHMER_WORDS, (word) => word.replace(SYLLABLES, JOINER));
  if (language !== 'fr') return text;
  // French has a blank before these marks, which belong to the word all the same; "e-Arrival" is one word too.
  return text.replace(/ (?=[?!:;»])|(?<=«) /g, '\u00a0').replace(/(?<=\be-)(?=[A-Z])/g, JOINER);
}
