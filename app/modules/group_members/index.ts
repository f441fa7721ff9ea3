// The members of a group, in its declaration and in its visa application: the list of members, and the form of each.
export { GroupMemberForm } from './GroupMemberForm';
export { MemberForm } from './MemberForm';
export { checkMembers, mergeTyped, refuseGroup } from './memberList';
export { useMemberChanges } from './useMemberChanges';
