import { useRef } from 'react';
import { View } from 'react-native';
import { StepFormScreen } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import { STYLES } from '@/shared/ui/styles';
import { useNewProfile } from './useNewProfile';
import { VerifyInfoModal, type VerifyInfoHandle } from './VerifyInfoModal';

/** Route "NEW_PROFILE": a traveller's profile, new or stored. */
export function NewProfileContainer() {
  const verify = useRef<VerifyInfoHandle>(null);
  const { form, steps, now, isEdit } = useNewProfile(async () => verify.current?.ask() ?? false);
  return (
    <View style={STYLES.flx1}>
      <StepFormScreen
        form={form}
        steps={steps}
        title={isEdit ? `${strings('edit')} ${strings('Profile')}`.trim() : strings('newProfile')}
        finalLabel="save"
        facts={{ current_date: now }}
      />
      <VerifyInfoModal ref={verify} form={form} />
    </View>
  );
}
