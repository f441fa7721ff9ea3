// The travellers' profiles: their form, the lists to choose from, and what is shown of one.
export { CheckExistProfileModal, type CheckExistProfileHandle } from './form/CheckExistProfileModal';
export { NewProfileContainer } from './form/NewProfileContainer';
export { GroupMemberContainer } from './group/GroupMemberContainer';
export { GroupProfileContainer } from './group/GroupProfileContainer';
export { MultiSelectProfileProvider } from './group/MultiSelectProfileProvider';
export { ProfileCardMenu } from './select/ProfileCardMenu';
export { ProfileItem } from './select/ProfileItem';
export { SelectProfile } from './select/SelectProfile';
export { profileLines } from './select/profileLines';
export { TravellerSummary } from './select/TravellerSummary';
export { DetailProfileInformation } from './view/DetailProfileInformation';
