type Picked<Source, Field extends keyof Source> = { [Name in Field]-?: NonNullable<Source[Name]> | null };

/** Functions that copy fields to a new record. They differ in what they count as empty. */

/** Missing values, false, 0 and "" become null: many stored records hold them so. */
export function pickTruthy<Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  ...fields: readonly Field[]
): Picked<Source, Field> {
  return Object.fromEntries(fields.map((field) => [field, source?.[field] || null])) as Picked<Source, Field>;
}

/** Only missing values become null: false, 0 and "" stay. */
export const pickOrNull = <Source extends object, Field extends keyof Source>(
  source: Source,
  ...fields: readonly Field[]
): { [Name in Field]-?: Exclude<Source[Name], undefined> | null } => Object.fromEntries(fields.map((field) => [field, source[field] ?? null])) as never;

/** "No" and 0 are answers, an empty text is none. */
export const isAnswered = (value: unknown): boolean => value != null && value !== '';

/** Missing values and "" become null: false and 0 stay. */
export const pickAnswers = <Source extends object, Field extends keyof Source>(
  source: Source | null | undefined,
  ...fields: readonly Field[]
): Picked<Source, Field> => Object.fromEntries(fields.map((field) => [field, isAnswered(source?.[field]) ? source?.[field] : null])) as Picked<Source, Field>;

/** Nothing becomes null: fields that the source doesn't have are left out, and all others stay as they are. */
export const pickPresent = <Source extends object, Field extends keyof Source>(source: Source, ...fields: readonly Field[]): Partial<Pick<Source, Field>> =>
  Object.fromEntries(fields.filter((field) => field in source).map((field) => [field, source[field]])) as Partial<Pick<Source, Field>>;

/** All fields that have a value. False, 0 and "" are values. */
export const withoutNulls = <Values extends object>(values: Values, except: readonly string[] = []) =>
  Object.fromEntries(Object.entries(values).filter(([field, value]) => value != null && !except.includes(field))) as {
    [Field in keyof Values]?: NonNullable<Values[Field]>;
  };

export const keysOf = <Record extends object>(record: Record) => Object.keys(record) as (keyof Record)[];
