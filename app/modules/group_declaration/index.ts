// The declaration of a group: the form for what the members share, and the form for each member.
export { ApplyGroupArrival } from './ApplyGroupArrival';
export { ApplyMemberArrivalContainer } from './ApplyMemberArrivalContainer';
export { GroupDetailNew } from './GroupDetailNew';
export { GroupMemberDeclarationFormComponent } from './GroupMemberDeclarationForm';
