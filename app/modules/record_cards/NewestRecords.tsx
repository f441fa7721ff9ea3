import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { THEME } from '@/shared/ui/theme/theme';
import { RecordsHeading } from './RecordsHeading';

interface NewestRecordsProps {
  title: string;
  /** How many there are. More than three look like three. */
  count: number;
  onAll: () => void;
  /** Above the card. */
  notice?: ReactNode;
}

/** The newest record of a kind, on the edges of those below it. Without one there is nothing at all. */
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
