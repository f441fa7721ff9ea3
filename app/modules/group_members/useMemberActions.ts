import { type ParamListBase, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { type StepForm, useFormActions } from '@/app/modules/form';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import { findMember } from '@/shared/domain/groups/groupMembers';
import type { CardMenuRow } from '@/shared/domain/menus';
import type { Profile } from '@/shared/domain/records/traveller';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { strings } from '@/shared/i18n/catalogue';
import type { GroupSelectProfileParams } from '@/shared/routeParameters/travellers';
import { type Navigation, openRoute, type RouteName } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { putMember, takeOut } from './memberList';

/** The differences between groups of declarations and groups of visa applications. */
export interface GroupKind {
  /** The route of a member's form. */
  toRoute: NonNullable<GroupSelectProfileParams['toRoute']>;
  /** Whether the group accepts only citizens, or only visitors. */
  is_kh?: boolean;
}

/** The parameter in which each form receives the member to change. */
const ENTRY = { APPLY_MEMBER_ARRIVAL: 'memberDetail', APPLY_MEMBER_VISA: 'visaDetailMemberMovement' } as const;

/** The actions that change a group. All of them lead back to the group's form and change its `members`. */
function memberActions(navigation: Navigation, group: RouteProp<ParamListBase>, { store, set }: StepForm, { toRoute, is_kh }: GroupKind) {
  const present = () => store.getState().values.members ?? [];
  const onSaveMember = (member: GroupMember) => set('members', putMember(present(), member));

  const edit = (member: GroupMember) =>
    openRoute(navigation, toRoute, { selectedProfileKey: member.profile_key ?? '', [ENTRY[toRoute]]: member, onSaveMember });

  const select = (companions: readonly GroupMember[]) => {
    const member_keys = present().flatMap(({ profile_key }) => profile_key || []);
    openRoute(navigation, 'GROUP_SELECT_PROFILE', { toRoute, is_kh, member_keys, companions, onSaveMember });
  };

  /** A new traveller continues directly with their own form. */
  const onProfile = (profile: Profile) => {
    openRoute(navigation, group.name as RouteName, group.params as undefined);
    if (is_kh !== undefined && is_kh !== isCitizen(profile)) return void showAlert(strings('otherGroupNeeded'));
    const member = findMember(present(), { profile_key: profile.key });
    if (member) edit(member);
    else openRoute(navigation, toRoute, { selectedProfileKey: profile.key, companions: present(), onSaveMember });
  };

  const onMenu = (action: CardMenuRow['key'], member: GroupMember) => {
    if (action === 'DELETE') set('members', takeOut(present(), member));
    else if (action === 'COPY') select([member]);
    else edit(member);
  };

  const scan = () => {
    const [leader] = present();
    const contact = leader?.phoneNumber ? { phoneCountryCode: leader.phoneCountryCode, phoneNumber: leader.phoneNumber } : undefined;
    openRoute(navigation, 'MRZ', { toRoute: 'NEW_PROFILE', contact, onProfile });
  };

  return { select: () => select(present()), scan, onMenu };
}

export function useMemberActions({ toRoute, is_kh }: GroupKind) {
  const navigation = useNavigation<Navigation>();
  const group = useRoute<RouteProp<ParamListBase>>();
  const form = useFormActions();
  return useMemo(() => memberActions(navigation, group, form, { toRoute, is_kh }), [navigation, group, form, toRoute, is_kh]);
}
