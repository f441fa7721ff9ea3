import { ActivityIndicator, View } from 'react-native';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import { STYLES } from '@/shared/ui/styles';
import type { SubmissionListParams } from '@/shared/routes';
import { ArrivalCard } from './ArrivalCard';
import { useExpiryKey } from './useExpiryKey';
import { useSubmissions } from './useSubmissions';

/** The account's declarations as the server has them, whichever device they were made on. */
export function SubmissionList({ type, dateExpiredKey, cardType, isSubmitted, isDraft }: SubmissionListParams) {
  const expiryKey = useExpiryKey();
  const { list, isLoadingMore } = useSubmissions({ type_key: type?.key, expiryKey: dateExpiredKey, cardType, isSubmitted, isDraft });
  return (
    <MyFlashList
      {...list}
      renderItem={({ item }) => <ArrivalCard item={item} expire_date_key={expiryKey} />}
      ListFooterComponent={<View style={STYLES.fake168}>{isLoadingMore && <ActivityIndicator style={STYLES.fake} />}</View>}
    />
  );
}
