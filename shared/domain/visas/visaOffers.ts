import { pickTruthy } from '@/shared/utilities/fields';
import type { PassportTypeObj, VisaType } from '../records/references';
import { VISA_OPTIONS, VISA_OPTIONS_ARRAY, type VisaOptionRow } from './visaOptions';
import { isVisaOptionIn, new_visa_options } from './visaOptionSets';
import { type VisaApplicant, type VisaConfig, withdrawnVisas } from './visaTypeOffers';

/** Which visa options a traveller may choose. */

/** An option, with the length of stay and the price of the visa type that has the same code. */
export type OfferedVisaOption = VisaOptionRow &
  Partial<Pick<VisaType, 'duration_type' | 'entry_type' | 'limit_duration_of_stay' | 'limit_duration_of_stay_type' | 'duration' | 'fee'>>;

function describeOffers(options: readonly VisaOptionRow[], visaTypes: readonly VisaType[]): OfferedVisaOption[] {
  return options
    .map((option) => {
      const visaType = visaTypes.find(({ code }) => code === option.code);
      return visaType
        ? {
            ...option,
            ...pickTruthy(visaType, 'duration_type', 'entry_type', 'limit_duration_of_stay'),
            ...pickTruthy(visaType, 'limit_duration_of_stay_type', 'duration', 'fee'),
          }
        : option;
    })
    .sort((first, second) => first.order - second.order);
}

const { VISA_EXEMPTION, VISA_EXEMPTION_A, VISA_EXEMPTION_B, VISA_EXTENSION, E_VISA, VOA } = VISA_OPTIONS;
const { VISA_A, VISA_B, VISA_C, VISA_K } = VISA_OPTIONS;

/** The options for which officers decide on an application. */
const NEW_VISAS = VISA_OPTIONS_ARRAY.filter((option) => isVisaOptionIn(option, new_visa_options));

const SPECIAL_PASSPORT: readonly VisaOptionRow[] = [VISA_EXEMPTION_A, VISA_EXEMPTION_B, VISA_A, VISA_B, VISA_C];

/** A passport type lists either the visas that it allows or those that it doesn't allow. */
function allowsVisa({ visa_types, is_included }: PassportTypeObj, { code_ref, code }: VisaOptionRow): boolean {
  const isListed = visa_types?.includes(code_ref ?? code) ?? false;
  return isListed === Boolean(is_included);
}

function optionsOfPassport({ passportType }: VisaApplicant, config: VisaConfig): readonly VisaOptionRow[] {
  if (passportType?.is_default) {
    const options = config.disable_visa_online ? [VISA_EXEMPTION, VISA_EXTENSION, E_VISA, VOA] : VISA_OPTIONS_ARRAY;
    return options.filter((option) => !SPECIAL_PASSPORT.includes(option));
  }
  const special = SPECIAL_PASSPORT.filter((option) => passportType && allowsVisa(passportType, option));
  return [...special, E_VISA, VISA_K, VISA_EXTENSION];
}

/** The options on the visa step of a declaration. */
export function offeredVisaOptions(applicant: VisaApplicant, config: VisaConfig | null | undefined, visaTypes: readonly VisaType[]): OfferedVisaOption[] {
  const withdrawn = withdrawnVisas(applicant, config);
  const options = optionsOfPassport(applicant, config ?? {}).filter(
    (option) => !withdrawn.includes(option.code) && !(option === VOA && config?.hide_voa) && !(option === VISA_EXEMPTION && !applicant.isExempt),
  );
  return describeOffers(options, visaTypes);
}

/** The options in the visa application form of the mainland edition. */
export function offeredNewVisas({ passportType }: VisaApplicant, config: VisaConfig | null | undefined, visaTypes: readonly VisaType[]): OfferedVisaOption[] {
  const isSpecial = passportType && !passportType.is_default;
  const options = isSpecial ? [VISA_A, VISA_B, VISA_C] : NEW_VISAS.filter((option) => option !== VISA_A && option !== VISA_B);
  return describeOffers(
    options.filter((option) => option !== VISA_K || !config?.hide_visa_k),
    visaTypes,
  );
}
