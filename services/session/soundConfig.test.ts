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
