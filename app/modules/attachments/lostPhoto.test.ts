/*
 * Checks, with a mocked lost picture, that the note a picker leaves yields the photo once and only
 * to its own form.
 */
import { expect, test, vi } from 'vitest';
import { takeLostPhoto } from './lostPhoto';
import { answerPicked } from './picked';

vi.mock('@/platform/pictures', () => ({
  findLostPicture: async () => ({ address: 'file:///cache/photo.jpg', name: 'photo.jpg', type: 'image/jpeg', size: 9, width: 3, height: 4 }),
}));

test('a photo comes back once into its own form when the application ended before it was there', async () => {
  const place = { form: 'profile/new', field: 'passport' };
  // This picker never settles, as when the app ends with the camera open, so its note stays.
  // Awaiting it would hang the test.
  void answerPicked(() => new Promise(() => {}), vi.fn(), place);
  expect(await takeLostPhoto('another form')).toBeUndefined();
  expect(await takeLostPhoto(place.form)).toMatchObject({ field: 'passport', photo: { downloadUrl: 'file:///cache/photo.jpg', type: 'image' } });
  expect(await takeLostPhoto(place.form)).toBeUndefined();

  // A picker that ends, even without a file, removes its note.
  await answerPicked(async () => [], vi.fn(), place);
  expect(await takeLostPhoto(place.form)).toBeUndefined();
});
