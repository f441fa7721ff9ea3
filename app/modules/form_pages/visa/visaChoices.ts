import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';
import type { Payer } from '@/shared/domain/bills/amounts';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { VisaExemption, VisaType } from '@/shared/domain/records/references';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { toVisaObj, toVisaOptionObj, toVisaTypeObj } from '@/shared/domain/visas/visaShapes';
import { type OfferedVisaOption, offeredNewVisas, offeredVisaOptions } from '@/shared/domain/visas/visaOffers';
import { findVisaOption, VISA_OPTIONS, type VisaOptionRow } from '@/shared/domain/visas/visaOptions';
import { choseEarlier, exist_visa_options, free_visa_options, isVisaOptionIn } from '@/shared/domain/visas/visaOptionSets';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { canApplyOnline, findVisaType, offeredVisaTypes, type VisaApplicant, type VisaConfig } from '@/shared/domain/visas/visaTypeOffers';
import type { TextKey } from '@/shared/i18n/texts/en';
import { toNumber } from '@/shared/utilities/numbers';

/** The choices on the visa pages, and the values that each choice writes into the form. */

export interface VisaOffers {
  /** All visa options. */
  options: OfferedVisaOption[];
  /** The options without a visa, each with the visa type that is stored for it. */
  exemptions: { option: OfferedVisaOption; visaType: VisaType }[];
  /** The visas that the traveller can apply for. */
  visaTypes: readonly VisaType[];
  /** Whether the traveller can apply for these visas together with a declaration. */
  isOnline: boolean;
}

/** While nobody can apply online, travellers with ordinary passports apply at the counter. */
export function visaOffers(applicant: VisaApplicant, config: VisaConfig | null, visaTypes: readonly VisaType[]): VisaOffers {
  const options = offeredVisaOptions(applicant, config, visaTypes);
  const exemptions = applicant.isExempt ? options.filter(({ is_exemption }) => is_exemption) : [];
  return {
    options,
    exemptions: exemptions.flatMap((option) => {
      const visaType = findVisaType(option, visaTypes);
      return visaType ? [{ option, visaType }] : [];
    }),
    visaTypes: offeredVisaTypes(applicant, config, visaTypes),
    isOnline: canApplyOnline(applicant, config),
  };
}

/** The values for a new visa. */
export const chooseVisaType = (visaType: VisaType, edition: Edition): VisaChoice => ({
  visaOption: toVisaOptionObj(findVisaOption(visaType.code), edition),
  visaType: toVisaTypeObj(visaType, edition),
});

/** The values for an option, with the visa type that belongs to it. For an exemption, the length of stay comes from the traveller's own exemption. */
export const chooseOption = (option: VisaOptionRow, visaTypes: readonly VisaType[], exemption: VisaExemption | null, edition: Edition): VisaChoice => ({
  visaOption: toVisaOptionObj(option, edition),
  visaType: toVisaTypeObj(findVisaType(option, visaTypes), edition, option.is_exemption ? exemption : null),
});

/** The values for a visa that the traveller already holds. */
export const chooseHeldVisa = (edition: Edition): VisaChoice => ({ visaOption: toVisaOptionObj(VISA_OPTIONS.VISA_EXTENSION, edition), visaType: null });

/** The values for an application that the traveller made earlier. */
export const chooseApplication = (row: VisaMovement, edition: Edition): VisaChoice => ({ visaOption: toVisaObj(row, edition), visaType: row.visaType ?? null });

export interface OfferSituation {
  form: 'declaration' | 'application';
  edition: Edition;
  config: VisaConfig | null;
}

/**
 * Whether the operator still offers a visa that was chosen earlier. The mainland edition offers options, and a draft may have got its visa from
 * either form; the global edition offers the visas themselves. An entry without a new visa is always possible.
 */
export function isStillOffered(
  { visaOption, visaType, ...applicant }: Partial<VisaChoice> & VisaApplicant,
  visaTypes: readonly VisaType[],
  { form, edition, config }: OfferSituation,
): boolean {
  if (isVisaOptionIn(visaOption, free_visa_options)) return true;
  if (form === 'declaration' && !visaOffers(applicant, config, visaTypes).isOnline) return false;
  const isSame = ({ key }: VisaType) => key === visaType?.key;
  if (edition === 'global') return offeredVisaTypes(applicant, config, visaTypes).some(isSame);
  const options = [offeredVisaOptions, offeredNewVisas].flatMap((offer) => offer(applicant, config, visaTypes));
  return visaTypes.some(isSame) && options.some(({ key }) => key === visaOption?.key);
}

