import { FormList, FormPhone, FormText, Note, ShadowViewer, useFormValues } from '@/app/modules/form';
import { useEdition } from '@/services/edition/current';
import { useAuthStore } from '@/services/session/store';
import { OTHER_ORDER } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does and how they are reached, as far as it is asked for. */
export function ContactCard() {
  const isMainland = useEdition() === 'mainland';
  const needsContact = useAuthStore(({ config }) => Boolean(config?.required_full_contact));
  const { occupationOption, socialOption } = useFormValues('occupationOption', 'socialOption');
  const isOther = occupationOption?.order === OTHER_ORDER;
  return (
    <>
      {(isMainland || isOther) && (
        <ShadowViewer title={strings('occupation')}>
          {isMainland && <FormList field="occupationOption" label={strings('occupation')} required />}
          {isOther && <FormText field="occupation" label={`${strings('occupation')} (${strings('Others')})`} required stringType="no-symbol" />}
        </ShadowViewer>
      )}
      {(isMainland || needsContact) && (
        <ShadowViewer title={strings('Contactnumber')}>
          {isMainland && (
            <>
              <FormPhone />
              <Note>{`${strings('phoneNote')}\n${strings('phoneExample')}`}</Note>
            </>
          )}
          {needsContact && (
            <>
              <FormText field="email" label={strings('email')} required keyboardType="email-address" autoCapitalize="none" autoComplete="email" stringType="symbol" />
              <FormText field="socialText" label={socialOption?.text ?? strings('SocialMedia')} required autoCapitalize="none" stringType="symbol" />
            </>
          )}
        </ShadowViewer>
      )}
    </>
  );
}
