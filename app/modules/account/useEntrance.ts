import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { canActiveAuth } from '@/app/modules/start';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { Navigation } from '@/shared/routes';

/** Returns the function that runs after a sign-in. Somebody whose session had ended continues where they were, everybody else starts at the tabs. */
export function useEntrance(): () => void {
  const navigation = useNavigation<Navigation>();
  const [former] = useState(() => accountKeyOf(useAuthStore.getState()));
  return () => {
    if (former && former === accountKeyOf(useAuthStore.getState())) navigation.goBack();
    else canActiveAuth(navigation);
  };
}
