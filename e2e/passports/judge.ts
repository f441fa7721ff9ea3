import { blocksInGuide } from '@/app/modules/passport_scan/guideFrame';
import { ZoneReader } from '@/app/modules/passport_scan/zoneReader';
import { findZone } from '@/app/modules/passport_scan/zoneRows';
import { packingDataScan } from '@/shared/utilities/passportScan';
import { expectedOf, type TravelDocument } from './documents';
import { recognise, VIEW } from './view';

/** "part": some fields are empty, so the person has to fill them in, and the others are right. "open": nothing was read. */
export type Verdict = 'right' | 'part' | 'open' | 'wrong';

/** Shows the pictures to the reader again and again until it gives fields, and compares these with the document. */
export function judge(document: TravelDocument, pictures: Buffer[], limit: number): { verdict: Verdict; frames: number; fields: string[] } {
  const reader = new ZoneReader(1);
  const seen = pictures.map((picture) => findZone(blocksInGuide(recognise(picture), VIEW)));
  for (let frames = 1; frames <= limit; frames += 1) {
    const fields = reader.add(seen[(frames - 1) % seen.length]);
    if (!fields) continue;
    const scan = packingDataScan(fields);
    const different = Object.entries(expectedOf(document)).filter(([field, value]) => scan[field as keyof typeof scan] !== value);
    const wrong = different.filter(([field]) => scan[field as keyof typeof scan]);
    const names = (wrong.length ? wrong : different).map(([field]) => field);
    return { verdict: wrong.length ? 'wrong' : different.length ? 'part' : 'right', frames, fields: names };
  }
  return { verdict: 'open', frames: limit, fields: [] };
}
