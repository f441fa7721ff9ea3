// Saving forms: the drafts on the device, and the records that each form has made. This feature has no screens.
export { holdsUnsent, openUnsent } from './draftFiles';
export { dropDraft, keepDraft, readDraft } from './drafts';
export { createFormSaver } from './formSaver';
export { openArrivalForm, openGroupForm, storedForm } from './openArrivalForm';
export { readApplication, readDeclaration } from './storedRows';
