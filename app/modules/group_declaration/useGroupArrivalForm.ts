import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { type DirectionHandle, showHandedIn } from '@/app/modules/declaration_form';
import { useStepForm } from '@/app/modules/form';
import { mergeTyped, refuseGroup, useMemberChanges } from '@/app/modules/group_members';
import { openCheckout } from '@/app/modules/payment';
import { askAgainForVisas, offerOwnVisas, useCurrentVisas } from '@/app/modules/form_pages';
import type { ArrivalMovementSet } from '@/shared/domain/declarations/arrivalBuild';
import type { GroupArrivalParams } from '@/shared/routeParameters/declarations';
import { isCounterDevice } from '@/services/session/counter';
import { useEdition } from '@/shared/edition';
import { closeScreen, type Navigation } from '@/shared/routes';
import { withPages } from './pages';
import { createGroupSaver } from './state/groupSaver';
import { followGroup } from './state/followGroup';
import { groupArrivalSteps } from './state/steps';

/** The first member for whom the group pays. The checkout shows this member. */
const firstPayer = ({ memberDetails, invoiceMovement }: ArrivalMovementSet) =>
  memberDetails?.find(({ visa_member }) => visa_member?.invoice_id === invoiceMovement?.key)?.visa_member;

/** The form of a group, with everything that follows its last page. */
export function useGroupArrivalForm(params: GroupArrivalParams, direction: RefObject<DirectionHandle | null>) {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const [saver] = useState(() => createGroupSaver(params));
  const [steps] = useState(() => withPages(groupArrivalSteps(edition)));

  const form = useStepForm<ArrivalMovementSet>({
    steps,
    load: async () => {
      const stored = await saver.load();
      mergeTyped(form, stored, saver.mergeTyped());
      await askAgainForVisas(form, stored, saver.rows());
      if (saver.isHandedIn()) void offerOwnVisas(form, stored, saver.rows(), () => navigation.isFocused());
      return stored;
    },
    follow: followGroup,
    confirm: () => checkVisas(),
    save: saver.save,
    onSaved: (records, _step, fill) => fill(records.values),
    onFinish(records) {
      const isPaidHere = form.store.getState().shown.includes('payment');
      if (isPaidHere && openCheckout(navigation, records.invoiceMovement, firstPayer(records))) return;
      showHandedIn(records, navigation, direction.current);
    },
    onLeave: (isGivenUp = false) => closeScreen(navigation, params.isGroup || (isGivenUp && isCounterDevice())),
    refusal: refuseGroup,
    // Leaving the form deletes unsaved answers, since the next new group is another one. So the form asks first.
    asksToLeave: 'changed',
    draftKey: saver.draftKey,
  });
  useMemberChanges(form, saver.isHandedIn);
  const checkVisas = useCurrentVisas(form, 'declaration', saver.rows);

  // The person has just typed this name, so it replaces the name in an older draft.
  const { groupName } = params;
  useEffect(() => {
    if (groupName) form.set('groupName', groupName);
  }, [form, groupName]);

  return { form, steps };
}
