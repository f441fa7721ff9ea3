import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { findKeyAndObserve } from '@/app/modules/form';
import { MemberForm } from '@/app/modules/group_members';
import { useAuthStore } from '@/services/session/store';
import { memberToArrivalMovement } from '@/shared/domain/builders/groupMembers';
import type { RouteParameters } from '@/shared/routes';
import { ProfileDAO } from '@/storage/DBLocal';
import { useRow } from '@/storage/useRows';
import { memberPages } from './pages';

/** Route "GROUP_MEMBER_DECLARATION_INPUT": a traveller's answers alone, without a review, for the screen that wants them. */
export function GroupMemberDeclarationFormComponent() {
  const { params } = useRoute<RouteProp<RouteParameters, 'GROUP_MEMBER_DECLARATION_INPUT'>>();
  const { formType, selectedProfileKey, prevForm, isAddGroupLeader, onSaveForm } = params ?? {};
  const isVisaOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const [steps] = useState(() => {
    const asksVisa = formType === 'FOREIGN' && !isVisaOff;
    return memberPages.filter(({ id }) => (id === 'visa' ? asksVisa : id !== 'review'));
  });
  const profile = useRow(ProfileDAO, selectedProfileKey ? findKeyAndObserve(selectedProfileKey) : null);
  return (
    <MemberForm
      kind="memberDeclaration"
      selectedProfileKey={selectedProfileKey}
      member={prevForm}
      steps={steps}
      lastLabel="save"
      toMember={memberToArrivalMovement}
      onSaveMember={(form) => onSaveForm?.(form, profile ?? null, isAddGroupLeader)}
    />
  );
}
