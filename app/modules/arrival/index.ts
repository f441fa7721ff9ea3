// e-Arrival declarations: the lists of them, and what can be done with one.
export { onArrivalCard } from './onArrivalCard';
export { onArrivalMenu } from './onArrivalMenu';
