/*
 * Each kept picture is read once, and the judgement must match the verdict recorded for it.
 */
import { expect, it } from 'vitest';
import { KEPT_PICTURES, readPicture } from '@/e2e/passports/choice';
import { judge } from '@/e2e/passports/judge';

it.each(KEPT_PICTURES)('a picture of $number, $condition: $verdict', ({ number, document, verdict }) => {
  expect(judge(document, [readPicture(number)], 40)).toMatchObject({ verdict });
});
