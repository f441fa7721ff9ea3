/*
 * Puts together the visa page of a declaration from the traveller's header, the contact card,
 * notices about visas they already have, and the cards to choose from. The visa offers and the
 * traveller's own visas are loaded separately, and the choices wait for both as well as for the
 * outdated applications. The header and the contact card don't wait.
 */
import { StyleSheet, View } from 'react-native';
import { useForm } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { Skeleton } from '@/shared/ui/lists/Skeleton';
import { ApplicantHeaderCard } from '../traveller/ApplicantHeaderCard';
import { ContactCard } from '../traveller/ContactCard';
import { EarlierApplications, UnknownApplications, useOutdatedApplications } from './EarlierApplications';
import { ExistingVisa } from './ExistingVisa';
import { FormNote } from './FormNote';
import { GlobalVisaChoice } from './GlobalVisaChoice';
import { MainlandVisaChoice } from './MainlandVisaChoice';
import { useServingVisas } from './ownVisas';
import { isExpected, useVisaOffers } from './useVisaOffers';
import { VisaApplications } from './VisaApplications';
import { VisaDocuments } from './VisaDocuments';

/**
 * The choice component differs by edition, but both receive the same offers as props.
 */
const CHOICE = { global: GlobalVisaChoice, mainland: MainlandVisaChoice };

/**
 * The page of a declaration where travellers choose how they enter: with which visa, or without one. Where the form doesn't let them choose, the page
 * can only be read.
 */
export function ArrivalVisaStep() {
  const { is_member_form, disable_visa } = useForm();
  // Only the inner view is dimmed, so the header and the note that explains the block stay at full
  // strength.
  return (
    <View style={disable_visa && styles.still}>
      <ApplicantHeaderCard hide_visa />
      {disable_visa && <FormNote description={strings('notEligibleForVisa')} />}
      <View {...outOfReach(disable_visa)} style={disable_visa && styles.pale}>
        {!is_member_form && <ContactCard />}
        <Choices />
      </View>
    </View>
  );
}

function Choices() {
  const offers = useVisaOffers();
  const own = useServingVisas();
  // Both kinds are listed under one note, apart from the free visas, which can still be chosen
  // when the offers are online.
  const declared = [...own.declared, ...own.promised];
  const outdated = useOutdatedApplications();
  const Choice = CHOICE[useEdition()];
  // Waiting for all three keeps notices from pushing the cards down while someone is about to
  // press one. A search that ended as unknown doesn't stop the page: it adds a notice with a retry
  // above the choices.
  if (offers.isExpected || [own, outdated].some(isExpected)) return <Skeleton rows={3} />;
  return (
    <>
      {own.isUnknown && <UnknownApplications onRetry={own.refetch} />}
      {own.free.length > 0 &&
        // Whoever can't apply online can't choose an application either.
        (offers.isOnline ? (
          <VisaApplications applications={own.free.map(({ visa }) => visa)} />
        ) : (
          <EarlierApplications visas={own.free} note="appliedAlready" />
        ))}
      {declared.length > 0 && <EarlierApplications visas={declared} note="declaredAlready" />}
      {!!outdated.data?.length && <EarlierApplications visas={outdated.data} note="onlyForPassport" />}
      <Choice {...offers} />
      <ExistingVisa />
      <VisaDocuments isExempt={offers.exemption !== null} />
    </>
  );
}

/**
 * With pointerEvents set to none, neither the view nor its children receive touches.
 */
const styles = StyleSheet.create({ still: { pointerEvents: 'none' }, pale: { opacity: 0.5 } });
