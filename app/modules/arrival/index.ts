// e-Arrival declarations: the lists of them, and what can be done with one.
export { ArrivalCard } from './ArrivalCard';
export { ArrivalTabScreen } from './ArrivalTabScreen';
export { ListArrivalContainer } from './ListArrivalContainer';
export { onArrivalCard } from './onArrivalCard';
export { onArrivalMenu } from './onArrivalMenu';
