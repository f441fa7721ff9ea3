// The travellers' profiles: their form, the lists to choose from, and what is shown of one.
export { CheckExistProfileModal, type CheckExistProfileHandle } from './form/CheckExistProfileModal';
export { NewProfileContainer } from './form/NewProfileContainer';
export { GroupMemberContainer } from './group/GroupMemberContainer';
export { GroupProfileContainer } from './group/GroupProfileContainer';
export { MultiSelectProfileProvider } from './group/MultiSelectProfileProvider';
export { ProfileItem } from './select/ProfileItem';
export { SelectProfile } from './select/SelectProfile';
export { DetailProfileInformation } from './view/DetailProfileInformation';
