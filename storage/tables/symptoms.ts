/*
 * Declares the local table of symptoms and names the worker that syncs it from the server.
 * `status` is kept whole as JSON, while `status_key` takes the number at `status.key` into a
 * column of its own.
 */
import type { Status } from '@/shared/domain/statuses/statuses';
import { date, flag, json, number, required, text } from '../columns';
import { defineTable } from '../defineTable';

export const symptoms = defineTable<{ status: Status }>()(
  'symptoms',
  {
    key: required(text),
    text: text,
    textKey: text,
    order: number,
    created_at: required(date),
    created_by: json,
    updated_at: required(date),
    updated_by: json,
    pageKey: number,
    createdDateKey: number,
    status: json,
    isDelete: flag,
    keywords: text,
    status_key: { ...number, from: 'status.key' },
  },
  { sync: { worker: 'FETCH_SYMPTOMS', source: ({ healthSymptomsRef }) => healthSymptomsRef() } },
);
