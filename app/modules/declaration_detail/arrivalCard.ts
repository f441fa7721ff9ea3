/*
 * Makes the short texts about the visa and the day of arrival. The visa line prefers the
 * application to the copy in the declaration, then tries the type's code, its name and the
 * option's text in turn.
 */
import type { Edition } from '@/shared/domain/edition';
import { isYes } from '@/shared/domain/forms/formChoices';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { VISA_OPTIONS, visaOptionText } from '@/shared/domain/visas/visaOptions';
import { type LanguageCode, strings, withColon } from '@/shared/i18n/catalogue';
import { dateCodeOf } from '@/shared/i18n/languages';
import { toDateDMY, toFormDate } from '@/shared/utilities/dateTexts';

/** A few words about the traveller's visa; null when the visa isn't known. */
export function visaLine(
  { visaOption, visaType, voa_option }: ArrivalMovement,
  visa: VisaMovement | Nothing,
  edition: Edition,
  language: LanguageCode,
): string | null {
  const isGlobal = edition === 'global';
  // The global edition goes by the declaration, so an application alone gives null there. The
  // mainland edition needs either of the two.
  if (isGlobal ? !visaOption || isYes(voa_option) : !visa && !visaOption) return null;

  // For a group only the declarations are read, which have a copy of the chosen visa.
  const option = visa ? visa.visaOption : visaOption;
  // Option and type come from the same record and are not mixed.
  const { code, name } = (visa ? visa.visaType : visaType) ?? {};
  // Options without an application skip the code even when the type has one.
  if (!isVisaOptionIn(option, no_application_options) && code) return `${withColon(strings('VisaType'))}${code}`;
  if (isGlobal && isOneOf(option as { key: string } | Nothing, VISA_OPTIONS.VISA_EXEMPTION_A, VISA_OPTIONS.VISA_EXEMPTION_B) && name) return name;
  return (option && visaOptionText(option, language)) || null;
}

/**
 * In the global edition a day that can't be formed becomes an empty text.
 */
export const arrivalDay = ({ dateArrivalKey }: ArrivalMovement, edition: Edition, language: LanguageCode): string =>
  edition === 'global' ? (toFormDate(dateArrivalKey, dateCodeOf(language)) ?? '') : toDateDMY(dateArrivalKey);
