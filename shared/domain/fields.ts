/** Any record that may hold the fields, with whatever else its source gave it. */
export type Source = object | null | undefined;

/**
 * A new record of just these fields, in this order. A missing value, and an
 * empty, zero or false one, becomes null, as readers of stored records expect.
 */
export function keepFields<Shape extends object>(source: Source, fields: readonly (keyof Shape)[]): Shape {
  const values = (source ?? {}) as Shape;
  return Object.fromEntries(fields.map((field) => [field, values[field] || null])) as Shape;
}
