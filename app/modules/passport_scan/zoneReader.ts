import type { FieldRecords } from 'mrz';
import type { RecognisedText } from '@/platform/recognisingCamera.types';
import { vote } from './frameVote';
import { readZone } from './readZone';
import { fixLine } from './rowRepair';

/** Names have no check digit: so many votes more than any other reading make one certain. */
const LEAD = 2;
/** So many frames without a zone in a row part what was collected from what comes. */
const MISSES = 2;

/** Reads one zone out of many frames. */
export class ZoneReader {
  private frames: string[][] = [];
  private misses = 0;
  private readonly readings = new Map<string, number>();

  /** A vote spans about a tenth of a second. */
  constructor(private readonly framesPerVote: number) {}

  /** Takes the rows of the next frame, none when it shows no zone, and gives the reading once it is certain. */
  add(rows: RecognisedText[]): FieldRecords | null {
    if (!rows.length) {
      this.misses += 1;
      if (this.misses >= MISSES) this.frames = [];
      return null;
    }
    this.misses = 0;
    this.frames.push(fixLine(rows));
    if (this.frames.length < this.framesPerVote) return null;
    const reading = readZone(vote(this.frames));
    this.frames = [];
    return reading && this.confirm(reading);
  }

  private confirm(reading: FieldRecords): FieldRecords | null {
    const text = JSON.stringify(reading);
    const count = (this.readings.get(text) ?? 0) + 1;
    this.readings.delete(text);
    const rival = Math.max(0, ...this.readings.values());
    this.readings.set(text, count);
    return count - rival >= LEAD ? reading : null;
  }
}
