import { keysOf } from '@/shared/utilities/fields';
import { toNumber } from '@/shared/utilities/numbers';
import type { Edition } from '../edition';
import type { VisaTypeObj } from '../records/references';
import type { Nothing } from '../records/values';
import { VISA_OPTIONS, type VisaOptionKey } from './visaOptions';

/** What a visa option means for a traveller: whether it is an application, and where it is paid for. */
type Kind =
  /** Officers decide on the application, and the traveller pays in the form. */
  | 'application'
  /** Officers decide on the application by the letters that come with it. The visa costs nothing. */
  | 'freeApplication'
  /** The traveller applies and pays at the border. */
  | 'counter'
  /** The traveller has a visa already. */
  | 'heldVisa'
  /** The traveller needs no visa. */
  | 'exemption'
  /** The traveller has a special passport and needs no visa, but the officers confirm this. */
  | 'specialExemption';

interface Meaning {
  kind: Kind;
  /** What the visa page says about letters, in each edition. A free application always requires them. */
  letters?: Partial<Record<Edition, Letters>>;
}

/** Whether letters that support an application are only welcome, or have to be there. */
type Letters = 'asked' | 'required';

/**
 * Each visa option once. The sets below follow from this table, and the type check names an option that is missing here. An option that only the
 * operator's server knows is in none of the sets: it counts as an application that costs what its price says.
 */
const MEANINGS: Record<VisaOptionKey, Meaning> = {
  VISA_T: { kind: 'application' },
  VISA_E: { kind: 'application', letters: { global: 'asked', mainland: 'asked' } },
  VISA_D: { kind: 'application', letters: { global: 'required' } },
  VISA_A: { kind: 'freeApplication' },
  VISA_B: { kind: 'freeApplication' },
  VISA_C: { kind: 'freeApplication' },
  VISA_K: { kind: 'freeApplication' },
  VOA: { kind: 'counter' },
  E_VISA: { kind: 'heldVisa' },
  VISA_EXTENSION: { kind: 'heldVisa' },
  VISA_EXEMPTION: { kind: 'exemption' },
  VISA_EXEMPTION_A: { kind: 'specialExemption' },
  VISA_EXEMPTION_B: { kind: 'specialExemption' },
};

type Keys = readonly VisaOptionKey[];

const optionsOf = (...kinds: readonly Kind[]): Keys => keysOf(MEANINGS).filter((key) => kinds.includes(MEANINGS[key].kind));

/** The traveller applies for a visa, and officers decide. */
export const new_visa_options = optionsOf('application', 'freeApplication');

/** With these options a confirmed submission needs no visa application. */
export const no_application_options = optionsOf('heldVisa', 'exemption', 'specialExemption');

/** With these options a confirmed declaration costs nothing. */
export const no_charge_options = optionsOf('heldVisa', 'exemption');

/** With these options the traveller already holds a visa. */
export const exist_visa_options = optionsOf('heldVisa');

/** With these options the traveller applies for the visa at the border. */
export const counter_options = optionsOf('counter');

/** With these options the traveller chooses no visa type. */
export const no_visa_type_options = optionsOf('heldVisa', 'counter');

/** With these options a card names the option itself instead of a visa type. */
export const free_visa_options = optionsOf('heldVisa', 'counter', 'exemption', 'specialExemption');

/** With these options officers decide by letters, and nobody can apply without letters. */
const official_visa_options = optionsOf('freeApplication');

/** The codes of the visas for which officers decide by letters: they cost nothing. */
const no_payment_visa_type: readonly string[] = official_visa_options.map((key) => VISA_OPTIONS[key].code);

/** With these options a form without a visa type has no payment page. */
const no_payment_options = [...free_visa_options, ...official_visa_options];

/** Lists of visa applications leave out rows with these options. */
export const unlisted_options: Record<Edition, Keys> = { global: optionsOf('heldVisa', 'counter', 'exemption'), mainland: free_visa_options };

/** Whether a stored visa option is in a set. */
export const isVisaOptionIn = (option: { key?: string | null } | Nothing, keys: Keys): boolean => keys.some((key) => key === option?.key);

/** Whether the visa page asks for letters with an option, and whether they have to be there. */
export function lettersFor(option: { key?: string | null } | Nothing, edition: Edition): Letters | undefined {
  const meaning = (MEANINGS as Partial<Record<string, Meaning>>)[option?.key ?? ''];
  return meaning?.kind === 'freeApplication' ? 'required' : meaning?.letters?.[edition];
}

/** Whether officers decide on a visa by letters. */
export const needsLetters = (visaType: Pick<VisaTypeObj, 'code'> | Nothing): boolean => no_payment_visa_type.includes(visaType?.code ?? '');

/** The fields of a form or a row that say with which visa somebody enters. */
interface Choice {
  visaOption?: { key?: string | null; is_exception_country?: boolean | null } | null;
  visaType?: Pick<VisaTypeObj, 'code' | 'fee_usd'> | null;
}

/** Whether the traveller chose an application that they had made before. Their visa option then names it. */
export const choseEarlier = (choice: { visaOption?: { visaHeaderKey?: string | null } | null } | Nothing): boolean =>
  Boolean(choice?.visaOption?.visaHeaderKey);

/** Whether a row is a real application for a visa. A declaration makes a row for each traveller, including those who need no visa or haven't chosen one. */
export const isApplication = ({ visaOption, visaType }: Choice): boolean =>
  Boolean(visaOption || visaType) && !visaOption?.is_exception_country && !isVisaOptionIn(visaOption, no_application_options);

/**
 * Whether a visa has to be paid for in the form. If not, the application is handed in without a payment. Nobody pays for a visa that is granted on
 * letters, nor for a visa whose price is 0, for which records hold null. A record without any price says nothing about it, so there the answer is
 * yes.
 */
export function isPaidInForm({ visaOption, visaType }: Choice): boolean {
  if (isVisaOptionIn(visaOption, free_visa_options)) return false;
  if (!visaType) return !isVisaOptionIn(visaOption, no_payment_options);
  return !needsLetters(visaType) && (visaType.fee_usd === undefined || toNumber(visaType.fee_usd) > 0);
}
