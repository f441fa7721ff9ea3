/*
 * Fits the general member form to visas by giving it the visa pages and the conversion to a
 * member's record.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { MemberForm } from '@/app/modules/group_members';
import { memberToVisaMovement } from '@/shared/domain/groups/groupMembers';
import type { RouteParameters } from '@/shared/routes';
import { memberPages } from './pages';

/** Route "APPLY_MEMBER_VISA": the visa of one member of a group. */
export function ApplyMemberVisaContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'APPLY_MEMBER_VISA'>>();
  // The other parameters are spread last below, so they would override a prop of the same name.
  const { visaDetailMemberMovement, ...others } = params ?? {};
  return (
    <MemberForm
      kind="memberVisa"
      member={visaDetailMemberMovement}
      steps={memberPages}
      toMember={memberToVisaMovement}
      facts={{ is_visa_form: true }}
      {...others}
    />
  );
}
