import type { CountryObj, PassportTypeObj, VisaType } from '../records/references';
import type { Stored } from '../records/values';
import type { VisaOptionRow } from './visaOptions';

/** Which visa types a traveller may apply for, and which one belongs to an option. */

/** The visa settings of the remote configuration. */
export type VisaConfig = Stored<{
  disable_visa_online: boolean;
  hide_voa: boolean;
  hide_visa_k: boolean;
  hide_visa_abc: boolean;
  /** The keys of nationalities. */
  disable_visa_ab_countries: string[];
  /** The keys of nationalities. */
  visa_multi_entries: string[];
}>;

export interface VisaApplicant {
  passportType?: PassportTypeObj | null;
  nationality?: CountryObj | null;
  /** Whether people with the traveller's nationality and passport may enter without a visa. */
  isExempt?: boolean;
}

/** Whether somebody can apply for a visa in the app. Where the operator has switched that off, only holders of special passports can. */
export const canApplyOnline = ({ passportType }: VisaApplicant, config: Pick<VisaConfig, 'disable_visa_online'> | null | undefined): boolean =>
  !config?.disable_visa_online || Boolean(passportType && !passportType.is_default);

/** The visas that the configuration takes off the lists, some of them only for certain nationalities. */
export function withdrawnVisas({ nationality }: VisaApplicant, config: VisaConfig | null | undefined): readonly string[] {
  const isWithoutAB = config?.disable_visa_ab_countries?.includes(nationality?.key ?? '');
  return [...(config?.hide_visa_k ? ['K'] : []), ...(config?.hide_visa_abc ? ['A', 'B', 'C'] : []), ...(isWithoutAB ? ['A', 'B'] : [])];
}

/** A passport type lists either the visas that it allows or those that it doesn't. Ordinary passports always allow D and K. */
function admits({ passportType }: VisaApplicant, code: string): boolean {
  const { visa_types, is_included, is_default } = passportType ?? {};
  if (!visa_types?.length || (is_default && ['D', 'K'].includes(code))) return true;
  return visa_types.includes(code) === Boolean(is_included);
}

/** Visa types (`codeKey`) that allow several entries. */
const MULTI_ENTRIES_VISA_TYPE: readonly string[] = ['E1', 'E2', 'E3', 'T1', 'T2', 'T3'];

/** Whether travellers of a nationality may choose among visas for several entries. */
export const allowsMultiEntries = ({ nationality }: VisaApplicant, config: VisaConfig | null | undefined): boolean =>
  config?.visa_multi_entries?.includes(nationality?.key ?? '') ?? false;

/** Sorts by the server's order. Where two visas have the same order, the tourist visa comes first. */
const rank = ({ order, codeKey }: VisaType) => [order ?? Number.MAX_VALUE, codeKey === 'T' ? 0 : 1] as const;

/** The visas that somebody can apply for, in the order of the lists. */
export function offeredVisaTypes(applicant: VisaApplicant, config: VisaConfig | null | undefined, visaTypes: readonly VisaType[]): VisaType[] {
  const withdrawn = withdrawnVisas(applicant, config);
  const isMulti = allowsMultiEntries(applicant, config);
  return visaTypes
    .filter(({ code, codeKey, is_private }) => {
      const isFor = isMulti || !MULTI_ENTRIES_VISA_TYPE.includes(codeKey ?? '');
      return !is_private && isFor && admits(applicant, code ?? '') && !withdrawn.includes(code ?? '');
    })
    .sort((first, second) => {
      const [order, place] = rank(first);
      const [nextOrder, nextPlace] = rank(second);
      return order - nextOrder || place - nextPlace;
    });
}

const EXEMPTION_KIND = 5;
const STANDARD_KIND = 1;

/** Whether this is an exemption, for which nobody applies. */
export const isExemption = (visaType: Pick<VisaType, 'type'> | null | undefined): boolean => visaType?.type?.key === EXEMPTION_KIND;

/** The visa type that is stored with an option. A visa that the traveller already holds has no such type. */
export function findVisaType(option: VisaOptionRow, visaTypes: readonly VisaType[]): VisaType | undefined {
  if (option.is_has_visa) return undefined;
  const code = option.code_ref ?? option.code;
  const kind = option.is_exemption ? EXEMPTION_KIND : STANDARD_KIND;
  return visaTypes.find((visaType) => visaType.code === code && visaType.type?.key === kind);
}
