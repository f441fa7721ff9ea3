/*
 * Runs the visa form of one traveller or of a group: loads its values, sends the user elsewhere
 * when this form is not the right place, and goes on to checkout after the last page. The saver
 * holds the records, and the callbacks given to `useStepForm` ask it for them once loading has
 * finished. The hooks after that call follow changes to the traveller, the members and the visa
 * while the form is open.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStepForm, useTravellerChanges, useVisaChanges } from '@/app/modules/form';
import { mergeTyped, refuseGroup, useMemberChanges } from '@/app/modules/group_members';
import { openCheckout } from '@/app/modules/payment';
import { warnIfPassportExpired } from '@/app/modules/required_fields';
import { askAgainForVisas, useCurrentVisas } from '@/app/modules/form_pages';
import { isFixed } from '@/shared/domain/applications/fixedVisa';
import { findMember } from '@/shared/domain/groups/groupMembers';
import type { VisaRecordSet } from '@/shared/domain/applications/visaBuild';
import type { FormErrors, GroupMember } from '@/shared/domain/forms/formValues';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isCitizen } from '@/shared/domain/travellers/travellerShapes';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { closeScreen, type Navigation, openFromStart } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { membersNow } from '@/storage/membersNow';
import { pagesOf } from './pages';
import { followVisa } from './state/steps';
import { createVisaSaver } from './state/visaSaver';

const refuseWithoutProfile = ({ profile_key }: FormErrors): { title: string; text: TextKey } | undefined =>
  profile_key ? { title: strings('invalidProfile'), text: 'cahesErrorDescription' } : undefined;

/** The form, with everything that follows its last page. */
export function useVisaForm(params: ApplyVisaParams, isGroup: boolean) {
  const { visaHeaderKey, selectedProfileKey, group_members, arrivalHeaderKey } = params;
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // The initialiser's result is kept for the life of the component, so later changes to `params`
  // or `isGroup` make no new saver. The same holds for the steps below.
  const [saver] = useState(() => createVisaSaver(params, isGroup));
  const [steps] = useState(() => pagesOf(isGroup, edition));
  // Undefined until a load or a save has set it; the watch on the visa below stays off while it is
  // empty.
  const [visaDetail, setVisaDetail] = useState<VisaMovement | null>();

  const leave = () => closeScreen(navigation, isGroup || params.isGroup);
  const showApplication = (key: string | null | undefined) => openFromStart(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: key ?? '' });

  const form = useStepForm<VisaRecordSet>({
    steps,
    load: async () => {
      // `form` is the constant that this very call assigns, so the callback may run only after the
      // hook has returned. The head is filled in early, and the full values follow.
      const values = await saver.load((head) => form.fill(head));
      mergeTyped(form, values, saver.mergeTyped());
      if (isGroup) await askAgainForVisas(form, values, saver.rows());
      const { visaDetail: row, groupMembers } = saver.rows();
      setVisaDetail(row);
      // Being handed in outranks the cases below. The key comes from the own row, else from the
      // member with the selected profile, else from the first member.
      if (saver.isHandedIn()) showApplication((row ?? findMember(groupMembers ?? [], { profile_key: selectedProfileKey }) ?? groupMembers?.[0])?.key);
      else if (groupMembers && !isGroup) {
        // Replaces the route instead of adding one, so that going back does not end on the single
        // form of a group's application.
        navigation.dispatch({ type: 'REPLACE', payload: { name: 'APPLY_GROUP_VISA_FORM', params: { visaHeaderKey, selectedProfileKey } } });
      } else if (!isGroup && edition === 'global' && isCitizen(values)) {
        showAlert(strings('invalid'), strings('canNotApplyVisa'), [{ text: strings('ok'), onPress: leave }]);
      } else if (!isGroup) warnIfPassportExpired(values, leave);
      return values;
    },
    follow: followVisa,
    // The arrow delays the lookup: `checkVisas` is declared further down, and passing it directly
    // would read it before it exists.
    confirm: () => checkVisas(),
    save: saver.save,
    onSaved(records, _step, fill) {
      fill(records.values);
      setVisaDetail(records.visaDetail);
    },
    onFinish({ invoiceMovement, visaDetail: own, memberDetails }) {
      // A single form has its own row. For a group, the member on the invoice stands in: with
      // members on invoices A and B and an invoice movement with key B, the second is taken; if
      // none matches, the first.
      const row = own ?? memberDetails?.find(({ invoice_id }) => invoice_id === invoiceMovement?.key) ?? memberDetails?.[0];
      const arrival_header_key = row?.arrival_header_key ?? arrivalHeaderKey;
      // The arrival key from the route fills in only where the row has none. When `openCheckout`
      // returns a falsy value, the application's page is shown instead.
      if (!openCheckout(navigation, invoiceMovement, row && { ...row, arrival_header_key })) showApplication(row?.key);
    },
    onLeave: leave,
    // A group that was never stored is in no list, and the next new group is another one. So the form asks before it is left.
    asksToLeave: isGroup && !visaHeaderKey ? 'changed' : undefined,
    refusal: isGroup ? refuseGroup : refuseWithoutProfile,
    label: (step) => (step === 'payment' ? 'Paynow' : undefined),
    draftKey: saver.draftKey,
  });
  useTravellerChanges(form, isGroup ? null : selectedProfileKey, saver.isHandedIn);
  useMemberChanges(form, saver.isHandedIn);
  const checkVisas = useCurrentVisas(form, 'application', saver.rows, saver.isHandedIn);
  // With no row there is no filter to watch by. Once the watched visa counts as fixed, the user is
  // taken from the form to the application.
  useVisaChanges(form, visaDetail ? ['key', '=', visaDetail.key] : null, ([visa]) => {
    if (visa && isFixed(visa)) showApplication(visa.key);
  });

  // These members were just chosen, so they replace the members of an older draft.
  useEffect(() => {
    // Both outcomes fill the members: the refreshed list when the lookup succeeds, and the list
    // from the route when it fails.
    const show = (members: readonly GroupMember[]) => form.set('members', members);
    if (group_members) void membersNow(group_members, edition).then(show, () => show(group_members));
  }, [form, group_members, edition]);

  return { form, steps, visaDetail };
}
