const [MOMENTUM, SCALE] = [0.9, 0.999];

/** A layer of the network, which learns with the Adam method. The biases of the units come after all weights. */
export class Layer {
  readonly weights: Float32Array;
  private readonly slopes: Float32Array;
  private readonly means: Float32Array;
  private readonly squares: Float32Array;
  private steps = 0;

  constructor(
    private readonly inputs: number,
    private readonly units: number,
  ) {
    const size = (inputs + 1) * units;
    this.weights = new Float32Array(size).map((_, at) => (at < inputs * units ? (Math.random() * 2 - 1) * Math.sqrt(3 / inputs) : 0));
    [this.slopes, this.means, this.squares] = [new Float32Array(size), new Float32Array(size), new Float32Array(size)];
  }

  run(input: Float32Array): Float32Array {
    const { inputs, units, weights } = this;
    const output = new Float32Array(units);
    for (let unit = 0; unit < units; unit += 1) {
      let sum = weights[inputs * units + unit];
      for (let index = 0, at = unit * inputs; index < inputs; index += 1, at += 1) sum += weights[at] * input[index];
      output[unit] = sum;
    }
    return output;
  }

  /** Adds up the errors of all units for one input, for the next call of `learn`. */
  blame(input: Float32Array, errors: Float32Array) {
    const { inputs, units, slopes } = this;
    for (let unit = 0; unit < units; unit += 1) {
      const error = errors[unit];
      if (!error) continue;
      slopes[inputs * units + unit] += error;
      for (let index = 0, at = unit * inputs; index < inputs; index += 1, at += 1) slopes[at] += error * input[index];
    }
  }

  /** Computes how much each input has contributed to the errors. */
  trace(errors: Float32Array): Float32Array {
    const { inputs, units, weights } = this;
    const before = new Float32Array(inputs);
    for (let unit = 0; unit < units; unit += 1) {
      for (let index = 0, at = unit * inputs; index < inputs; index += 1, at += 1) before[index] += errors[unit] * weights[at];
    }
    return before;
  }

  /** Changes the weights to reduce the errors that were added up for so many inputs. */
  learn(rate: number, count: number) {
    this.steps += 1;
    const { weights, slopes, means, squares } = this;
    const [first, second] = [1 - MOMENTUM ** this.steps, 1 - SCALE ** this.steps];
    for (let at = 0; at < weights.length; at += 1) {
      const slope = slopes[at] / count;
      means[at] += (1 - MOMENTUM) * (slope - means[at]);
      squares[at] += (1 - SCALE) * (slope * slope - squares[at]);
      weights[at] -= (rate * (means[at] / first)) / (Math.sqrt(squares[at] / second) + 1e-7);
      slopes[at] = 0;
    }
  }

  /** Writes the weights as bytes, together with the value of a byte's unit. */
  pack() {
    const step = this.weights.reduce((most, weight) => Math.max(most, Math.abs(weight)), 0) / 127;
    const bytes = Buffer.from(Int8Array.from(this.weights, (weight) => Math.round(weight / step)).buffer).toString('base64');
    return `{ step: ${step}, bytes: '${bytes}' }`;
  }
}
