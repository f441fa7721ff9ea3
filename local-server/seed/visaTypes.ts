import { DAY, MONTH, YEAR, type TimeUnit } from './timeUnits';
import { published, textFields } from './records';
import { visaTexts } from './visaTexts';

const SINGLE_ENTRY = { key: 1, name: 'Single entry' };
const MULTIPLE_ENTRIES = { key: 2, name: 'Multiple entries' };

const VISA = { key: 1, name: 'Visa' };
const EXEMPTION = { key: 5, name: 'Exemption' };

const PROCESSING_CHARGE = 6;

interface VisaTerms {
  key: string;
  /** The key in `visaTexts`; the type's own key when missing. */
  texts?: keyof typeof visaTexts;
  /** US dollars. */
  fee?: number;
  /** How long the visa is valid. */
  valid: [number, TimeUnit];
  /** How long the traveller may stay after an entry. */
  stay: [number, TimeUnit];
  multiple?: boolean;
}

function visa({ key, texts = key as keyof typeof visaTexts, fee = 0, valid, stay, multiple = false }: VisaTerms) {
  return {
    key,
    code: key,
    codeKey: key,
    borderVisaTypeId: key,
    type: VISA,
    name: visaTexts[texts].name.en,
    ...textFields('name', visaTexts[texts].name),
    ...textFields('description', visaTexts[texts].description),
    fee,
    fee_usd: fee,
    transaction_fee: fee ? PROCESSING_CHARGE : 0,
    entry_type: multiple ? MULTIPLE_ENTRIES : SINGLE_ENTRY,
    duration: valid[0],
    duration_type: valid[1],
    limit_duration_of_stay: stay[0],
    limit_duration_of_stay_type: stay[1],
    is_private: false,
    isDelete: false,
  };
}

const longTerm = (code: 'T' | 'E', years: 1 | 2 | 3, fee: number) =>
  visa({ key: `${code}${years}`, texts: `${code}${years}`, fee, valid: [years, YEAR], stay: [30, DAY], multiple: true });

/** An exemption has the code of the visa that it replaces. Nobody applies for an exemption, so the app's lists of visas leave exemptions out. */
const exemption = (key: 'EXEMPTION' | 'EXEMPTION_A' | 'EXEMPTION_B', code: string) => ({
  ...visa({ key, valid: [30, DAY], stay: [30, DAY] }),
  code,
  codeKey: code,
  type: EXEMPTION,
  is_private: true,
});

/** The app shows the types in this order. Where several types have the same code, people apply for the first. */
export const visaTypes = published([
  visa({ key: 'T', fee: 30, valid: [1, MONTH], stay: [30, DAY] }),
  visa({ key: 'E', fee: 35, valid: [1, MONTH], stay: [30, DAY] }),
  longTerm('T', 1, 100),
  longTerm('T', 2, 150),
  longTerm('T', 3, 200),
  longTerm('E', 1, 120),
  longTerm('E', 2, 170),
  longTerm('E', 3, 220),
  visa({ key: 'K', valid: [1, YEAR], stay: [1, YEAR], multiple: true }),
  visa({ key: 'D', fee: 20, valid: [7, DAY], stay: [7, DAY] }),
  visa({ key: 'A', valid: [1, MONTH], stay: [30, DAY] }),
  visa({ key: 'B', valid: [1, MONTH], stay: [30, DAY] }),
  visa({ key: 'C', valid: [1, MONTH], stay: [30, DAY] }),
  exemption('EXEMPTION', 'EXEMPTION'),
  exemption('EXEMPTION_A', 'A'),
  exemption('EXEMPTION_B', 'B'),
]);
