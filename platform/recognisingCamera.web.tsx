import { useEffect, useImperativeHandle, useRef } from 'react';
import type { Line, Worker } from 'tesseract.js';
import { CameraStream, grabImage } from './cameraStream';
import type { RecognisedBlock, RecognisedText, RecognisingCameraProps } from './recognisingCamera.types';
import { settings } from './settings';

export type * from './recognisingCamera.types';

/** How many images a second are read, about. */
export const READINGS_PER_SECOND = 5;

/** Where the build puts the recogniser's files. */
const FILES = `${settings.origin}/recogniser`;

const SINGLE_BLOCK = '6';
const PAUSE_WITHOUT_IMAGE = 100;

/** The older of its two engines: the newer one takes the fillers of a passport for letters. */
async function startRecogniser(): Promise<Worker> {
  const { createWorker, OEM } = await import('tesseract.js');
  const worker = await createWorker('eng', OEM.TESSERACT_ONLY, {
    legacyCore: true,
    legacyLang: true,
    workerPath: `${FILES}/worker.min.js`,
    corePath: FILES,
    langPath: FILES,
  });
  await worker.setParameters({ tessedit_char_whitelist: 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789<', tessedit_pageseg_mode: SINGLE_BLOCK as never });
  return worker;
}

const place = ({ text, bbox }: Pick<Line, 'text' | 'bbox'>): RecognisedText => ({
  text: text.trim(),
  frame: { origin: { x: bbox.x0, y: bbox.y0 }, size: { width: bbox.x1 - bbox.x0, height: bbox.y1 - bbox.y0 } },
});

/** Every line is a block of its own: the recogniser itself puts all text of an image into one. */
const blockOf = (line: Line): RecognisedBlock => ({ ...place(line), lines: [{ ...place(line), elements: line.words.map(place) }] });

export function RecognisingCamera({ ref, isActive, isLit, onLight, onFrame, style }: RecognisingCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const deliver = useRef(onFrame);
  useEffect(() => {
    deliver.current = onFrame;
  }, [onFrame]);

  useEffect(() => {
    if (!isActive) return undefined;
    let isOver = false;
    const starting = startRecogniser();
    const read = async () => {
      const worker = await starting;
      while (!isOver) {
        const image = grabImage(video.current, 'shown');
        if (!image) {
          await new Promise((resolve) => setTimeout(resolve, PAUSE_WITHOUT_IMAGE));
          continue;
        }
        const { data } = await worker.recognize(image, {}, { text: false, blocks: true });
        const lines = (data.blocks ?? []).flatMap(({ paragraphs }) => paragraphs.flatMap((paragraph) => paragraph.lines));
        if (!isOver) deliver.current({ blocks: lines.map(blockOf), size: { width: image.width, height: image.height } });
      }
    };
    read()
      .catch((error: unknown) => console.warn('The text cannot be read', error))
      .finally(() => void starting.then((worker) => worker.terminate(), () => {}));
    return () => {
      isOver = true;
    };
  }, [isActive]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const image = grabImage(video.current);
      const blob = await new Promise<Blob | null>((resolve) => (image ? image.toBlob(resolve, 'image/jpeg', 0.9) : resolve(null)));
      if (!image || !blob) throw new Error('The camera has no image yet');
      return { address: URL.createObjectURL(blob), width: image.width, height: image.height };
    },
  }));

  return <CameraStream ref={video} isActive={isActive} hasLight={isLit} onLight={onLight} style={style} />;
}
