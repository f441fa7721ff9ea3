import { keysOf } from '@/shared/utilities/fields';
import { toNumber } from '@/shared/utilities/numbers';
import type { Edition } from '../edition';
import type { VisaTypeObj } from '../records/references';
import type { Nothing } from '../records/values';
import { VISA_OPTIONS, type VisaOptionKey } from './visaOptions';

/** What a visa option means for a traveller: whether it is an application, and what is paid for it where. */
type Kind =
  /** Officers decide on it, and it is paid for in the form. */
  | 'application'
  /** Officers decide on it, by the letters that go with it. It costs nothing. */
  | 'freeApplication'
  /** The traveller applies and pays at the border. */
  | 'counter'
  /** The traveller has a visa already. */
  | 'heldVisa'
  /** The traveller needs none. */
  | 'exemption'
  /** The same for holders of special passports, who have it confirmed. */
  | 'specialExemption';

interface Meaning {
  kind: Kind;
  /** Where the visa page of a declaration has a field for supporting documents. */
  letters?: readonly Edition[];
}

const EVERYWHERE: readonly Edition[] = ['global', 'mainland'];

/**
 * Each visa option once; the sets below follow, and the type check names an option that is missing here.
 * An option that isn't in the table, as the operator has added it since, is in no set: it is an application
 * that costs what its price says.
 */
const MEANINGS: Record<VisaOptionKey, Meaning> = {
  VISA_T: { kind: 'application' },
  VISA_E: { kind: 'application', letters: ['mainland'] },
  VISA_D: { kind: 'application', letters: ['global'] },
  VISA_A: { kind: 'freeApplication', letters: EVERYWHERE },
  VISA_B: { kind: 'freeApplication', letters: EVERYWHERE },
  VISA_C: { kind: 'freeApplication', letters: EVERYWHERE },
  VISA_K: { kind: 'freeApplication', letters: EVERYWHERE },
  VOA: { kind: 'counter' },
  E_VISA: { kind: 'heldVisa' },
  VISA_EXTENSION: { kind: 'heldVisa' },
  VISA_EXEMPTION: { kind: 'exemption' },
  VISA_EXEMPTION_A: { kind: 'specialExemption' },
  VISA_EXEMPTION_B: { kind: 'specialExemption' },
};

type Keys = readonly VisaOptionKey[];

const optionsOf = (...kinds: readonly Kind[]): Keys => keysOf(MEANINGS).filter((key) => kinds.includes(MEANINGS[key].kind));

const withLetters = (edition: Edition): Keys => keysOf(MEANINGS).filter((key) => MEANINGS[key].letters?.includes(edition));

/** A confirmed submission needs no visa application. */
export const no_application_options = optionsOf('heldVisa', 'exemption', 'specialExemption');

/** A confirmed declaration is charged nothing. */
export const no_charge_options = optionsOf('heldVisa', 'exemption');

/** The traveller already holds a visa. */
export const exist_visa_options = optionsOf('heldVisa');

/** No visa type is chosen beside the option. */
export const no_visa_type_options = optionsOf('heldVisa', 'counter');

/** Cards name the option itself instead of a visa type. */
export const free_visa_options = optionsOf('heldVisa', 'counter', 'exemption', 'specialExemption');

/** Officers decide by letters, without which nobody applies. */
export const official_visa_options = optionsOf('freeApplication');

/** The visa page has a field for supporting documents. */
export const required_docs_options: Record<Edition, Keys> = { global: withLetters('global'), mainland: withLetters('mainland') };

/** Lists of visa applications leave these out. */
export const unlisted_options: Record<Edition, Keys> = { global: optionsOf('heldVisa', 'counter', 'exemption'), mainland: free_visa_options };

/** Whether a stored visa option is in a set. */
export const isVisaOptionIn = (option: { key?: string | null } | Nothing, keys: Keys): boolean => keys.some((key) => key === option?.key);

/** Whether officers decide on a visa by letters. */
export const needsLetters = (visaType: Pick<VisaTypeObj, 'code'> | Nothing): boolean =>
  official_visa_options.some((key) => VISA_OPTIONS[key].code === visaType?.code);

/** A form or a row, as far as it says with which visa somebody enters. */
interface Choice {
  visaOption?: { key?: string | null; is_exception_country?: boolean | null } | null;
  visaType?: Pick<VisaTypeObj, 'code' | 'fee_usd'> | null;
}

/** Whether a row is an application for a visa: a declaration makes one for each traveller, also for those who need none or haven't chosen. */
export const isApplication = ({ visaOption, visaType }: Choice): boolean =>
  Boolean(visaOption || visaType) && !visaOption?.is_exception_country && !isVisaOptionIn(visaOption, no_application_options);

/**
 * Whether a visa has to be paid for in the form: otherwise it is handed in as it is. Nobody pays for a visa that is
 * granted on letters, nor for another one while the operator asks nothing for it. Records hold null for a price
 * of 0; one that names no price says nothing of it.
 */
export function isPaidInForm({ visaOption, visaType }: Choice): boolean {
  if (isVisaOptionIn(visaOption, free_visa_options)) return false;
  if (!visaType) return !isVisaOptionIn(visaOption, official_visa_options);
  return !needsLetters(visaType) && (visaType.fee_usd === undefined || toNumber(visaType.fee_usd) > 0);
}
