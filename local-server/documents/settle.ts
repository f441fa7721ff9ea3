import { DocumentError } from './errors';
import { readTime } from './time';
import type { WireFields, WireValue } from './types';
import { numberOf } from './values';

const isNumber = (value: WireValue): boolean => 'integerValue' in value || 'doubleValue' in value;

/** Adds as the protocol does: whole numbers stay whole, and an existing value that is no number counts as 0. */
export function add(existing: WireValue | undefined, amount: WireValue): WireValue {
  if (!isNumber(amount)) throw new DocumentError('INVALID_ARGUMENT', 'Only a number can be added.');
  if (!existing || !isNumber(existing)) return amount;
  if ('integerValue' in existing && 'integerValue' in amount) return { integerValue: String(BigInt(existing.integerValue) + BigInt(amount.integerValue)) };
  return { doubleValue: numberOf(existing) + numberOf(amount) };
}

/**
 * Some clients write an instruction as if it were a value: {"_methodName": "serverTimestamp"} or
 * {"_methodName": "increment", "value": 1}. This gives the value that the client means.
 */
function outcome(fields: WireFields, before: WireValue | undefined, now: string): WireValue | undefined {
  const method = fields._methodName;
  if (!method || !('stringValue' in method)) return undefined;
  if (method.stringValue === 'serverTimestamp') return { timestampValue: now };
  if (method.stringValue === 'increment' && fields.value) return add(before, fields.value);
  return undefined;
}

/** For each type, the stored form of a value that a client has sent; undefined when the value doesn't fit the type. */
const simpleForms = new Map<string, (raw: unknown) => WireValue | undefined>(
  Object.entries({
    nullValue: () => ({ nullValue: null }),
    booleanValue: (raw: unknown) => (typeof raw === 'boolean' ? { booleanValue: raw } : undefined),
    integerValue: (raw: unknown) => (/^-?\d{1,19}$/.test(String(raw)) ? { integerValue: String(raw) } : undefined),
    doubleValue: (raw: unknown) =>
      typeof raw === 'number' || ['NaN', 'Infinity', '-Infinity', '-0'].includes(String(raw)) ? { doubleValue: raw as number | string } : undefined,
    timestampValue: (raw: unknown) => {
      const time = readTime(String(raw));
      return time ? { timestampValue: time } : undefined;
    },
    stringValue: (raw: unknown) => (typeof raw === 'string' ? { stringValue: raw } : undefined),
    bytesValue: (raw: unknown) => (typeof raw === 'string' ? { bytesValue: raw } : undefined),
    referenceValue: (raw: unknown) => (typeof raw === 'string' ? { referenceValue: raw } : undefined),
    geoPointValue: (raw: unknown) => {
      const { latitude = 0, longitude = 0 } = (raw ?? {}) as { latitude?: unknown; longitude?: unknown };
      return typeof latitude === 'number' && typeof longitude === 'number' ? { geoPointValue: { latitude, longitude } } : undefined;
    },
  }),
);

const mapOf = (value: WireValue | undefined): WireFields | undefined => (value && 'mapValue' in value ? value.mapValue.fields : undefined);

/** Checks a new value, and brings the value into its stored form. `before` is the former value at the same place. */
export function settleValue(value: WireValue, before: WireValue | undefined, now: string): WireValue {
  if (value === before) return value;
  const [type, raw] = Object.entries(value ?? {})[0] ?? [];
  if (type === 'arrayValue')
    return {
      arrayValue: { values: ((raw as { values?: WireValue[] } | null)?.values ?? []).map((item) => settleValue(item, undefined, now)) },
    };
  if (type === 'mapValue') {
    const fields = (raw as { fields?: WireFields } | null)?.fields ?? {};
    return outcome(fields, before, now) ?? { mapValue: { fields: settleFields(fields, mapOf(before), now) } };
  }
  const settled = type ? simpleForms.get(type)?.(raw) : undefined;
  if (!settled) throw new DocumentError('INVALID_ARGUMENT', `A value of type "${type}" can't be read.`);
  return settled;
}

export function settleFields(fields: WireFields, before: WireFields | undefined, now: string): WireFields {
  return Object.fromEntries(
    Object.entries(fields).map(([name, value]) => {
      if (/^__.*__$/.test(name)) throw new DocumentError('INVALID_ARGUMENT', `The field name "${name}" is reserved.`);
      return [name, settleValue(value, before?.[name], now)];
    }),
  );
}
