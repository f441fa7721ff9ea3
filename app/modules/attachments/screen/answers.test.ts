/*
 * Checks which callback of the route receives which files, and that the picker closes after an
 * answer. pickWith builds an answers object from the named callbacks, runs one action on it and
 * returns the calls in order as text. The actions work on the real selection store, which is reset
 * before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { AttachmentRouteParams } from '@/shared/routeParameters/pickers';
import { useSelectedImages } from '../selection';
import { type Answers, createAnswers } from './answers';

const file = (key: string): AttachmentFile => ({ key, downloadUrl: `file:///${key}` });
const keysOf = (files: AttachmentFile | readonly AttachmentFile[]) =>
  [files]
    .flat()
    .map(({ key }) => key)
    .join();

/** Opens the picker with these callbacks, and writes down what each of them receives. */
function pickWith(names: (keyof AttachmentRouteParams)[], act: (answers: Answers) => void) {
  const calls: string[] = [];
  // Each callback writes its own name and the keys it was given, so "onSave a,b" proves the
  // receiver, the files and their order in one line.
  const params = Object.fromEntries(names.map((name) => [name, (files: AttachmentFile) => calls.push(`${name} ${keysOf(files)}`)]));
  act(createAnswers(params, () => calls.push('closed')));
  return calls;
}

// The store is shared by the tests, so it starts over each time. The file "before" shows whether
// an answer took in the existing selection, and the empty type stands for no tap so far.
beforeEach(() => useSelectedImages.setState({ type: '', selectedImages: [file('before')] }));

const tapOne = (answers: Answers) => answers.photoTapped(file('a'));
const takeOne = (answers: Answers) => answers.photosPicked([file('a')]);
const pickTwo = (answers: Answers) => answers.filesPicked([file('a'), file('b')]);
const confirm = (answers: Answers) => answers.selectionConfirmed();
const confirmPhotos = (answers: Answers) => {
  // Repeats what a photo card does before it passes a tap on; the type decides later which
  // callback gets the selection.
  useSelectedImages.getState().onType('image');
  tapOne(answers);
  confirm(answers);
};

// Each row holds a title, the callbacks the route was given, the action, and the expected calls.
// An empty list means that the picker stays open. With only onSaveImages and no type set,
// confirming closes the picker without handing on anything.
test.each([
  ['a tapped photo is the one answer', ['cb'], tapOne, ['cb a', 'closed']],
  ['a new photo is the one answer', ['cb', 'onSave'], takeOne, ['cb a', 'closed']],
  ['a picked file is the one answer', ['cb'], pickTwo, ['cb a', 'closed']],
  ['a tapped photo joins the selection', ['onSave'], tapOne, []],
  ['a new photo goes without the selection', ['onSave'], takeOne, ['onSave a', 'closed']],
  ['a new photo reaches a conversation too', ['onSaveImages', 'onSaveFiles'], takeOne, ['onSaveImages a', 'closed']],
  ['picked files go to both', ['onSave', 'onSaveFiles'], pickTwo, ['onSave a,b', 'onSaveFiles a,b', 'closed']],
  ['the selection', ['onSave'], confirmPhotos, ['onSave before,a', 'closed']],
  ['the selection as photos', ['onSave', 'onSaveImages', 'onSaveFiles'], confirmPhotos, ['onSaveImages before,a', 'closed']],
  ['nothing was tapped since the start', ['onSaveImages'], confirm, ['closed']],
  ['two quick taps are one answer', ['cb'], (answers: Answers) => [tapOne(answers), tapOne(answers)], ['cb a', 'closed']],
] as [string, (keyof AttachmentRouteParams)[], (answers: Answers) => void, string[]][])('%s', (_case, names, act, calls) => {
  expect(pickWith(names, act)).toEqual(calls);
});

test('a second tap takes a photo out of the selection, and files of one key count once', () => {
  const { onSelectedImage, onSelectedFiles } = useSelectedImages.getState();
  // The selection goes from "before" to "before,a", then "before,a,b", and the second "a" leaves
  // "before,b". Each tap passes a new object, so only the key can match.
  for (const key of ['a', 'b', 'a']) onSelectedImage({ ...file(key) });
  expect(keysOf(useSelectedImages.getState().selectedImages)).toBe('before,b');
  // Picked files go to the front, and "b" stays in once although it was already selected.
  onSelectedFiles([file('c'), file('b')]);
  expect(keysOf(useSelectedImages.getState().selectedImages)).toBe('c,b,before');
});
