import { DocumentError } from './errors';
import type { WireFields, WireValue } from './types';

/** The names that lead to a field, from the document inwards. */
export type FieldPath = readonly string[];

const part = /`((?:[^`\\]|\\.)*)`|([^.`]+)/y;

/** Reads "a.b" and names in backquotes such as "a.`b.c`". */
export function parseFieldPath(text: string): FieldPath {
  const names: string[] = [];
  for (let at = 0; at <= text.length; at = part.lastIndex + 1) {
    part.lastIndex = at;
    const found = part.exec(text);
    if (!found || (part.lastIndex < text.length && text[part.lastIndex] !== '.')) {
      throw new DocumentError('INVALID_ARGUMENT', `"${text}" is no field path.`);
    }
    names.push(found[2] ?? found[1]!.replace(/\\(.)/g, '$1'));
  }
  return names;
}

/** The text of a path. Two spellings of the same path get the same text. */
export const writeFieldPath = (path: FieldPath): string =>
  path.map((name) => (/^[a-z_]\w*$/i.test(name) ? name : `\`${name.replace(/[\\`]/g, '\\$&')}\``)).join('.');

export function fieldAt(fields: WireFields | undefined, path: FieldPath): WireValue | undefined {
  let at = fields;
  let value: WireValue | undefined;
  for (const name of path) {
    value = at?.[name];
    // Every JavaScript object inherits functions such as `toString`, which are no fields.
    if (typeof value !== 'object') return undefined;
    at = 'mapValue' in value ? value.mapValue.fields : undefined;
  }
  return value;
}

/** A field's text; undefined when the field holds no text. */
export function fieldText(fields: WireFields | undefined, name: string): string | undefined {
  const value = fields?.[name];
  return value && 'stringValue' in value ? value.stringValue : undefined;
}

/** The fields with one value set, or removed when the value is undefined. Maps that are missing on the way to the value are created. */
export function withField(fields: WireFields, path: FieldPath, value: WireValue | undefined): WireFields {
  const [name, ...rest] = path as [string, ...string[]];
  if (rest.length === 0) {
    if (value) return { ...fields, [name]: value };
    const { [name]: _removed, ...others } = fields;
    return others;
  }
  const inner = fields[name];
  const map = inner && 'mapValue' in inner ? (inner.mapValue.fields ?? {}) : undefined;
  if (!map && !value) return fields;
  return { ...fields, [name]: { mapValue: { fields: withField(map ?? {}, rest, value) } } };
}
