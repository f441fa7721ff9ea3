// e-Arrival declarations: the lists of them, and what can be done with one.
export { ArrivalCard } from './ArrivalCard';
export { ArrivalTabScreen } from './ArrivalTabScreen';
export { CamOrForeign } from './CamOrForeign';
export { EditArrivalContainer } from './EditArrivalContainer';
export { fetchArrival } from './fetchArrival';
export { MyEArrivalDeclarationsSection, MyEArrivalDraftsSection } from './HomeArrivalSections';
export { IAndGSubmissionTopTabV2 } from './IAndGSubmissionTopTabV2';
export { ListArrivalContainer } from './ListArrivalContainer';
export { ListDeclaration } from './ListDeclaration';
export { ListExistArrivalContainer } from './ListExistArrivalContainer';
export { onArrivalCard } from './onArrivalCard';
export { onArrivalMenu } from './onArrivalMenu';
