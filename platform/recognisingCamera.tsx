import { useCallback, useEffect, useImperativeHandle, useMemo } from 'react';
import { Dimensions, Platform } from 'react-native';
import { Camera, CommonResolutions, type Frame, useCameraDevice, useFrameOutput, usePhotoOutput } from 'react-native-vision-camera';
import { type RecognizedText, useTextRecognition } from 'react-native-vision-camera-ocr-plus';
import { scheduleOnRN } from 'react-native-worklets';
import type { RecognisedFrame, RecognisedText, RecognisingCameraProps } from './recognisingCamera.types';

export type * from './recognisingCamera.types';

/** About how many images are read in a second. */
export const READINGS_PER_SECOND = 15;

const RECOGNITION = { language: 'latin', frameSkipThreshold: 1 } as const;
const CONSTRAINTS = [{ fps: 30 }];
/** Large enough to read rows of 44 characters. The preview has the same proportions, so text is read where the person sees it. */
const RESOLUTION = CommonResolutions.FHD_4_3;

type NativeFrame = RecognizedText['blocks'][number]['blockFrame'];

/** Starts from the centre of the text, because the recogniser's "x" and "y" aren't a corner of it. */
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

/** The size of the image as the person sees it. In an upright phone the camera's sensor lies on its side, so width and height may be swapped. */
function upright(sides: [number, number]) {
  const { width, height } = Dimensions.get('window');
  const [short, long] = [Math.min(...sides), Math.max(...sides)];
  return width > height ? { width: long, height: short } : { width: short, height: long };
}

/** Reads the text in an image, on the camera's thread. Undefined on Android 8, which doesn't give the recogniser any images. */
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

  // The recogniser is slower than the camera: for each frame it gives the last text that it has read, so most texts come several times.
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
      // Each frame must be released, because the camera stops when it has no room for the next one.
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
