type Picked<Source, Field extends keyof Source> = { [Name in Field]-?: NonNullable<Source[Name]> | null };

/**
 * Copies only these fields to a new record. Missing and empty values become null, because records
 * store them so. False, 0 and "" count as empty.
 */
export function pickFields<Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  ...fields: readonly Field[]
): Picked<Source, Field> {
  return Object.fromEntries(fields.map((field) => [field, source?.[field] || null])) as Picked<Source, Field>;
}

/** Like `pickFields`, but only missing values become null: false, 0 and "" stay. */
export const pickValues = <Source extends object, Field extends keyof Source>(
  source: Source,
  ...fields: readonly Field[]
): { [Name in Field]-?: Exclude<Source[Name], undefined> | null } => Object.fromEntries(fields.map((field) => [field, source[field] ?? null])) as never;

/** "No" and 0 are answers, an empty text is none. */
export const isAnswered = (value: unknown): boolean => value != null && value !== '';

/** What somebody has answered, with null for every question that is still open. */
export const pickAnswers = <Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  ...fields: readonly Field[]
): Picked<Source, Field> => Object.fromEntries(fields.map((field) => [field, isAnswered(source?.[field]) ? source?.[field] : null])) as Picked<Source, Field>;

/** Copies these fields to a new record without changes. Fields that the source doesn't have are left out. */
export const pickPresent = <Source extends object, Field extends keyof Source>(source: Source, ...fields: readonly Field[]): Partial<Pick<Source, Field>> =>
  Object.fromEntries(fields.filter((field) => field in source).map((field) => [field, source[field]])) as Partial<Pick<Source, Field>>;

export const keysOf = <Record extends object>(record: Record) => Object.keys(record) as (keyof Record)[];
