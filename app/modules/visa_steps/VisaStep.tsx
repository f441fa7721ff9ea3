/*
 * Puts the visa page together from its cards. The head and the contact card show at once; the rest
 * waits until neither the offers nor the earlier applications are expected any more.
 */
import { useForm } from '@/app/modules/form';
import { useEdition } from '@/services/edition/current';
import { Skeleton } from '@/shared/ui/Skeleton';
import { ApplicantHeaderCard } from './ApplicantHeaderCard';
import { ContactCard } from './ContactCard';
import { ExistingVisa } from './ExistingVisa';
import { GlobalVisaChoice } from './GlobalVisaChoice';
import { MainlandVisaChoice } from './MainlandVisaChoice';
import { isExpected, useVisaOffers } from './useVisaOffers';
import { useApplications, VisaApplications } from './VisaApplications';
import { VisaDocuments } from './VisaDocuments';

/**
 * Both components take the same offers, so the page can pick one by edition. As constants they
 * keep their identity between renders, and the chosen one is not mounted anew.
 */
const CHOICE = { global: GlobalVisaChoice, mainland: MainlandVisaChoice };

/** The page of a declaration on which travellers say how they may enter. */
export function VisaStep() {
  const { is_member_form } = useForm();
  const offers = useVisaOffers();
  const applications = useApplications();
  const Choice = CHOICE[useEdition()];
  // A member's form leaves out the contact card. For the documents, any `exemption` other than
  // null counts as exempt, whether or not it was chosen.
  return (
    <>
      <ApplicantHeaderCard hide_visa />
      {!is_member_form && <ContactCard />}
      {offers.isExpected || isExpected(applications) ? (
        <Skeleton rows={3} />
      ) : (
        <>
          {!!applications.data?.length && <VisaApplications applications={applications.data} />}
          <Choice {...offers} />
          <ExistingVisa />
          <VisaDocuments isExempt={offers.exemption !== null} />
        </>
      )}
    </>
  );
}
