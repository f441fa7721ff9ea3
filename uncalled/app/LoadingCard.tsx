import { View } from 'react-native';
import { Skeleton } from '@/shared/ui/lists/Skeleton';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';

/** Shown in place of a form's pages until the traveller is known. */
export const LoadingCard = ({ backgroundColor }: { backgroundColor?: string }) => (
  <View style={{ paddingHorizontal: usePagePadding() }}>
    <Skeleton rows={1} backgroundColor={backgroundColor} />
  </View>
);
