/*
 * Checks how the address of a thumbnail is made from that of a picture, and in which order the
 * store is asked when an address has to be looked up.
 */
import { expect, test, vi } from 'vitest';
import { settings } from '@/platform/settings';
import { fileNameAddSize, TransformImage, TransformImageSameTokenNo } from './thumbnails';

const store = 'https://store.example/v0/b/bucket/o/';
/**
 * The path within the store is one encoded segment, so its slashes are written as `%2F`.
 */
const photo = `${store}user%2Fu1%2Fphoto.jpg?alt=media&token=t`;

// The size goes before the last dot, so `b.c.png` becomes `b.c_200x200.png`, or to the end if
// there is no dot. Without a size, the name stays as it is.
test.each([
  ['docs/scan', '400', ['docs', 'scan_400x400']],
  ['a/b.c.png', 200, ['a', 'b.c_200x200.png']],
  ['photo.jpg', undefined, ['', 'photo.jpg']],
])('marks the file name of %s with size %s', (path, size, expected) => {
  expect(fileNameAddSize(path, size)).toEqual(expected);
});

// Only addresses of the file store get a `thumbs` folder, placed directly before the file name,
// and they keep their query with the token. Addresses that begin with the store's path or
// `/seed-files/` are completed with the app's origin. Foreign addresses, device files, data
// addresses and a path with a broken percent sign stay unchanged.
test.each([
  [photo, '200', `${store}user%2Fu1%2Fthumbs%2Fphoto_200x200.jpg?alt=media&token=t`],
  [`${store}user%2Fu1?token=t`, '200', `${store}user%2Fthumbs%2Fu1_200x200?token=t`],
  [photo, undefined, photo],
  ['/v0/b/bucket/o/scan.png', '200', `${settings.origin}/v0/b/bucket/o/thumbs%2Fscan_200x200.png`],
  ['/seed-files/station.svg', '200', `${settings.origin}/seed-files/station.svg`],
  ['https://elsewhere.example/a/logo.png', '200', 'https://elsewhere.example/a/logo.png'],
  ['/data/user/0/photo.jpg', '200', '/data/user/0/photo.jpg'],
  ['data:image/png;base64,AAAA', '200', 'data:image/png;base64,AAAA'],
  [`${store}100%.png?token=t`, '200', `${store}100%.png?token=t`],
])('shows %s in size %s first', (uri, size, expected) => {
  expect(TransformImageSameTokenNo({ uri }, size)).toEqual({ uri: expected });
});

test('asks the store for the thumbnail, then for the whole picture', async () => {
  // A store without any thumbnails: it refuses those paths and answers the others with a
  // recognisable new address.
  const asked = vi.fn((path: string) => (path.includes('thumbs') ? Promise.reject(new Error('none')) : Promise.resolve(`new:${path}`)));
  expect(await TransformImage(photo, '200', asked)).toBe(photo);
  expect(await TransformImage('user/u1/photo.jpg', '200', asked)).toBe('new:user/u1/photo.jpg');
  // The whole address caused one question, because it can be used itself when the thumbnail is
  // missing. The bare path caused two: first for the thumbnail, then for the picture.
  expect(asked.mock.calls.flat()).toEqual(['user/u1/thumbs/photo_200x200.jpg', 'user/u1/thumbs/photo_200x200.jpg', 'user/u1/photo.jpg']);
  await expect(TransformImage('', '200', asked)).rejects.toThrow();
});
