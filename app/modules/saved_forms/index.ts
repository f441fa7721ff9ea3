// What becomes of a form: its draft on the device, and the records that its saves make. Nothing here draws anything.
export { holdsUnsent, openUnsent } from './draftFiles';
export { dropDraft, keepDraft, readDraft } from './drafts';
export { createFormSaver } from './formSaver';
export { readApplication, readDeclaration } from './storedRows';
