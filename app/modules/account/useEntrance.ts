import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { canActiveAuth } from '@/app/modules/start';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { Navigation } from '@/shared/routes';

/** For the screens of a sign-in: gives what follows it. Whose session had ended goes on where that stopped them, everybody else begins at the tabs. */
export function useEntrance(): () => void {
  const navigation = useNavigation<Navigation>();
  const [former] = useState(() => accountKeyOf(useAuthStore.getState()));
  return () => {
    if (former && former === accountKeyOf(useAuthStore.getState())) navigation.goBack();
    else canActiveAuth(navigation);
  };
}
