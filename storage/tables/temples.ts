/*
 * Declares the local table of sights and the worker that syncs it. Numbers nested in a record,
 * such as `geo_point.latitude` and `status.key`, get columns of their own. `updated_at` is
 * required, but `now` stands in when a record has none.
 */
import type { Temple } from '@/shared/domain/records/places';
import { date, json, now, number, required, text } from '../columns';
import { defineTable, type RowOf } from '../defineTable';

/** The sights on the tourism pages. */
export const temples = defineTable<Temple>()(
  'temple',
  {
    key: required(text),
    created_at: required(date),
    updated_at: { ...required(date), missing: now },
    created_by: json,
    auther: json,
    date: text,
    description: text,
    latitude: { ...number, from: 'geo_point.latitude' },
    longitude: { ...number, from: 'geo_point.longitude' },
    keywords: json,
    open_hour: text,
    photo: json,
    province: json,
    reign: text,
    religion: text,
    short_description: text,
    short_title: text,
    status: json,
    style: text,
    thumbnail: json,
    title: text,
    tour: text,
    updated_by: json,
    urlMap: text,
    status_key: { ...number, from: 'status.key' },
  },
  { sync: { worker: 'FETCH_TEMPLE', kept: 'always', source: ({ templeRef }) => templeRef() } },
);

/**
 * Derived from the table, so a changed column changes this type too.
 */
export type TempleRow = RowOf<typeof temples>;
