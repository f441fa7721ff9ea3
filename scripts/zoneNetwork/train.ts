import { writeFileSync } from 'node:fs';
import { CELL_SIZE } from '../../platform/zoneRecogniser/cells';
import { NOTHING } from '../../platform/zoneRecogniser/network';
import { drawGlyphs } from './glyphs';
import { Layer } from './layer';
import { photographStrip } from './strips';

/*
 * Trains the network that reads the characters of travel documents in a browser, and writes the learned
 * weights to a file. This takes about a quarter of an hour:
 *   npx tsx scripts/zoneNetwork/train.ts
 */
const LEARNED = 'platform/zoneRecogniser/learned.ts';
const UNITS = 112;
const STEPS = 30_000;
const STRIPS = 8;
const RATE = 0.002;
const WARM_UP = 200;
const REPORT = 1000;

async function train() {
  const hands = await drawGlyphs();
  const hidden = new Layer(CELL_SIZE, UNITS);
  const output = new Layer(UNITS, NOTHING + 1);
  let [seen, right] = [0, 0];

  /** Shows the network a character, and notes its errors. True when its answer was right. */
  const show = (input: Float32Array, label: number): boolean => {
    const active = hidden.run(input).map((value) => Math.max(0, value));
    const fits = output.run(active);
    const most = Math.max(...fits);
    const shares = fits.map((fit) => Math.exp(fit - most));
    const whole = shares.reduce((sum, share) => sum + share, 0);
    const errors = shares.map((share, index) => share / whole - (index === label ? 1 : 0));
    output.blame(active, errors);
    hidden.blame(
      input,
      output.trace(errors).map((error, unit) => (active[unit] > 0 ? error : 0)),
    );
    return fits[label] === most;
  };

  for (let step = 1; step <= STEPS; step += 1) {
    let count = 0;
    for (let strip = 0; strip < STRIPS; strip += 1) {
      const { cells, labels } = photographStrip(hands);
      for (const [cell, label] of labels.entries()) {
        if (label === undefined) continue;
        count += 1;
        if (show(cells.subarray(cell * CELL_SIZE, (cell + 1) * CELL_SIZE), label)) right += 1;
      }
    }
    seen += count;
    const rate = RATE * Math.min(1, step / WARM_UP) * (0.5 + 0.5 * Math.cos((Math.PI * step) / STEPS));
    hidden.learn(rate, count);
    output.learn(rate, count);
    if (step % REPORT === 0) {
      console.log(`${step} of ${STEPS}: ${((100 * right) / seen).toFixed(2)} % right`);
      [seen, right] = [0, 0];
      writeFileSync(
        LEARNED,
        `// Written by scripts/zoneNetwork/train.ts.\nexport const LEARNED = {\n  hidden: ${hidden.pack()},\n  output: ${output.pack()},\n};\n`,
      );
    }
  }
}

void train();
