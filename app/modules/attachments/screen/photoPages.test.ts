/*
 * Runs the paging against a made-up library of 50 photos that gains one while a page is still
 * waiting, and checks the reads and the final list.
 */
import { expect, test } from 'vitest';
import type { LibraryPhoto } from '@/platform/photoLibrary.types';
import { createPhotoPages, type Photos } from './photoPages';

test('photos come page by page, none of them twice, also when a new one arrives meanwhile', async () => {
  let ids = Array.from({ length: 50 }, (_, index) => index + 1);
  const counts: number[] = [];
  let shown: Photos = { hasNextPage: false };
  const pages = createPhotoPages(
    async ({ count, after }) => {
      counts.push(count);
      const start = after ? ids.indexOf(Number(after)) + 1 : 0;
      const page = ids.slice(start, start + count);
      return {
        photos: page.map((id) => ({ id: `${id}`, address: '', name: '', width: 0, height: 0 }) satisfies LibraryPhoto),
        endCursor: `${page.at(-1)}`,
        hasNextPage: start + count < ids.length,
      };
    },
    20,
    (photos) => {
      shown = photos;
    },
  );
  await pages.reload();
  const more = pages.more();
  // The waiting read hasn't started yet and continues after photo 20, so it still gets 21 to 40
  // although each has moved by one.
  ids = [0, ...ids];
  await Promise.all([more, pages.reload(), pages.more(), pages.more()]);
  await pages.more();
  // Two pages of 20, then a reload of the 40 shown, giving 0 to 39, then a last page with 40 to
  // 50. The remaining calls find no next page and read nothing.
  expect(counts).toEqual([20, 20, 40, 20]);
  expect(shown.photos?.map(({ key }) => Number(key))).toEqual(ids);
});
