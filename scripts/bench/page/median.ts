/**
 * Sorts a copy and takes the middle value, the upper one of an even count; an empty list gives
 * NaN.
 */
export const median = (values: readonly number[]): number => values.toSorted((first, second) => first - second)[values.length >> 1] ?? Number.NaN;
