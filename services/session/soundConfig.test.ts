/*
 * Checks that wrongly typed settings are dropped one by one, and that the table in OPERATING.md
 * agrees with `AppConfig`, both read as text because an interface is gone at run time.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { soundConfig } from './soundConfig';

it('leaves out what is of the wrong kind', () => {
  const written = {
    is_counter: true,
    airport_ip: '1.2.3.4',
    extra_logos: [7],
    visa_multi_entries: ['VISA_T'],
    payment_link: 5,
    website_link: 'https://portal.example',
  };
  expect(soundConfig(written as object)).toEqual({ is_counter: true, visa_multi_entries: ['VISA_T'], website_link: 'https://portal.example' });
  expect(soundConfig(null)).toBeNull();
  expect(soundConfig('off' as never)).toBeNull();
});

it('has a row in OPERATING.md for each setting, with the kind of its value', () => {
  const kinds = { boolean: 'yes or no', number: 'number', string: 'text', 'string[]': 'list' };
  const [, fields = ''] = /interface AppConfig \{(.*?)\n\}/s.exec(readFileSync('services/session/types.ts', 'utf8')) ?? [];
  // `is_counter?: boolean;` becomes `is_counter: yes or no`. A type without an entry in `kinds`
  // ends in `undefined`, so it needs a word there first.
  const settings = [...fields.matchAll(/(\w+)\?: (.+);/g)].map(([, name, type]) => `${name}: ${kinds[type as keyof typeof kinds]}`);
  const [, table = ''] = /\n\| Setting \|.*\n.*\n([^]*?)\n\n/.exec(readFileSync('OPERATING.md', 'utf8')) ?? [];
  const rows = [...table.matchAll(/^\| `(\w+)` \| (.+?) \|/gm)].map(([, name, kind]) => `${name}: ${kind}`);
  // Order counts: the rows must follow the fields of the interface.
  expect(rows).toEqual(settings);
});
