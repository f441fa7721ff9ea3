/*
 * Gives wire values one sort order and a matching test for equality. `compareValues` settles two
 * texts or two times at once, otherwise compares the ranks of the types and then the contents,
 * calling itself for the items of lists and maps. A negative result puts the left value first, and
 * 0 means that neither comes first. `equalValues` answers the simple cases directly and leaves the
 * rest to that order.
 */
import type { WireFields, WireValue } from './types';

/** Types of values in the order in which a mixed field sorts. Whole numbers and fractions are one type. */
const typeOrder: Record<string, number> = {
  nullValue: 0,
  booleanValue: 1,
  integerValue: 2,
  doubleValue: 2,
  timestampValue: 3,
  stringValue: 4,
  bytesValue: 5,
  referenceValue: 6,
  geoPointValue: 7,
  arrayValue: 8,
  mapValue: 9,
};

export function typeOf(value: WireValue): number {
  // Returns at the first key, since a value has just one; only an empty object gets past the loop.
  for (const name in value) return typeOrder[name]!;
  throw new TypeError('A value without a type.');
}

const compare = <T extends string | number | boolean>(left: T, right: T): number => (left < right ? -1 : left > right ? 1 : 0);

/** Orders texts by their UTF-8 bytes, which differs from JavaScript's order only where a surrogate pair meets a high character. */
function compareTexts(left: string, right: string): number {
  const length = Math.min(left.length, right.length);
  for (let at = 0; at < length; at += 1) {
    const a = left.charCodeAt(at);
    const b = right.charCodeAt(at);
    if (a === b) continue;
    // The mask is true for 0xD800 to 0xDFFF, the halves of surrogate pairs. A pair takes four
    // bytes in UTF-8 and sorts after any single unit: U+1F600 starts with 0xD83D, yet belongs
    // after U+FF5E.
    const aPair = (a & 0xf800) === 0xd800;
    return aPair === ((b & 0xf800) === 0xd800) ? a - b : aPair ? 1 : -1;
  }
  return left.length - right.length;
}

export const numberOf = (value: WireValue): number => Number('integerValue' in value ? value.integerValue : 'doubleValue' in value ? value.doubleValue : NaN);

/** Not-a-number comes before all numbers and equals itself. */
function compareNumbers(left: number, right: number): number {
  // `<` and `>` are both false for NaN, so `compare` would call it equal to every number and
  // sorting would become inconsistent.
  if (Number.isNaN(left)) return Number.isNaN(right) ? 0 : -1;
  return Number.isNaN(right) ? 1 : compare(left, right);
}

/**
 * Compares part by part, because "-" sorts before "/": as whole texts "a-b/c" would come before
 * "a/b", but here "a" comes before "a-b".
 */
export function comparePaths(left: string, right: string): number {
  const a = left.split('/');
  const b = right.split('/');
  for (let at = 0; at < a.length && at < b.length; at += 1) {
    const order = compareTexts(a[at]!, b[at]!);
    if (order) return order;
  }
  return a.length - b.length;
}

function compareLists(left: WireValue[], right: WireValue[]): number {
  for (let at = 0; at < left.length && at < right.length; at += 1) {
    const order = compareValues(left[at]!, right[at]!);
    if (order) return order;
  }
  return left.length - right.length;
}

function compareMaps(left: WireFields, right: WireFields): number {
  // Sorted names make the result independent of the order in which fields were written. The name
  // decides before the value, so {a: 2} comes before {b: 1}.
  const a = Object.keys(left).sort(compareTexts);
  const b = Object.keys(right).sort(compareTexts);
  for (let at = 0; at < a.length && at < b.length; at += 1) {
    const order = compareTexts(a[at]!, b[at]!) || compareValues(left[a[at]!]!, right[b[at]!]!);
    if (order) return order;
  }
  return a.length - b.length;
}

export function compareValues(left: WireValue, right: WireValue): number {
  if ('stringValue' in left && 'stringValue' in right) return compareTexts(left.stringValue, right.stringValue);
  // Text order is time order only while both times have the same fixed-width form: "00Z" would
  // sort after "00.5Z".
  if ('timestampValue' in left && 'timestampValue' in right) return compare(left.timestampValue, right.timestampValue);
  const types = typeOf(left) - typeOf(right);
  if (types) return types;
  // The ranks are equal here, so a number on the left means a number on the right.
  if ('integerValue' in left || 'doubleValue' in left) return compareNumbers(numberOf(left), numberOf(right));
  if ('booleanValue' in left && 'booleanValue' in right) return compare(left.booleanValue, right.booleanValue);
  if ('mapValue' in left && 'mapValue' in right) return compareMaps(left.mapValue.fields ?? {}, right.mapValue.fields ?? {});
  if ('arrayValue' in left && 'arrayValue' in right) return compareLists(left.arrayValue.values ?? [], right.arrayValue.values ?? []);
  if ('referenceValue' in left && 'referenceValue' in right) return comparePaths(left.referenceValue, right.referenceValue);
  // Base64 text doesn't sort like its bytes: 0xF8 is "+A==" and 0x00 is "AA==", but "+" sorts
  // before "A".
  if ('bytesValue' in left && 'bytesValue' in right) return Buffer.compare(Buffer.from(left.bytesValue, 'base64'), Buffer.from(right.bytesValue, 'base64'));
  if ('geoPointValue' in left && 'geoPointValue' in right) {
    const [a, b] = [left.geoPointValue, right.geoPointValue];
    return compare(a.latitude ?? 0, b.latitude ?? 0) || compare(a.longitude ?? 0, b.longitude ?? 0);
  }
  return 0;
}

export function equalValues(left: WireValue, right: WireValue): boolean {
  if ('stringValue' in right) return 'stringValue' in left && left.stringValue === right.stringValue;
  if ('booleanValue' in right) return 'booleanValue' in left && left.booleanValue === right.booleanValue;
  // Comparing the digits stays exact beyond 2^53, where `Number` rounds. A whole number and a
  // fraction type, such as 1 and 1.0, still match through `compareValues`.
  if ('integerValue' in right && 'integerValue' in left) return left.integerValue === right.integerValue;
  return compareValues(left, right) === 0;
}
