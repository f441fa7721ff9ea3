import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Navigation } from '@/shared/routes';
import { generateAndSetToken } from './generateAndSetToken';
import { ScanQrScreen } from './ScanQrScreen';

/** The route "SCAN_QR": reads the code of the portal's sign-in page. */
export function ScanQr() {
  const navigation = useNavigation<Navigation>();
  const lastCode = useRef('');

  const onScan = useCallback(
    (code: string) => {
      if (!code || code === lastCode.current) return;
      lastCode.current = code;
      if (code.startsWith('ng://')) void generateAndSetToken(code, () => navigation.isFocused() && navigation.goBack());
    },
    [navigation],
  );

  return <ScanQrScreen onScan={onScan} goBack={navigation.goBack} />;
}
