import { FormText, ManualInput, ShadowViewer, useFormState, useFormValues } from '@/app/modules/form';
import { countryName, plainName } from '@/shared/domain/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { RobotoMonoBold } from '@/shared/ui/fonts';

/** Where the officers' answer goes, and the passport that the visa is for, which only the profile changes. */
export function ContactCard() {
  const { language } = useHookLanguage();
  const { passportNumber, passportType, nationality } = useFormValues('passportNumber', 'passportType', 'nationality');
  const errors = useFormState((state) => state.errors);
  const country = [countryName(nationality, language), nationality?.alpha_3_code].filter(Boolean).join(' · ');
  return (
    <ShadowViewer>
      <FormText field="email" label={strings('email')} note={strings('emailNote')} keyboardType="email-address" autoCapitalize="none" autoCorrect={false} stringType="symbol" />
      <ManualInput label={strings('passportNo')} required disabled value={passportNumber?.trim().toUpperCase()} error={Boolean(errors.passportNumber)} style={RobotoMonoBold} />
      <ManualInput option label={strings('Traveldocumenttype')} required disabled value={plainName(passportType, language)} error={Boolean(errors.passportType)} />
      <ManualInput option label={strings('passportCountry')} required disabled value={country} error={Boolean(errors.nationality)} />
    </ShadowViewer>
  );
}
