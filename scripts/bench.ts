/*
 * Runs the benchmarks in turn and prints a line for each as soon as it is done, as text or, with
 * `--json`, as one JSON object. A measure that throws ends the run, since nothing catches its
 * error.
 */
import { firstRows } from './bench/firstRows';
import { firstSync } from './bench/firstSync';
import { liveChange } from './bench/liveChange';
import { slowPhoneMeasures } from './bench/slowPhone';
import { startMeasures } from './bench/start';
import { storageMemory } from './bench/storageMemory';
import type { Measure } from './bench/types';

/** All measurements. They run one after the other, so that none disturbs another. */
const measures: Measure[] = [...startMeasures, ...slowPhoneMeasures, firstSync, firstRows, liveChange, storageMemory];

const round = (value: number) => Math.round(value * 100) / 100;

async function main() {
  const isJson = process.argv.includes('--json');
  for (const measure of measures) {
    const { what, value, unit, floor } = await measure();
    // Without a floor there is no ratio, and JSON then leaves out both fields. 30 ms over a floor
    // of 12 ms gives 2.5.
    const ratio = floor && value / floor;
    if (isJson) console.log(JSON.stringify({ what, value: round(value), unit, floor: floor && round(floor), ratio: ratio && round(ratio) }));
    else console.log(`${what}: ${round(value)} ${unit}${floor && ratio ? `, floor ${round(floor)} ${unit} (× ${round(ratio)})` : ''}`);
  }
}

void main();
