/*
 * Puts each pair of a condition and a document on one list, from which several browser pages take
 * their jobs until it is empty. For each job a page draws the pictures, and the judge reads them
 * and gives a verdict. The verdicts are counted per condition in one shared map, so the table is
 * printed only after the last page has finished.
 */
import { chromium } from '@playwright/test';
import { chromium as browserPath } from '../../scripts/chromium';
import { CONDITIONS } from './conditions';
import { DOCUMENTS } from './documents';
import { judge, type Verdict } from './judge';
import { photograph } from './photograph';

/*
 * Photographs the documents of twenty countries in good and bad light, and prints
 * what the passport camera of the browser reads. Takes some minutes and needs the
 * font of travel documents (Debian: fonts-ocr-b):
 *   npx tsx e2e/passports/report.ts
 */
const PICTURES = 4;
const BROWSER_PAGES = 4;
const READINGS_PER_SECOND = 10;
/**
 * Six seconds at ten readings a second are 60 frames. With four pictures shown in turn, each comes
 * up 15 times before a document counts as not read.
 */
const LIMIT = 6 * READINGS_PER_SECOND;

async function report() {
  const browser = await chromium.launch({ executablePath: browserPath() });
  const jobs = Object.entries(CONDITIONS).flatMap(([name, conditions]) => DOCUMENTS.map((document) => ({ name, conditions, document })));
  const results = new Map(
    Object.keys(CONDITIONS).map((name) => [
      name,
      { right: 0, part: 0, open: 0, wrong: 0, frames: [] as number[] } satisfies Record<Verdict, number> & { frames: number[] },
    ]),
  );

  const work = async () => {
    const page = await browser.newPage();
    // The pages share this list. Taking a job off it happens without a pause, so no two pages get
    // the same one, and a quick page simply takes more.
    for (let job = jobs.shift(); job; job = jobs.shift()) {
      const { verdict, frames, fields } = judge(job.document, await photograph(page, job.document, job.conditions, PICTURES), LIMIT);
      const result = results.get(job.name)!;
      result[verdict] += 1;
      if (verdict === 'right') result.frames.push(frames);
      if (verdict === 'wrong') console.log(`WRONG: ${job.document.country} ${job.document.number}, ${job.name}: ${fields.join(', ')}`);
    }
  };
  await Promise.all(Array.from({ length: BROWSER_PAGES }, work));
  await browser.close();

  console.log(`${'how it is held'.padEnd(22)}  all right  partly  not read  WRONG  seconds`);
  for (const [name, { right, part, open, wrong, frames }] of results) {
    // The upper middle of the sorted frames: 3, 5, 8 and 12 give 8, which prints as 0.8 seconds.
    // Without a right reading the list is empty, and a dash is printed.
    const middle = frames.toSorted((one, other) => one - other)[Math.floor(frames.length / 2)];
    const seconds = middle ? (middle / READINGS_PER_SECOND).toFixed(1) : '–';
    console.log(
      `${name.padEnd(22)}  ${[right, part, open, wrong, seconds].map((value, column) => String(value).padStart([9, 6, 8, 5, 7][column])).join('  ')}`,
    );
  }
}

void report();
