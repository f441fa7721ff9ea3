import { pickFields } from '@/shared/utilities/fields';
import { MULTI_ENTRIES_VISA_TYPE } from './formChoices';
import type { CountryObj, PassportTypeObj, VisaType } from './records/references';
import type { Stored } from './records/values';
import { VISA_OPTIONS, VISA_OPTIONS_ARRAY, type VisaOptionRow } from './visaOptions';

/** Which visa options a traveller may choose, and which visa type belongs to which option. */

/** What the remote configuration says of visas. */
export type VisaConfig = Stored<{
  disable_visa_online: boolean;
  hide_voa: boolean;
  hide_visa_k: boolean;
  hide_visa_abc: boolean;
  /** Nationality keys. */
  disable_visa_ab_countries: string[];
  /** Nationality keys. */
  visa_multi_entries: string[];
}>;

export interface VisaApplicant {
  passportType?: PassportTypeObj | null;
  nationality?: CountryObj | null;
  /** The traveller's nationality and passport may enter without a visa. */
  isExempt?: boolean;
}

/** An option with the length of stay and the fee of the visa type that has its code. */
export type OfferedVisaOption = VisaOptionRow &
  Partial<
    Pick<
      VisaType,
      'duration_type' | 'entry_type' | 'limit_duration_of_stay' | 'limit_duration_of_stay_type' | 'duration' | 'fee'
    >
  >;

function describeOffers(options: readonly VisaOptionRow[], visaTypes: readonly VisaType[]): OfferedVisaOption[] {
  return options
    .map((option) => {
      const visaType = visaTypes.find(({ code }) => code === option.code);
      return visaType
        ? {
            ...option,
            ...pickFields(visaType, 'duration_type', 'entry_type', 'limit_duration_of_stay'),
            ...pickFields(visaType, 'limit_duration_of_stay_type', 'duration', 'fee'),
          }
        : option;
    })
    .sort((first, second) => first.order - second.order);
}

const { VISA_EXEMPTION, VISA_EXEMPTION_A, VISA_EXEMPTION_B, VISA_EXTENSION, E_VISA, VOA } = VISA_OPTIONS;
const { VISA_A, VISA_B, VISA_C, VISA_D, VISA_E, VISA_K, VISA_T } = VISA_OPTIONS;

const SPECIAL_PASSPORT: readonly VisaOptionRow[] = [VISA_EXEMPTION_A, VISA_EXEMPTION_B, VISA_A, VISA_B, VISA_C];

/** A passport type lists the visas that it allows, or those that it doesn't. */
function allowsVisa({ visa_types, is_included }: PassportTypeObj, { code_ref, code }: VisaOptionRow): boolean {
  const isListed = visa_types?.includes(code_ref ?? code) ?? false;
  return isListed === Boolean(is_included);
}

function optionsOfPassport({ passportType, nationality }: VisaApplicant, config: VisaConfig): readonly VisaOptionRow[] {
  if (passportType?.is_default) {
    const options = config.disable_visa_online ? [VISA_EXEMPTION, VISA_EXTENSION, E_VISA, VOA] : VISA_OPTIONS_ARRAY;
    return options.filter((option) => !SPECIAL_PASSPORT.includes(option));
  }
  const special = SPECIAL_PASSPORT.filter((option) => passportType && allowsVisa(passportType, option));
  const options = [...special, E_VISA, VISA_K, VISA_EXTENSION];
  const isWithoutAB = config.disable_visa_ab_countries?.includes(nationality?.key ?? '');
  return isWithoutAB ? options.filter((option) => option !== VISA_A && option !== VISA_B) : options;
}

/** What the visa step of a declaration offers. */
export function offeredVisaOptions(
  applicant: VisaApplicant,
  config: VisaConfig | null | undefined,
  visaTypes: readonly VisaType[],
): OfferedVisaOption[] {
  const { hide_voa, hide_visa_k, hide_visa_abc } = config ?? {};
  const hidden: readonly VisaOptionRow[] = [
    ...(hide_voa ? [VOA] : []),
    ...(hide_visa_k ? [VISA_K] : []),
    ...(hide_visa_abc ? [VISA_A, VISA_B, VISA_C] : []),
    ...(applicant.isExempt ? [] : [VISA_EXEMPTION]),
  ];
  const options = optionsOfPassport(applicant, config ?? {}).filter((option) => !hidden.includes(option));
  return describeOffers(options, visaTypes);
}

/** What the visa application form of the mainland edition offers. */
export function offeredNewVisas(
  { passportType }: VisaApplicant,
  config: VisaConfig | null | undefined,
  visaTypes: readonly VisaType[],
): OfferedVisaOption[] {
  const isSpecial = passportType && !passportType.is_default;
  const options = isSpecial ? [VISA_A, VISA_B, VISA_C] : [VISA_T, VISA_E, VISA_K, VISA_C, VISA_D];
  return describeOffers(
    options.filter((option) => option !== VISA_K || !config?.hide_visa_k),
    visaTypes,
  );
}

const EXEMPTION_KIND = 5;
const STANDARD_KIND = 1;

/** The visa type that is stored beside an option; none beside a visa that the traveller already holds. */
export function findVisaType(option: VisaOptionRow, visaTypes: readonly VisaType[]): VisaType | undefined {
  if (option.is_has_visa) return undefined;
  const code = option.code_ref ?? option.code;
  const kind = option.is_exemption ? EXEMPTION_KIND : STANDARD_KIND;
  return visaTypes.find((visaType) => visaType.code === code && visaType.type?.key === kind);
}

/** The option that a visa type belongs to: the first in the table whose code is part of the type's, so "T1" is a visa T. */
export const findVisaOption = (visaTypeCode: string | null | undefined): VisaOptionRow | undefined =>
  VISA_OPTIONS_ARRAY.find(({ code }) => visaTypeCode?.includes(code));

/** Whether travellers of a nationality may choose among visas for several entries. */
export const allowsMultiEntries = (nationality: CountryObj | null | undefined, config: VisaConfig | null | undefined): boolean =>
  config?.visa_multi_entries?.includes(nationality?.key ?? '') ?? false;

/** Visa types for several entries are offered to some nationalities only. */
export const isVisaTypeOffered = (
  visaType: VisaType,
  nationality: CountryObj | null | undefined,
  config: VisaConfig | null | undefined,
): boolean => !MULTI_ENTRIES_VISA_TYPE.includes(visaType.codeKey ?? '') || allowsMultiEntries(nationality, config);
