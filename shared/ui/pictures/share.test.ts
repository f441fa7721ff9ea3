/*
 * Checks how a path becomes an address for the share sheet, and that a failed share ends in a
 * message. The platform's sharing is replaced by a mock, while the alerts are the real ones, so
 * the last test can read what the person would see.
 */
import { beforeEach, expect, test, vi } from 'vitest';

/**
 * Vitest moves `vi.mock` to the top of the file, so the function that its factory uses must be
 * created there too.
 */
const shareFiles = vi.hoisted(() => vi.fn());
vi.mock('@/platform/share', () => ({ shareFiles, shareText: vi.fn() }));
const { currentAlert } = await import('../popups/alerts');
const { shareToFiles } = await import('./share');

beforeEach(() => {
  // Also removes the rejection that a test has set, so that it can't reach another test.
  shareFiles.mockReset();
});

test.each([
  ['/data/x.pdf', 'file:///data/x.pdf'],
  ['FILE:///data/x.png', 'FILE:///data/x.png'],
  ['https://store.example/x.mp4', 'https://store.example/x.mp4'],
])('shares %s as %s', async (path, address) => {
  await shareToFiles(path, 'Ticket');
  // No type was passed, so the default for PDF applies, even to the picture and the video.
  expect(shareFiles).toHaveBeenCalledWith({ addresses: [address], title: 'Ticket', message: undefined, type: 'application/pdf' });
});

test('says when a file could not be shared', async () => {
  shareFiles.mockRejectedValue(new Error('no such file'));
  // This must resolve although the share fails; a rejection here would fail the test.
  await shareToFiles('/data/x.pdf', 'Ticket');
  expect(currentAlert()?.title).toBe('Something went wrong, please try again');
});
