/*
 * Turns the route's parameters into a query for useSubmissions and shows the result as cards, with
 * a footer that tells when more are loading.
 */
import { ListLoadingFooter } from '@/shared/ui/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import type { SubmissionListParams } from '@/shared/routes';
import { ArrivalCard } from './ArrivalCard';
import { useExpiryKey } from './useExpiryKey';
import { useSubmissions } from './useSubmissions';

/** The account's declarations as the server has them, whichever device they were made on. */
export function SubmissionList({ type, dateExpiredKey, cardType, isSubmitted, isDraft }: SubmissionListParams) {
  // Two different days are in play: this one goes to the cards, while dateExpiredKey from the
  // parameters goes into the query.
  const expiryKey = useExpiryKey();
  const { list, isLoadingMore } = useSubmissions({ type_key: type?.key, expiryKey: dateExpiredKey, cardType, isSubmitted, isDraft });
  return (
    <MyFlashList
      {...list}
      renderItem={({ item }) => <ArrivalCard item={item} expire_date_key={expiryKey} />}
      ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
    />
  );
}
