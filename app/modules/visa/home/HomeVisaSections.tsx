import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren, ReactNode } from 'react';
import { NewestRecords } from '@/app/modules/record_cards';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { useCertainDay } from '@/services/today';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { endsBefore, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { toDateKey } from '@/shared/utilities/dates';
import { useHookSnapshotVisaOnlineMovement } from '@/storage/sync/useSnapshotBackground';
import { ListVisaOnlineCard } from '../list/ListVisaOnlineCard';
import { useSubscribeVisa, useSubscribeVisaInvoice } from '../liveRecords';
import { useSubscribeVisaOnline } from '../localRecords';
import { useSecondApplications } from '../secondApplications';
import { VisaGrantCard } from './VisaGrantCard';

const DRAFTS = statusKeysOf('draft');
const IN_REVIEW = statusKeysOf('inReview', 'refused');
const VISAS = statusKeysOf('granted');

/** The newest applications with these statuses. Three are enough, since more than three look like three. */
function useNewest(status_keys: readonly number[], take = 3): VisaMovement[] {
  useHookSnapshotVisaOnlineMovement(useAuthStore(ownAccountOf));
  return useSubscribeVisaOnline({ status_keys }, take) ?? [];
}

/** Follows the payment of the newest draft: once it is paid for, it is no longer a draft. */
const usePayment = (newest: VisaMovement | undefined) => useSubscribeVisaInvoice(newest?.headerKey, newest?.arrival_header_key, newest?.invoice_id);

interface SectionProps {
  title: TextKey;
  applications: readonly VisaMovement[];
  /** The list that "View all" opens. */
  list: RouteParameters['VISA_HOME_TAB'];
  /** Shown above the card. */
  notice?: ReactNode;
}

function Section({ title, applications, list, ...rest }: PropsWithChildren<SectionProps>) {
  const navigation = useNavigation<Navigation>();
  useHookLanguage();
  return <NewestRecords {...rest} title={strings(title)} count={applications.length} onAll={() => openRoute(navigation, 'VISA_HOME_TAB', list)} />;
}

/**
 * Applications that the officers are reviewing or have refused, except where the traveller has applied again since. The children, for instance an
 * announcement, stand above the card.
 */
export function MyVisaInReviewsSection({ children }: PropsWithChildren) {
  const found = useNewest(IN_REVIEW, 20);
  const hasAppliedAgain = useSecondApplications(found);
  const applications = hasAppliedAgain ? found.filter((visa) => !hasAppliedAgain(visa)) : [];
  const [newest] = applications;
  usePayment(newest);
  return (
    <Section title="myVisaInReviews" applications={applications} list={{ filterOption: { status_keys: IN_REVIEW } }} notice={children}>
      {newest && <ListVisaOnlineCard item={newest} title={strings('dravelin')} />}
    </Section>
  );
}

/** Applications that are still drafts. The children, for instance a hint about the payment, stand below the card. */
export function MyVisaDraftsSection({ children }: { children?: (newest: VisaMovement) => ReactNode }) {
  const title = useEdition() === 'global' ? 'myVisaDrafts' : 'dravelin';
  const applications = useNewest(DRAFTS);
  const [newest] = applications;
  useSubscribeVisa();
  usePayment(newest);
  return (
    <Section title="myVisaDrafts" applications={applications} list={{ title: strings(title), filterOption: { status_keys: DRAFTS } }}>
      {newest && <ListVisaOnlineCard item={newest} />}
      {newest && children?.(newest)}
    </Section>
  );
}

/** The visas with which somebody can still enter. */
export function MyGrantedVisaSection() {
  const day = toDateKey(useCertainDay())!;
  const applications = useNewest(VISAS, 20).filter((visa) => !endsBefore(visa, day));
  const [newest] = applications;
  return (
    <Section title="myGrantedVisa" applications={applications} list={{ filterOption: { status_keys: VISAS } }}>
      {newest && <VisaGrantCard item={newest} />}
    </Section>
  );
}
