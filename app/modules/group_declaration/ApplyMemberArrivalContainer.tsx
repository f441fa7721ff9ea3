import { type RouteProp, useRoute } from '@react-navigation/native';
import { MemberForm } from '@/app/modules/group_members';
import { memberToArrivalMovement } from '@/shared/domain/groups/groupMembers';
import type { RouteParameters } from '@/shared/routes';
import { memberPages } from './pages';

/** Route "APPLY_MEMBER_ARRIVAL": the answers that one member of a group gives for themselves. */
export function ApplyMemberArrivalContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'APPLY_MEMBER_ARRIVAL'>>();
  const { memberDetail, ...others } = params ?? {};
  return <MemberForm kind="memberArrival" member={memberDetail} steps={memberPages} toMember={memberToArrivalMovement} {...others} />;
}
