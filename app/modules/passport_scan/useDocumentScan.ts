/*
 * Turns camera images into one delivery of passport data with a photo. Images go to the reader
 * until it returns fields; these are shown at once while the photo is taken, and then both go to
 * `deliver`. A flag stops further images meanwhile, and a visit counter drops results that arrive
 * after the screen was left. If the photo fails, the flag is cleared and reading goes on.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { vibrate } from '@/platform/haptics';
import { logFailure } from '@/platform/logFailure';
import { READINGS_PER_SECOND, type RecognisedFrame, type RecognisingCameraHandle } from '@/platform/recognisingCamera';
import { openCloud } from '@/services/cloud';
import type { MrzData } from '@/shared/routeParameters/travellers';
import { packingDataScan, type ScanRecord } from '@/shared/utilities/passportScan';
import { blocksInGuide, getPixelSizeForLayoutSize, type Rectangle } from './guideFrame';
import { ZoneReader } from './zoneReader';
import { findZone } from './zoneRows';

const VIBRATION = 100;
/** The least time for which the person sees the result, in milliseconds. */
const SHOWN = 600;
/**
 * At 30 readings a second this gives 3 images per vote; at 4 a second, 0.4 rounds to 0 and is
 * raised to 1.
 */
const FRAMES_PER_VOTE = Math.max(1, Math.round(READINGS_PER_SECOND / 10));

/** Reads the document in front of the camera, takes a photo of it, and delivers both. This happens only once each time the screen is shown. */
export function useDocumentScan(area: Rectangle, isShown: boolean, deliver: (mrzData: MrzData) => void) {
  const camera = useRef<RecognisingCameraHandle>(null);
  const [reader] = useState(() => new ZoneReader(FRAMES_PER_VOTE));
  const [zone, setZone] = useState<Rectangle | null>(null);
  const [reading, setReading] = useState<ScanRecord | null>(null);
  const isTaken = useRef(false);
  const visit = useRef(0);

  useEffect(() => {
    if (!isShown) return undefined;
    return () => {
      // A photo may still be under way; the new number makes `accept` discard its result or error.
      visit.current += 1;
      isTaken.current = false;
      setReading(null);
    };
  }, [isShown]);

  const accept = useCallback(
    async (scan: ScanRecord) => {
      const present = visit.current;
      // Set before the first await, since further images arrive while the photo is taken.
      isTaken.current = true;
      setReading(scan);
      try {
        // The time starts before the photo: if that takes 400 ms, only 200 ms are left to wait.
        const shown = new Promise((resolve) => setTimeout(resolve, SHOWN));
        const [{ address, width, height }, { createId }] = await Promise.all([camera.current!.takePhoto(), openCloud()]);
        vibrate(VIBRATION);
        await shown;
        const key = createId();
        const documentPhoto = { key, name: `${key}_passport.jpeg`, downloadUrl: address, width, height, type: 'image', fileSize: 0, fileType: 'image/jpeg' };
        if (visit.current === present) deliver({ ...scan, documentPhoto });
      } catch (error) {
        if (visit.current !== present) return;
        logFailure('No photo of the document was taken', error);
        setReading(null);
        isTaken.current = false;
      }
    },
    [deliver],
  );

  const onFrame = useCallback(
    (frame: RecognisedFrame) => {
      if (isTaken.current) return;
      const rows = findZone(blocksInGuide(frame, area));
      setZone(rows.length ? around(rows.map((row) => getPixelSizeForLayoutSize(area, frame.size, row))) : null);
      const fields = reader.add(rows);
      if (fields) void accept(packingDataScan(fields));
    },
    [area, reader, accept],
  );

  return { camera, onFrame, zone, reading };
}

/**
 * The smallest rectangle around all places. The list must not be empty, since Math.min without
 * numbers gives Infinity.
 */
function around(places: Rectangle[]): Rectangle {
  const x = Math.min(...places.map((place) => place.x));
  const y = Math.min(...places.map((place) => place.y));
  const right = Math.max(...places.map((place) => place.x + place.width));
  const bottom = Math.max(...places.map((place) => place.y + place.height));
  return { x, y, width: right - x, height: bottom - y };
}
