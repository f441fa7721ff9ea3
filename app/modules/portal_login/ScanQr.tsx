import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { generateAndSetToken, readLoginCode } from './generateAndSetToken';
import { ScanQrScreen } from './ScanQrScreen';

/** The route "SCAN_QR": reads the code of the portal's sign-in page. */
export function ScanQr() {
  const navigation = useNavigation<Navigation>();
  const lastCode = useRef('');

  const onScan = useCallback(
    (code: string) => {
      if (!code || code === lastCode.current) return;
      lastCode.current = code;
      const login = readLoginCode(code);
      if (!login) return;
      const leave = () => navigation.isFocused() && navigation.goBack();
      // Codes can be put up anywhere, and whoever waits before the page would be signed in as this person.
      showAlert(strings('portalSignIn'), strings('portalSignInNote'), [
        { text: strings('Cancel'), style: 'cancel', onPress: leave },
        { text: strings('signIn'), onPress: () => void generateAndSetToken(login, leave) },
      ]);
    },
    [navigation],
  );

  return <ScanQrScreen onScan={onScan} goBack={navigation.goBack} />;
}
