// e-Arrival declarations: their lists, and the actions for a single declaration.
export { ArrivalTabScreen } from './ArrivalTabScreen';
export { CamOrForeign } from './start/CamOrForeign';
export { EditArrivalContainer } from './search/EditArrivalContainer';
export { MyEArrivalDeclarationsSection, MyEArrivalDraftsSection } from './HomeArrivalSections';
export { IAndGSubmissionTopTabV2 } from './server/IAndGSubmissionTopTabV2';
export { ListArrivalContainer } from './ListArrivalContainer';
export { ListDeclaration } from './server/ListDeclaration';
export { ListExistArrivalContainer } from './ListExistArrivalContainer';
export { menuLocks } from './cards/cardFacts';
export { onArrivalMenu } from './cards/onArrivalMenu';
export { useReplaced } from './cards/useReplaced';
