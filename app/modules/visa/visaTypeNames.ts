import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { VisaType, VisaTypeObj } from '@/shared/domain/records/references';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { useFetchVisaType } from './visaTypes';

/** A stored visa type with its names in all languages. These come from the operator's list, since records keep only the English and the Khmer name. */
export function useNamedVisaType<Kept extends VisaTypeObj | null | undefined>(visaType: Kept): Kept | VisaType {
  const { data: visaTypes } = useFetchVisaType();
  return visaTypes?.find(({ key }) => key === visaType?.key) ?? visaType;
}

/** The name of a visa in the language in force. */
export function useVisaTypeName(visaType: VisaTypeObj | null | undefined): string {
  const { language } = useHookLanguage();
  return generateLanguageName(language, useNamedVisaType(visaType));
}
