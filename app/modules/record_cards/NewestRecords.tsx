import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { THEME } from '@/shared/ui/theme/theme';
import { RecordsHeading } from './RecordsHeading';

interface NewestRecordsProps {
  title: string;
  /** The number of records. More than three look like three. */
  count: number;
  onAll: () => void;
  /** Shown above the card. */
  notice?: ReactNode;
}

/** The newest record of a kind, as a card on a pile of the others. Without a record nothing shows. */
export function NewestRecords({ title, count, onAll, notice, children }: PropsWithChildren<NewestRecordsProps>) {
  if (count === 0) return null;
  return (
    <View>
      <RecordsHeading title={title} onAll={onAll} />
      {notice}
      {children}
      {count > 1 && <View style={styles.second} />}
      {count > 2 && <View style={styles.third} />}
    </View>
  );
}

const edge = { height: 6, borderBottomLeftRadius: THEME.CARD_RADIUS, borderBottomRightRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE };

const styles = StyleSheet.create({
  second: { ...edge, marginHorizontal: 20, opacity: 0.8 },
  third: { ...edge, marginHorizontal: 28, opacity: 0.5 },
});
