import { recordName } from '@/app/modules/form';
import type { CountryObj } from '@/shared/domain/records/references';
import type { LanguageCode } from '@/shared/i18n/languages';

/** "France · FRA" */
export const countryAndCode = (country: CountryObj | null | undefined, language: LanguageCode): string =>
  [recordName(country, language), country?.alpha_3_code].filter(Boolean).join(' · ');
