import { ActivityIndicator, StyleSheet } from 'react-native';
import { moving, MovingView } from './motion/moving';
import { STYLES } from './styles';

/** Room under the last row of a list, in which a sign turns while the next page is on its way. */
export const ListLoadingFooter = ({ loadingMore }: { loadingMore?: boolean }) => (
  <MovingView aria-busy={Boolean(loadingMore)} style={[styles.footer, { opacity: loadingMore ? 1 : 0 }]}>
    <ActivityIndicator />
  </MovingView>
);

const styles = StyleSheet.create({ footer: { ...STYLES.center, ...moving(150, 'opacity'), minHeight: 100 } });
