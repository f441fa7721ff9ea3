import type { YesNo } from '../forms/formChoices';
import type { AttachmentFile } from './files';
import type { Stored, TimeValue } from './values';

/**
 * The questions of all forms stand in three lists: `TRIP`, `TRAVELLER` and `DECLARED`, with one line for each question. The line names the kind of
 * answer. The type of the records, the columns of the tables on the device, what a save stores, and what copies and other forms take over all follow
 * from these lists.
 */

/** The kinds of answers; `storage/columns.ts` says how the device keeps each kind. */
export const text = { kind: 'text' } as const;
export const number = { kind: 'number' } as const;
export const flag = { kind: 'flag' } as const;
export const date = { kind: 'date' } as const;
export const dateText = { kind: 'dateText' } as const;
export const json = { kind: 'json' } as const;

type Json<Value> = typeof json & {
  /** No value ever has this field: it only tells the type check what the answer holds. */
  holds?: Value;
};

/** Any structure: `jsonOf<PortObj>()`. */
export const jsonOf = <Value>(): Json<Value> => json;

/** A file that the traveller attaches. Each save uploads the file first. */
export const file = { ...jsonOf<AttachmentFile>(), isFile: true } as const;

/** A question that is answered with "yes" or "no". */
export const yesNo = { ...jsonOf<YesNo>(), isYesNo: true } as const;

interface Plain {
  text: string;
  number: number;
  flag: boolean;
  date: TimeValue;
  dateText: TimeValue;
}

type ValueOf<Field> = Field extends { kind: keyof Plain } ? Plain[Field['kind']] : Field extends Json<infer Value> ? Value : never;

/** The type of the record that a list of questions describes. */
export type RecordOf<List> = Stored<{ [Name in keyof List]: ValueOf<List[Name]> }>;
