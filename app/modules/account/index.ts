// Signing in and out, and the account's menu.
export { Introduction } from './Introduction';
export { MoreContainer } from './MoreContainer';
export { NoAccountContainer } from './NoAccountContainer';
export { SignInWithPoliceID } from './SignInWithPoliceID';
export { SyncContainer } from './SyncContainer';
