/** Null for the empty text and for nothing; every other value stays, 0 and false too. */
export const toNull = <Value>(value: Value): Exclude<Value, undefined> | null =>
  value === undefined || value === '' ? null : (value as Exclude<Value, undefined>);

type Picked<Source, Field extends keyof Source> = { [Name in Field]-?: NonNullable<Source[Name]> | null };

/**
 * A new record of these fields alone. Records hold null for whatever is
 * missing or empty, and false, 0 and "" count as empty.
 */
export function pickFields<Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  ...fields: readonly Field[]
): Picked<Source, Field> {
  return Object.fromEntries(fields.map((field) => [field, source?.[field] || null])) as Picked<Source, Field>;
}

/** A new record of those of the fields that the source has, as they are. */
export const pickPresent = <Source extends object, Field extends keyof Source>(source: Source, ...fields: readonly Field[]): Partial<Pick<Source, Field>> =>
  Object.fromEntries(fields.filter((field) => field in source).map((field) => [field, source[field]])) as Partial<Pick<Source, Field>>;
