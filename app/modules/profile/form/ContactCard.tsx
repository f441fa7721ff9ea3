import { FormPhone, FormText, ShadowViewer, useFormState } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';

/** The fields for reaching the traveller, as far as the operator asks for them. */
export function ContactCard() {
  const isMainland = useEdition() === 'mainland';
  const needsContact = useAuthStore(({ config }) => Boolean(config?.required_full_contact));
  const socialOption = useFormState(({ values }) => values.socialOption);
  if (!isMainland && !needsContact) return null;
  return (
    <ShadowViewer title={strings('Contactnumber')}>
      {isMainland && <FormPhone />}
      {needsContact && (
        <>
          <FormText field="email" label={strings('email')} required keyboardType="email-address" autoComplete="email" stringType="symbol" />
          <FormText field="socialText" label={socialOption?.text ?? strings('SocialMedia')} required stringType="symbol" />
        </>
      )}
    </ShadowViewer>
  );
}
