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

/** The same, but only what is missing is null. */
export const pickValues = <Source extends object, Field extends keyof Source>(
  source: Source,
  ...fields: readonly Field[]
): { [Name in Field]-?: Exclude<Source[Name], undefined> | null } => Object.fromEntries(fields.map((field) => [field, source[field] ?? null])) as never;

/** A new record of those of the fields that the source has, as they are. */
export const pickPresent = <Source extends object, Field extends keyof Source>(source: Source, ...fields: readonly Field[]): Partial<Pick<Source, Field>> =>
  Object.fromEntries(fields.filter((field) => field in source).map((field) => [field, source[field]])) as Partial<Pick<Source, Field>>;

export const keysOf = <Record extends object>(record: Record) => Object.keys(record) as (keyof Record)[];
