/*
 * Translates records both ways between plain JavaScript values and the protocol's typed values, in
 * which each value is an object keyed by its type. In both directions the function for a record
 * and the function for a single value call each other, so nested maps and arrays are converted at
 * every depth. The way back isn't always exact: a bigint returns as a number, and a reference as a
 * string.
 */
import { GeoPoint } from './geoPoint';
import { timeOf } from './time';
import type { PlainRecord, WireFields, WireValue } from './types';

function toValue(value: unknown): WireValue | undefined {
  switch (typeof value) {
    case 'string':
      return { stringValue: value };
    case 'boolean':
      return { booleanValue: value };
    case 'bigint':
      return { integerValue: String(value) };
    case 'number':
      // Minus zero is a safe integer too, but String(-0) is "0" and would lose the sign. So 3
      // becomes integerValue "3", 2.5 stays a double, and -0, NaN and the infinities become
      // doubles written as text, since JSON has no numbers for them.
      if (Number.isSafeInteger(value) && !Object.is(value, -0)) return { integerValue: String(value) };
      return { doubleValue: Number.isFinite(value) && value !== 0 ? value : Object.is(value, -0) ? '-0' : String(value) };
    case 'object':
      if (value === null) return { nullValue: null };
      // The class checks must come before the general case, which would store these objects as
      // maps of their own properties.
      if (value instanceof Date) return { timestampValue: timeOf(value) };
      if (value instanceof GeoPoint) return { geoPointValue: { latitude: value.latitude, longitude: value.longitude } };
      if (value instanceof Uint8Array) return { bytesValue: Buffer.from(value).toString('base64') };
      // An undefined item becomes null instead of being dropped, so the items after it keep their
      // positions.
      if (Array.isArray(value)) return { arrayValue: { values: value.map((item) => toValue(item) ?? { nullValue: null }) } };
      return { mapValue: { fields: toFields(value as PlainRecord) } };
    default:
      return undefined;
  }
}

/** A plain record in the form of the protocol. Fields that are undefined are left out. */
export function toFields(record: PlainRecord): WireFields {
  const entries = Object.entries(record).map(([name, value]) => [name, toValue(value)] as const);
  return Object.fromEntries(entries.filter((entry): entry is readonly [string, WireValue] => entry[1] !== undefined));
}

function toPlainValue(value: WireValue): unknown {
  if ('stringValue' in value) return value.stringValue;
  if ('integerValue' in value) return Number(value.integerValue);
  if ('doubleValue' in value) return Number(value.doubleValue);
  if ('booleanValue' in value) return value.booleanValue;
  if ('timestampValue' in value) return new Date(value.timestampValue);
  if ('mapValue' in value) return toPlain(value.mapValue.fields ?? {});
  if ('arrayValue' in value) return (value.arrayValue.values ?? []).map(toPlainValue);
  if ('geoPointValue' in value) return new GeoPoint(value.geoPointValue.latitude ?? 0, value.geoPointValue.longitude ?? 0);
  // Only the path within the database is kept: "projects/p/databases/(default)/documents/things/c"
  // gives "things/c".
  if ('referenceValue' in value) return value.referenceValue.replace(/^projects\/[^/]+\/databases\/[^/]+\/documents\//, '');
  if ('bytesValue' in value) return new Uint8Array(Buffer.from(value.bytesValue, 'base64'));
  return null;
}

export function toPlain(fields: WireFields): PlainRecord {
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, toPlainValue(value)]));
}
