// The profiles of travellers: their form, the lists to choose from, and the page of a single profile.
export { CheckExistProfileModal, type CheckExistProfileHandle } from './form/CheckExistProfileModal';
export { NewProfileContainer } from './form/NewProfileContainer';
export { GroupMemberContainer } from './group/GroupMemberContainer';
export { GroupProfileContainer } from './group/GroupProfileContainer';
export { ProfileCardMenu } from './select/ProfileCardMenu';
export { SelectProfile } from './select/SelectProfile';
export { profileLines } from './select/profileLines';
export { TravellerSummary } from './select/TravellerSummary';
export { DetailProfileInformation } from './view/DetailProfileInformation';
