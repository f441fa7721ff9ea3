import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { StepFormScreen } from '@/app/modules/form';
import { strings } from '@/shared/i18n/catalogue';
import type { RouteParameters } from '@/shared/routes';
import { STYLES } from '@/shared/ui/theme/styles';
import { useNewProfile } from './useNewProfile';
import { VerifyInfoModal, type VerifyInfoHandle } from './VerifyInfoModal';

/** Route "NEW_PROFILE": the profile of a traveller, new or stored. With another stored profile the form starts again. */
export function NewProfileContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'NEW_PROFILE'>>();
  return <ProfileForm key={params?.selectedProfileKey} />;
}

function ProfileForm() {
  const verify = useRef<VerifyInfoHandle>(null);
  const { form, steps, isEdit } = useNewProfile(async () => verify.current?.ask() ?? false);
  return (
    <View style={STYLES.flx1}>
      <StepFormScreen form={form} steps={steps} title={isEdit ? `${strings('edit')} ${strings('Profile')}`.trim() : strings('newProfile')} />
      <VerifyInfoModal ref={verify} form={form} />
    </View>
  );
}
