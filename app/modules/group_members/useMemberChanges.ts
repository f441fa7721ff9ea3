import { useEffect } from 'react';
import { useStore } from 'zustand';
import { type StepForm, useVisaChanges } from '@/app/modules/form';
import { followsProfile, isLeftRefused } from '@/shared/domain/groups/groupMembers';
import type { Edition } from '@/shared/domain/edition';
import { type GroupMember, isSameChoice } from '@/shared/domain/forms/formValues';
import { presentTraveller } from '@/shared/domain/saves/reopenedForms';
import type { Profile } from '@/shared/domain/records/traveller';
import { useEdition } from '@/shared/edition';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { ProfileDAO } from '@/storage/DBLocal';
import { useHookSnapshotProfiles } from '@/storage/sync/useSnapshotBackground';
import { useRows } from '@/storage/useRows';
import { withBoughtVisa } from './memberList';

/** A member with the present data of their profile, as far as these may still be changed. Returns the same object if nothing has changed. */
export function memberNow(member: GroupMember, profiles: readonly Profile[], isGroupHandedIn: boolean, edition: Edition): GroupMember {
  const profile = followsProfile(member, isGroupHandedIn) && profiles.find(({ key }) => key === member.profile_key);
  const person = profile ? presentTraveller(member, profile, edition) : {};
  const isSame = Object.entries(person).every(([field, value]) => isSameChoice(member[field as keyof GroupMember], value));
  return isSame ? member : { ...member, ...person };
}

function updateMembers({ store, set }: StepForm, update: (member: GroupMember) => GroupMember): void {
  const { members = [] } = store.getState().values;
  const present = members.map(update);
  if (present.some((member, place) => member !== members[place])) set('members', present);
}

/**
 * Follows changes of the members' profiles and visas while the group's form is open, even if they are made on another device. Also brings in changes
 * from the time when the form was closed with unsaved answers.
 */
export function useMemberChanges(form: StepForm, isHandedIn: () => boolean): void {
  const edition = useEdition();
  const isLoading = useStore(form.store, (state) => state.isLoading);
  const keys = useStore(form.store, ({ values }) => (values.members ?? []).flatMap(({ profile_key }) => profile_key || []).join());
  useHookSnapshotProfiles(useAuthStore(ownAccountOf));
  const profiles = useRows(ProfileDAO, keys ? { where: [['key', 'in', keys.split(',')]] } : null);

  useEffect(() => {
    if (!isLoading && profiles) updateMembers(form, (member) => memberNow(member, profiles, isHandedIn(), edition));
  }, [form, isLoading, profiles, isHandedIn, edition]);

  const members = useStore(form.store, ({ values }) => values.members) ?? [];
  const applications = members.flatMap(({ visa_key }) => visa_key || []);
  // Whoever was refused with a declaration may have applied for another visa, of which the form doesn't know.
  const refused = members.flatMap((member) => (isLeftRefused(member) && member.arrival_key) || []);
  const wanted = [['key', 'in', applications] as const, ['arrival_movement_key', 'in', refused] as const];
  useVisaChanges(form, { any: wanted }, (visas) => updateMembers(form, (member) => withBoughtVisa(member, visas)));
}
