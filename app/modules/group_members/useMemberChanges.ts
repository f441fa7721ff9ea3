import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { StepForm } from '@/app/modules/form';
import { followsProfile } from '@/shared/domain/groups/groupMembers';
import type { Edition } from '@/shared/domain/edition';
import { type GroupMember, isSameChoice } from '@/shared/domain/forms/formValues';
import { identityValues } from '@/shared/domain/forms/reopenedForms';
import type { Profile } from '@/shared/domain/records/traveller';
import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useRows } from '@/storage/useRows';

/** A member with the present data of their profile, as far as these may still be changed. Returns the same object if nothing has changed. */
export function memberNow(member: GroupMember, profiles: readonly Profile[], isGroupHandedIn: boolean, edition: Edition): GroupMember {
  const profile = followsProfile(member, isGroupHandedIn) && profiles.find(({ key }) => key === member.profile_key);
  const person = profile ? identityValues(profile, edition) : {};
  const isSame = Object.entries(person).every(([field, value]) => isSameChoice(member[field as keyof GroupMember], value));
  return isSame ? member : { ...member, ...person };
}

/**
 * Follows changes of the members' profiles while the group's form is open, even if they are made on another device. Also brings in changes from the
 * time when the form was closed with unsaved answers.
 */
export function useMemberChanges(form: StepForm, isHandedIn: () => boolean): void {
  const edition = useEdition();
  const isLoading = useStore(form.store, (state) => state.isLoading);
  const keys = useStore(form.store, ({ values }) => (values.members ?? []).flatMap(({ profile_key }) => profile_key || []).join());
  useHookSnapshotProfiles(useAuthStore(ownAccountOf));
  const profiles = useRows(ProfileDAO, keys ? { where: [['key', 'in', keys.split(',')]] } : null);

  useEffect(() => {
    const { members = [] } = form.store.getState().values;
    if (isLoading || !profiles) return;
    const present = members.map((member) => memberNow(member, profiles, isHandedIn(), edition));
    if (present.some((member, place) => member !== members[place])) form.set('members', present);
  }, [form, isLoading, profiles, isHandedIn, edition]);
}
