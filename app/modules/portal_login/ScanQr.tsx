import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { generateAndSetToken, readLoginCode } from './generateAndSetToken';
import { ScanQrScreen } from './ScanQrScreen';

/** The route "SCAN_QR": scans the code on the web portal's sign-in page. */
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
      // Anybody can put up such a code, and then be signed in as this person. So the app asks first.
      showAlert(strings('portalSignIn'), strings('portalSignInNote'), [
        { text: strings('Cancel'), style: 'cancel', onPress: leave },
        { text: strings('signIn'), onPress: () => void generateAndSetToken(login, leave) },
      ]);
    },
    [navigation],
  );

  return <ScanQrScreen onScan={onScan} goBack={navigation.goBack} />;
}
