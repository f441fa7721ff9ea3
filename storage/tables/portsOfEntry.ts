import type { Status } from '@/shared/domain/statuses/statuses';
import { date, json, now, number, required, text } from '../columns';
import { defineTable } from '../defineTable';
import { languageNames } from './languageNames';

/** The places where people enter the country. Forms ask the server for them; these rows have their names for records that name a port. */
export const portsOfEntry = defineTable<{ status: Status }>()('port_of_entrys', {
  key: required(text),
  updated_at: { ...required(date), missing: now },
  code: text,
  name: text,
  ...languageNames,
  status: json,
  status_key: { ...number, from: 'status.key' },
});
