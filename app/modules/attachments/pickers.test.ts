/*
 * Feeds onAttachFile from a mocked document picker, then checks both the files it returns and the
 * alerts it leaves behind. One case sorts a mixed choice into taken and refused files, the other
 * lets the picker fail.
 */
import { expect, test, vi } from 'vitest';
import { pickDocuments } from '@/platform/documents';
import { answerAlert, currentAlert } from '@/shared/ui/popups/alerts';
import { onAttachFile } from './pickers';

vi.mock('@/platform/documents', () => ({ pickDocuments: vi.fn() }));

/** Collects the messages that the person sees, in their order. */
function hear(): (string | undefined)[] {
  const heard = [];
  // Answering an alert has to make way for the next one: the loop ends only when no alert is
  // current.
  for (let alert = currentAlert(); alert; alert = currentAlert()) {
    heard.push(alert.message);
    answerAlert(alert);
  }
  return heard;
}

/**
 * 10 × 1024 × 1024 bytes. A file of exactly this size is still taken, one byte more is refused.
 */
const LIMIT = 10_485_760;

test('documents that can’t be attached are named, and keep no others out', async () => {
  const chosen = (name: string, size: number, type = 'application/pdf') => ({ address: `file:///${name}`, name, size, type });
  // photo.jpg is empty and also of the wrong type, yet it is named once, under its type.
  // unknown.PDF comes without a type and is still taken.
  vi.mocked(pickDocuments).mockResolvedValue([
    chosen('large.pdf', LIMIT + 1),
    chosen('fits.pdf', LIMIT),
    chosen('empty.pdf', 0),
    chosen('unknown.PDF', 1, ''),
    chosen('photo.jpg', 0, 'image/jpeg'),
    chosen('larger.pdf', 2 * LIMIT),
  ]);
  expect((await onAttachFile(true)).map(({ name }) => name)).toEqual(['fits.pdf', 'unknown.PDF']);
  expect(hear()).toEqual([
    expect.stringMatching(/^Only PDF.*\nphoto.jpg$/),
    expect.stringMatching(/^This document is empty.*\nempty.pdf$/),
    expect.stringMatching(/10MB.*\nlarge.pdf\nlarger.pdf$/),
  ]);
});

test('where the system hands over nothing of a choice, the person learns how to find what keeps the others out', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.mocked(pickDocuments).mockRejectedValue(new Error('Lies in the cloud'));
  expect(await onAttachFile(true)).toEqual([]);
  expect(hear()).toEqual([expect.stringContaining('choose them one at a time')]);
});