/** The visas among which the traveller chooses after this option, for a single entry and for several. Empty if the option allows only one visa. */
export const visaTypesOf = ({ key, code }: VisaOptionRow, isMultiEntries: boolean, visaTypes: readonly VisaType[]): VisaType[] =>
  isMultiEntries && (key === 'VISA_T' || key === 'VISA_E') ? visaTypes.filter((visaType) => visaType.code?.includes(code)) : [];

/** Leaves out the tourist visa if the traveller may stay just as long without a visa. */
export function worthwhileVisas(visaTypes: readonly VisaType[], exemption: VisaExemption | null): readonly VisaType[] {
  const tourist = visaTypes.find(({ code }) => code === 'T');
  const isFree =
    exemption && tourist?.duration === exemption.limit_duration_of_stay && tourist?.duration_type?.key === exemption.limit_duration_of_stay_type?.key;
  return isFree ? visaTypes.filter(({ code }) => code !== 'T') : visaTypes;
}

/** Whether this option is chosen in the form. An earlier application with the same option doesn't count. */
export const isChosen = (choice: Partial<VisaChoice>, option: VisaOptionRow): boolean => !choseEarlier(choice) && choice.visaOption?.key === option.key;

export const holdsVisa = (choice: Partial<VisaChoice>): boolean => !choseEarlier(choice) && isVisaOptionIn(choice.visaOption, exist_visa_options);

/**
 * Whether the global edition names the Visa on Arrival counter among the choices: while nobody can apply online, and to those who chose it before, for
 * instance in the mainland edition.
 */
export const offersCounter = (choice: Partial<VisaChoice>, { options, isOnline }: Pick<VisaOffers, 'options' | 'isOnline'>): boolean =>
  isChosen(choice, VISA_OPTIONS.VOA) || (!isOnline && options.some(({ key }) => key === VISA_OPTIONS.VOA.key));

/**
 * The options of the mainland edition by kind. The counter stands among the visas that travellers have already, but where there is no other way to a new
 * visa, whoever needs one looks for it there.
 */
export function groupOptions<Option extends VisaOptionRow>(options: readonly Option[]): { title: TextKey; options: Option[] }[] {
  const isNew = ({ is_exemption, is_has_visa }: VisaOptionRow) => !is_exemption && !is_has_visa;
  const isOnlyCounter = !options.some(isNew);
  const titleOf = (option: Option): TextKey => {
    if (option.is_exemption) return 'VisaExemption';
    return isNew(option) || (isOnlyCounter && option.key === VISA_OPTIONS.VOA.key) ? 'applyNewVisa' : 'alreadyHasAValidVisa';
  };
  const titles = ['VisaExemption', 'applyNewVisa', 'alreadyHasAValidVisa'] as const;
  return titles.map((title) => ({ title, options: options.filter((option) => titleOf(option) === title) }));
}

const COSTS = ['fee_usd', 'transaction_fee'] as const;

/** The traveller of the form, or a member of its group. */
export type Applicant = Payer & Pick<FormValues, 'passportType' | 'nationality'>;

/** Updates a traveller's visa to the present offer. Returns the same object if nothing has changed or the officers already have the application. */
export function withCurrentVisa<Traveller extends Applicant>(traveller: Traveller, visaTypes: readonly VisaType[], situation: OfferSituation): Traveller {
  const { visaOption, visaStatus: status, visaType } = traveller;
  if (!visaType || choseEarlier(traveller) || isHandedIn({ status })) return traveller;
  if (!isStillOffered(traveller, visaTypes, situation)) return { ...traveller, visaOption: null, visaType: null };
  const current = visaTypes.find(({ key }) => key === visaType.key);
  if (current && !visaOption) return { ...traveller, ...chooseVisaType(current, situation.edition) };
  if (!current || COSTS.every((cost) => toNumber(current[cost]) === toNumber(visaType[cost]))) return traveller;
  return { ...traveller, visaType: { ...visaType, fee_usd: current.fee_usd, transaction_fee: current.transaction_fee } };
}
