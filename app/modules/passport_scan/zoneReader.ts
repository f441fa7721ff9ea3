import type { FieldRecords } from 'mrz';
import type { RecognisedText } from '@/platform/recognisingCamera.types';
import { Evidence } from './evidence';
import { vote } from './frameVote';
import { readZone } from './readZone';
import { fixLine } from './rowRepair';

/** After this many images in a row without a zone, the images collected so far are dropped. */
const MISSES = 2;
/** After this many readings the person gets the characters that are certain, and fills in the rest. */
const PATIENCE = 20;

/** Reads one zone from many camera images. */
export class ZoneReader {
  private frames: string[][] = [];
  private misses = 0;
  private readonly evidence = new Evidence();

  /** One vote covers the images of about a tenth of a second. */
  constructor(private readonly framesPerVote: number) {}

  /** Adds the rows of the next image, or no rows if it shows no zone. Returns the fields once they are certain. */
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
