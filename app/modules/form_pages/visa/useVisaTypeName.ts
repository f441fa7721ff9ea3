import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { VisaTypeObj } from '@/shared/domain/records/references';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { useFetchVisaType } from './visaReads';

/** The name of a chosen visa in the language in force: forms keep the English and the Khmer one alone. */
export function useVisaTypeName(visaType: VisaTypeObj | null | undefined): string {
  const { language } = useHookLanguage();
  const { data: visaTypes } = useFetchVisaType();
  return generateLanguageName(language, visaTypes?.find(({ key }) => key === visaType?.key) ?? visaType);
}

/** The name with the visa's code: "Tourist visa - (T)". */
export function useVisaTypeTitle(visaType: VisaTypeObj | null | undefined): string {
  const name = useVisaTypeName(visaType);
  return [name, visaType?.code && `(${visaType.code})`].filter(Boolean).join(' - ');
}
