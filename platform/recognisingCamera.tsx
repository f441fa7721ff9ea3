import { useCallback, useEffect, useImperativeHandle, useMemo } from 'react';
import { Dimensions, Platform } from 'react-native';
import { Camera, CommonResolutions, type Frame, useCameraDevice, useFrameOutput, usePhotoOutput } from 'react-native-vision-camera';
import { type RecognizedText, useTextRecognition } from 'react-native-vision-camera-ocr-plus';
import { scheduleOnRN } from 'react-native-worklets';
import type { RecognisedFrame, RecognisedText, RecognisingCameraProps } from './recognisingCamera.types';

export type * from './recognisingCamera.types';

/** How many images a second are read, about. */
export const READINGS_PER_SECOND = 15;

const RECOGNITION = { language: 'latin', frameSkipThreshold: 1 } as const;
const CONSTRAINTS = [{ fps: 30 }];
/** A row has 44 characters. The preview has the same shape, so what is read lies where it is seen. */
const RESOLUTION = CommonResolutions.FHD_4_3;

type NativeFrame = RecognizedText['blocks'][number]['blockFrame'];

/** The recogniser's own "x" and "y" are no corner of the text; its centre is right. */
const place = (text: string, { boundingCenterX, boundingCenterY, width, height }: NativeFrame): RecognisedText => ({
  text,
  frame: { origin: { x: boundingCenterX - width / 2, y: boundingCenterY - height / 2 }, size: { width, height } },
});

const convert = ({ blocks }: RecognizedText): RecognisedFrame['blocks'] =>
  blocks.map((block) => ({
    ...place(block.blockText, block.blockFrame),
    lines: block.lines.map((line) => ({
      ...place(line.lineText, line.lineFrame),
      elements: line.elements.map((element) => place(element.elementText, element.elementFrame)),
    })),
  }));

/** The sensor lies on its side in a phone that is held upright; what it saw stands as the window does. */
function upright(sides: [number, number]) {
  const { width, height } = Dimensions.get('window');
  const [short, long] = [Math.min(...sides), Math.max(...sides)];
  return width > height ? { width: long, height: short } : { width: short, height: long };
}

/** What the recogniser reads in an image, on the camera's own thread. Android 8 doesn't hand images to it. */
function scanOCR(recognizer: ReturnType<typeof useTextRecognition>['recognizer'], frame: Frame) {
  'worklet';
  if (!frame.hasNativeBuffer) return undefined;
  const buffer = frame.getNativeBuffer();
  try {
    return recognizer.scanFrame(buffer.pointer, frame.orientation);
  } finally {
    buffer.release();
  }
}

export function RecognisingCamera({ ref, isActive, isLit = false, onLight, onFrame, style }: RecognisingCameraProps) {
  const device = useCameraDevice('back');
  const hasLight = device?.hasTorch;
  useEffect(() => {
    if (hasLight !== undefined) onLight?.(hasLight);
  }, [hasLight, onLight]);

  const { recognizer } = useTextRecognition(RECOGNITION);
  const photos = usePhotoOutput({ containerFormat: 'jpeg', targetResolution: RESOLUTION });

  // The recogniser works beside the camera: for each frame it gives what it read last, so most come more than once.
  const deliver = useMemo(() => {
    let previous = '';
    let time = 0;
    return (result: RecognizedText, ...sides: [number, number]) => {
      const present = JSON.stringify(result.blocks);
      if (present === previous && Date.now() - time < 1000 / READINGS_PER_SECOND) return;
      previous = present;
      time = Date.now();
      onFrame({ blocks: convert(result), size: upright(sides) });
    };
  }, [onFrame]);

  const readFrame = useCallback(
    (frame: Frame) => {
      'worklet';
      // The camera stands still as soon as it has no room for the next image.
      try {
        const result = scanOCR(recognizer, frame);
        if (result) scheduleOnRN(deliver, result, frame.width, frame.height);
      } finally {
        frame.dispose();
      }
    },
    [recognizer, deliver],
  );
  const frames = useFrameOutput({ onFrame: readFrame, targetResolution: RESOLUTION, pixelFormat: Platform.OS === 'android' ? 'rgb' : 'yuv' });
  const outputs = useMemo(() => [frames, photos], [frames, photos]);

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto() {
        const photo = await photos.capturePhoto({ flashMode: 'off' }, {});
        const path = await photo.saveToTemporaryFileAsync();
        const size = upright([photo.width, photo.height]);
        photo.dispose();
        return { address: path.startsWith('/') ? `file://${path}` : path, ...size };
      },
    }),
    [photos],
  );

  return (
    <Camera
      device="back"
      isActive={isActive}
      torchMode={hasLight && isLit ? 'on' : 'off'}
      enableLowLightBoost={device?.supportsLowLightBoost}
      outputs={outputs}
      constraints={CONSTRAINTS}
      style={style}
    />
  );
}
