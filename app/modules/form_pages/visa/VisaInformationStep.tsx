/*
 * Builds the page of a visa application from parts that depend on the edition and on who answers.
 * A group's own form asks for contact and entry but not for a visa, while a member's form leaves
 * those out and asks for the visa. The offers are loaded once in the step and passed down; Visas
 * waits for them and for the earlier visas, then renders the edition's choice. The answers are
 * kept in the form, where the parts read them.
 */
import type { ComponentType } from 'react';
import { FormDate, ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { PurposeRows } from '../journey/PurposeRows';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { useToday } from '@/services/today';
import { offeredNewVisas } from '@/shared/domain/visas/visaOffers';
import { strings } from '@/shared/i18n/catalogue';
import { ListState } from '@/shared/ui/lists/ListState';
import { Skeleton } from '@/shared/ui/lists/Skeleton';
import { addMonth } from '@/shared/utilities/dates';
import { ApplicantHeaderCard } from '../traveller/ApplicantHeaderCard';
import { VisaChoices } from './ChoiceGroup';
import { ContactCard } from '../traveller/ContactCard';
import { EarlierApplications, UnknownApplications, useOutdatedApplications } from './EarlierApplications';
import { ExemptionCard } from './ExemptionCard';
import { useServingVisas } from './ownVisas';
import { usePreselection } from './usePreselection';
import { useVisaChoice } from './useVisaChoice';
import { isExpected, useVisaOffers, type VisaOffersResult } from './useVisaOffers';
import { chooseVisaType, worthwhileVisas } from './visaChoices';
import { Letters, Pictures, useLetters } from './VisaDocuments';
import { VisaOptionList } from './VisaOptionList';
import { VisaType } from './VisaType';

/** The page of a visa application that asks for the kind of visa, the day of entry and the purpose. A member of a group answers only for themselves. */
export function VisaInformationStep() {
  const { isGroup, is_member_form } = useForm();
  const isGlobal = useEdition() === 'global';
  const offers = useVisaOffers();
  // False only for the form of a whole group, whose members each choose their own visa.
  const isOwn = is_member_form || !isGroup;
  const letters = useLetters();
  return (
    <>
      {(!isGlobal || (!isGroup && !is_member_form)) && <ApplicantHeaderCard />}
      {!is_member_form && <ContactCard />}
      {!is_member_form && <Entry />}
      {!is_member_form && offers.exemption && <ExemptionCard exemption={offers.exemption} />}
      {isOwn && <Visas offers={offers} Choice={isGlobal ? VisaTypes : VisaOptions} />}
      {isGlobal && <Pictures required />}
      {letters && <Letters {...letters} />}
    </>
  );
}

/**
 * Choice is the edition's component for choosing. It is rendered only once the list is ready; in
 * other states ListState takes its place, while the notes about earlier applications stay visible.
 */
function Visas({ offers, Choice }: { offers: VisaOffersResult; Choice: ComponentType<VisaOffersResult> }) {
  const { list } = offers;
  const earlier = useServingVisas();
  // Both kinds appear under one note, with the declared visas first.
  const declared = [...earlier.declared, ...earlier.promised];
  const outdated = useOutdatedApplications();
  // Waiting for all the sources keeps the choice from appearing before the notes that may tell
  // travellers they have already applied.
  if (offers.isExpected || isExpected(earlier) || isExpected(outdated) || list.state === 'loading') return <Skeleton rows={3} />;
  return (
    <>
      {earlier.isUnknown && <UnknownApplications onRetry={earlier.refetch} />}
      {earlier.free.length > 0 && <EarlierApplications visas={earlier.free} note="appliedAlready" />}
      {declared.length > 0 && <EarlierApplications visas={declared} note="declaredAlready" />}
      {!!outdated.data?.length && <EarlierApplications visas={outdated.data} note="onlyForPassport" />}
      {list.state === 'ready' ? <Choice {...offers} /> : <ListState {...list} />}
    </>
  );
}

/** How many months before the entry travellers can apply for a visa. */
const MONTHS_AHEAD = 3;

/**
 * Left out on a member's form, so the day and purpose are asked once for the whole group.
 */
function Entry() {
  const { isGroup } = useForm();
  const today = useToday();
  const isGlobal = useEdition() === 'global';
  const { isKhmerCitizen } = useFormValues('isKhmerCitizen');
  // With today at 10 March, a single traveller in the global edition can pick a day up to 10 June.
  // Groups and the mainland edition get no upper limit here.
  const latest = isGlobal && !isGroup ? addMonth(today, MONTHS_AHEAD) : undefined;
  return (
    <ShadowViewer>
      <FormDate field="intendedDateOfEntry" label={strings('IntendedDateOfEntry')} required minimumDate={today} maximumDate={latest} />
      {!isKhmerCitizen && <PurposeRows />}
    </ShadowViewer>
  );
}

function VisaTypes({ visaTypes }: VisaOffersResult) {
  const { visaType } = useFormValues('visaType');
  const choose = useVisaChoice();
  // Receives the same list that VisaType offers below, so that both work from the same types.
  usePreselection(visaTypes);
  return (
    <ShadowViewer title={strings('selectVisaType')}>
      <VisaChoices label={strings('selectVisaType')}>
        <VisaType
          isEnable
          show_all_length
          resultVisaType={visaTypes}
          visaType={visaType}
          onModalVisaType={(chosen) => choose(chooseVisaType(chosen, 'global'))}
        />
      </VisaChoices>
    </ShadowViewer>
  );
}

function VisaOptions(offers: VisaOffersResult) {
  const { passportType } = useFormValues('passportType');
  const config = useAuthStore((state) => state.config);
  // Only the types to choose from are narrowed in view of the exemption. The full allTypes still
  // reaches the list, which looks up the visa of an option there.
  const visaTypes = worthwhileVisas(offers.visaTypes, offers.exemption);
  // In the list below, visaTypes must stay after the spread of offers, or the unfiltered types
  // would overwrite it.
  return (
    <ShadowViewer title={strings('selectVisaOption')}>
      <VisaChoices label={strings('selectVisaOption')}>
        <VisaOptionList {...offers} visaTypes={visaTypes} options={offeredNewVisas({ passportType }, config, offers.allTypes)} />
      </VisaChoices>
    </ShadowViewer>
  );
}
