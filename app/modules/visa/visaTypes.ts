import { askServer } from '@/services/backend/askServer';
import { useQuery } from '@/services/queryCache';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { VisaType, VisaTypeObj } from '@/shared/domain/records/references';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';

/** The operator's list of visas. */

export const fetchVisaType = askServer({
  global: ({ matching, orderBy, readRows, visaRef }) =>
    readRows<VisaType>(visaRef(), ...matching({ 'status.key': STATUS_OBJ_V2.ACTIVE.key, isDelete: false }), orderBy('order')),
  mainland: ({ readList }) => readList<VisaType>(API_ENDPOINT.VISA_TYPE),
});

export const useFetchVisaType = () => useQuery({ queryKey: ['FETCH_VISA_TYPE'], queryFn: () => fetchVisaType() });

/** A stored visa as the operator's list has it, with its name in all languages: records keep the English and the Khmer one alone. */
export function useNamedVisaType<Kept extends VisaTypeObj | null | undefined>(visaType: Kept): Kept | VisaType {
  const { data: visaTypes } = useFetchVisaType();
  return visaTypes?.find(({ key }) => key === visaType?.key) ?? visaType;
}

/** The name of a visa in the language in force. */
export function useVisaTypeName(visaType: VisaTypeObj | null | undefined): string {
  const { language } = useHookLanguage();
  return generateLanguageName(language, useNamedVisaType(visaType));
}
