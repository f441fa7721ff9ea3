// The first steps: the introduction, signing in, and the first download.
export { Introduction } from './Introduction';
export { NoAccountContainer } from './NoAccountContainer';
export { SignInWithPoliceID } from './SignInWithPoliceID';
export { SyncContainer } from './SyncContainer';
