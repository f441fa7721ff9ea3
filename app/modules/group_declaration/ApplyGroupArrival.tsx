/*
 * Reads the route's parameters and shows the group's step form with the direction modal beside it,
 * the two linked by a ref that the form's hook receives.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { type DirectionHandle, DirectionModal } from '@/app/modules/declaration_form';
import { StepFormScreen } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import type { GroupArrivalParams } from '@/shared/routeParameters/declarations';
import type { RouteParameters } from '@/shared/routes';
import { useGroupArrivalForm } from './useGroupArrivalForm';

/** Route "APPLY_GROUP_ARRIVAL": the declaration of people who travel together. With another group the form starts again. */
export function ApplyGroupArrival() {
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'APPLY_GROUP_ARRIVAL'>>();
  // A change of formKey or cardType remounts the form and drops its state. Without a formKey, a
  // citizens' group has the key ',CAM'.
  return <GroupForm key={[params.formKey, params.cardType].join()} {...params} />;
}

function GroupForm(params: GroupArrivalParams) {
  // Empty until DirectionModal has mounted, so the hook can use it in later events but not while
  // rendering.
  const direction = useRef<DirectionHandle>(null);
  const { form, steps } = useGroupArrivalForm(params, direction);
  return (
    <>
      <StepFormScreen
        form={form}
        steps={steps}
        purpose="SubmitgroupeArrival"
        facts={{ isGroup: true, formType: params.cardType, headerKey: params.formKey, visaKey: params.visaKey ?? undefined }}
        hasLanguages={useEdition() === 'global'}
      />
      <DirectionModal ref={direction} />
    </>
  );
}
