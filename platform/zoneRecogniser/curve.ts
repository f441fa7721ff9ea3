/** The parabola a + bx + cx² that fits the values at 0, 1, 2, … best. */
export function fitCurve(values: ArrayLike<number>): (x: number) => number {
  const middle = (values.length - 1) / 2;
  // Counted from the middle, the sums of odd powers are 0, so b can be computed apart from a and c.
  let [ones, squares, fourths, sum, sumX, sumSquares] = [0, 0, 0, 0, 0, 0];
  for (let index = 0; index < values.length; index += 1) {
    const x = index - middle;
    ones += 1;
    squares += x ** 2;
    fourths += x ** 4;
    sum += values[index];
    sumX += values[index] * x;
    sumSquares += values[index] * x ** 2;
  }
  const c = (ones * sumSquares - squares * sum) / (ones * fourths - squares ** 2);
  const a = (sum - c * squares) / ones;
  return (x) => a + (sumX / squares) * (x - middle) + c * (x - middle) ** 2;
}
