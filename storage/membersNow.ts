import type { GroupMember } from '@/shared/domain/forms/formValues';
import { followsProfile } from '@/shared/domain/groups/groupMembers';
import type { Edition } from '@/shared/domain/edition';
import { withProfile } from '@/shared/domain/saves/reopenedForms';
import { ProfileDAO } from './DBLocal';

/** Reads the members' profiles that are on this device. */
export async function profilesOf(members: readonly GroupMember[]) {
  const keys = members.flatMap(({ profile_key }) => profile_key || []);
  return keys.length > 0 ? ProfileDAO.get({ where: [['key', 'in', keys]] }) : [];
}

/** Brings the members of a group up to date with their profiles. Members whose data can't be changed any more stay as they are. */
export async function membersNow(members: readonly GroupMember[], edition: Edition, isHandedIn = false): Promise<GroupMember[]> {
  const profiles = await profilesOf(members);
  return members.map((member): GroupMember => {
    const profile = profiles.find(({ key }) => key === member.profile_key);
    return profile && followsProfile(member, isHandedIn) ? withProfile(member, profile, edition) : member;
  });
}
