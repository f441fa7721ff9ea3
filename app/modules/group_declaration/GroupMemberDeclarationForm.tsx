/*
 * Collects one member's answers in three stages. The route component waits for the profile and the
 * visa application from local storage, then Declaration merges them with the parameters into the
 * form's starting values, and on saving the form goes to onSaveForm together with the profile. The
 * steps are derived from memberPages, and the visa page also carries a reminder that watches the
 * form's state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { findKeyAndObserve, type Step, useFormState } from '@/app/modules/form';
import { MemberForm } from '@/app/modules/group_members';
import { useAuthStore } from '@/services/session/store';
import { memberToArrivalMovement } from '@/shared/domain/groups/groupMembers';
import type { Profile } from '@/shared/domain/records/traveller';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { MemberDeclarationParams } from '@/shared/routeParameters/visas';
import type { RouteParameters } from '@/shared/routes';
import { showAlert } from '@/shared/ui/popups/alerts';
import { ProfileDAO, VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRow } from '@/storage/useRows';
import { memberPages } from './pages';
import { useGroupFormStore } from './state/groupFormStore';
import { mapResetEVisa } from './state/mapResetEVisa';

/** Route "GROUP_MEMBER_DECLARATION_INPUT": asks for one traveller's answers, without a review page, and hands them to the screen that opened the form. */
export function GroupMemberDeclarationFormComponent() {
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'GROUP_MEMBER_DECLARATION_INPUT'>>();
  const profile = useRow(ProfileDAO, findKeyAndObserve(params.selectedProfileKey));
  const application = useRow(VisaOnlineMovementDAO, findKeyAndObserve(params.visaKey));
  // Undefined means a row is still being read, null that there is none. Only the first has to
  // wait, since the form takes its starting values from these rows.
  if (profile === undefined || application === undefined) return null;
  // Another visa option remounts the form, so its steps and starting values are worked out afresh.
  return <Declaration key={params.visaOption?.key} profile={profile} application={application} {...params} />;
}

interface DeclarationProps extends MemberDeclarationParams {
  profile: Profile | null;
  application: VisaMovement | null;
}

function Declaration({ profile, application, formType, visaOption, isEdit, prevForm, isAddGroupLeader, onSaveForm, selectedProfileKey }: DeclarationProps) {
  const isVisaOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const headerKey = useGroupFormStore(({ header }) => header?.key);
  const isVisitor = formType === 'FOREIGN';
  // Kept in state because stepsFor creates a new page component at each call; a fresh one per
  // render would remount the visa page and lose what VisaReminder remembers.
  const [steps] = useState(() => stepsFor(isVisitor && !isVisaOff));
  // Falsy for citizens, and for visitors with neither an earlier form nor an option, so spreading
  // it adds nothing. Otherwise its fields win over those of prevForm.
  const visa = isVisitor && (prevForm || visaOption) && { ...mapResetEVisa(prevForm, visaOption, application), visa_key: application?.key };
  return (
    <MemberForm
      kind="memberDeclaration"
      selectedProfileKey={selectedProfileKey}
      member={prevForm || visa ? { ...prevForm, ...visa } : undefined}
      steps={steps}
      facts={{ headerKey }}
      closes={isEdit ? 1 : 2}
      lastLabel="save"
      toMember={memberToArrivalMovement}
      onSaveMember={(form) => onSaveForm?.(form, profile, isAddGroupLeader)}
    />
  );
}

/**
 * Steps not listed here get an undefined title, which replaces any they had in memberPages.
 */
const TITLES: Record<string, TextKey> = { health: 'HealthInformation', customs: 'CustomsDeclaration' };

const stepsFor = (asksVisa: boolean): Step[] =>
  memberPages.flatMap(({ id, page: Page, ...step }) => {
    // An empty array makes flatMap drop the step.
    if (id === 'review' || (id === 'visa' && !asksVisa)) return [];
    const withReminder = () => (
      <>
        <Page />
        <VisaReminder />
      </>
    );
    return { ...step, id, title: TITLES[id], page: id === 'visa' ? withReminder : Page };
  });

/** When somebody chooses to get their visa at the border and continues, they are told where that is and what to bring. */
function VisaReminder() {
  const isHere = useFormState(({ step }) => step === 'visa');
  const isDue = useFormState(({ values }) => isOneOf(values.visaOption, VISA_OPTIONS.VOA));
  // Remembers whether the visa step was showing when the effect last ran.
  const wasHere = useRef(isHere);
  useEffect(() => {
    // Going from 'visa' to another step with VOA chosen alerts once. Changing the choice while on
    // the page runs the effect too, but isHere is still true then.
    if (wasHere.current && !isHere && isDue) showAlert(strings('reminder'), strings('visaNote'), [{ text: strings('ok') }]);
    // Must follow the check, which needs the former value.
    wasHere.current = isHere;
  }, [isHere, isDue]);
  return null;
}
