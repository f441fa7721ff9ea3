import { useNavigation } from '@react-navigation/native';
import { type Step, useStepForm, useTravellerChanges } from '@/app/modules/form';
import { needsNewPassport, warnIfPassportExpired } from '@/app/modules/required_fields';
import { hasVisa } from '@/app/modules/form_pages';
import { getDefaultPassportType } from '@/storage/defaultPassportType';
import { useEdition } from '@/shared/edition';
import { isCounterDevice } from '@/services/session/counter';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { followsProfile, isMemberHandedIn } from '@/shared/domain/groups/groupMembers';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import { withProfile } from '@/shared/domain/saves/reopenedForms';
import { initialVisaForm, isCitizen } from '@/shared/domain/travellers/travellerShapes';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { Navigation } from '@/shared/routes';
import { withoutNulls } from '@/shared/utilities/fields';
import { readProfile } from '@/storage/readProfile';
import { refuseGroup } from './memberList';
import { sharedDeclaration, sharedVisa } from './sharedAnswers';

export interface MemberFormOptions {
  /** A part of the draft's name, which keeps the forms of different kinds of groups apart. */
  kind: string;
  selectedProfileKey?: string;
  /** The member as the group's form has them. Without a member, the form starts with answers of the `companions`. */
  member?: GroupMember;
  companions?: readonly GroupMember[];
  steps: readonly Step[];
  /** How many screens close at the end: only the form, or also the screen that opened it. */
  closes?: number;
  /** The label of the last button. */
  lastLabel?: TextKey;
  /** Turns the answers into the member for the group's form. */
  toMember: (values: FormValues, edition: Edition) => GroupMember;
  onSaveMember?: (member: GroupMember) => void;
}

/**
 * The first answers of a new member. Nobody should pay for a second visa, so somebody who may already have a visa or has applied for one gets no
 * copied visa and is asked.
 */
async function sharedAnswers(companions: readonly GroupMember[], traveller: TravellerDetail): Promise<FormValues> {
  const visa = sharedVisa(companions, traveller);
  const isAsked = visa.visaOption && (await hasVisa(traveller).catch(() => true));
  return { ...sharedDeclaration(companions), ...(!isAsked && visa) };
}

/** The profile whose changes the form takes over. Whoever was handed in keeps the passport that their records name. */
const followedProfile = ({ selectedProfileKey, member }: MemberFormOptions): string | undefined =>
  !member || followsProfile(member, isMemberHandedIn(member)) ? selectedProfileKey : undefined;

async function openingValues(options: MemberFormOptions, edition: Edition): Promise<FormValues> {
  const { member, companions = [] } = options;
  const profileKey = followedProfile(options);
  const profile = profileKey ? await readProfile(profileKey).catch(unlessKnown(member)) : null;
  const answers = member ? withoutNulls(member) : await sharedAnswers(companions, initialVisaForm(profile, edition));
  const values = withProfile(answers, profile, edition);
  return {
    ...values,
    passportType: values.passportType ?? (await getDefaultPassportType().catch(() => null)),
    isKhmerCitizen: isCitizen(values),
    // Somebody who was added in the other form of the group hasn't confirmed these answers yet.
    isConfirmed: member !== undefined && member.isConfirmed !== false,
  };
}

/** Without the profile an existing member can still be changed, but a new member can't be added. */
const unlessKnown =
  (member: GroupMember | undefined) =>
  (error: unknown): null => {
    if (!member) throw error;
    return null;
  };

/** The form of one member. It stores nothing on the server: it hands the member to the group's form, which then shows again. */
export function useMemberForm(options: MemberFormOptions) {
  const { kind, selectedProfileKey, member, steps, closes = 1, lastLabel = 'confirm', toMember, onSaveMember } = options;
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const leave = () => navigation.goBack();

  const form = useStepForm<GroupMember>({
    steps,
    load: async () => {
      const values = await openingValues(options, edition);
      if (needsNewPassport({ ...values, visaStatus: member?.visaStatus })) warnIfPassportExpired(values, leave);
      return values;
    },
    save: async (values, _isFinal, typed) => ({ ...toMember(values, edition), typed: [...(member?.typed ?? []), ...typed] }),
    savesAtEnd: true,
    onFinish(saved) {
      onSaveMember?.(saved);
      navigation.dispatch({ type: 'POP', payload: { count: closes } });
    },
    onLeave: leave,
    label: (_step, isLast) => (isLast ? lastLabel : 'next'),
    refusal: refuseGroup,
    passesAnswered: member ? 'onward' : 'fromStart',
    asksToLeave: 'changed',
    draftKey: selectedProfileKey && !isCounterDevice() ? `${kind}:${selectedProfileKey}` : undefined,
  });

  useTravellerChanges(form, followedProfile(options));
  return form;
}
