/*
 * Shows the back camera and passes on the text of the QR codes it sees. The scanner's output is
 * plugged into the camera, so the library finds the codes and this component only picks one text
 * from each result.
 */
import { useMemo } from 'react';
import { Camera } from 'react-native-vision-camera';
import { type TargetBarcodeFormat, useBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';
import { logFailure } from './logFailure';
import type { QrCameraProps } from './qrCamera.types';

const FORMATS: TargetBarcodeFormat[] = ['qr-code'];

export function QrCamera({ isActive, hasLight = false, onCode, style }: QrCameraProps) {
  const codes = useBarcodeScannerOutput({
    barcodeFormats: FORMATS,
    onBarcodeScanned: (found) => {
      // If several codes are found at once, the last one counts; an empty list or a code without
      // text is passed over.
      const text = found.at(-1)?.displayValue;
      if (text) onCode(text);
    },
    onError: (error) => logFailure('The code could not be read', error),
  });
  const outputs = useMemo(() => [codes], [codes]);
  return <Camera device="back" isActive={isActive} torchMode={hasLight ? 'on' : 'off'} outputs={outputs} style={style} />;
}
