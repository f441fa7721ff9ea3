// The declaration of a group: what it has in common, and what each of its members declares.
export { ApplyGroupArrival } from './ApplyGroupArrival';
export { ApplyMemberArrivalContainer } from './ApplyMemberArrivalContainer';
export { GroupDetailNew } from './GroupDetailNew';
export { GroupMemberDeclarationFormComponent } from './GroupMemberDeclarationForm';
