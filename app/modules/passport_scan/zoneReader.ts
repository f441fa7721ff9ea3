import type { FieldRecords } from 'mrz';
import type { RecognisedText } from '@/platform/recognisingCamera.types';
import { Evidence } from './evidence';
import { vote } from './frameVote';
import { readZone } from './readZone';
import { fixLine } from './rowRepair';

/** So many frames without a zone in a row part what was collected from what comes. */
const MISSES = 2;
/** After so many readings the person gets what is certain, and fills in the rest. */
const PATIENCE = 20;

/** Reads one zone out of many frames. */
export class ZoneReader {
  private frames: string[][] = [];
  private misses = 0;
  private readonly evidence = new Evidence();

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
    const certain = this.evidence.add(vote(this.frames));
    this.frames = [];
    return readZone(certain, this.evidence.count >= PATIENCE);
  }
}
