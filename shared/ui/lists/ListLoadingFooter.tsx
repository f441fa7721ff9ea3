import { StyleSheet } from 'react-native';
import { moving, MovingView } from '../motion/moving';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';

interface ListLoadingFooterProps {
  loadingMore?: boolean;
  /** How much stays free under the last row, for what lies over the foot of the screen. */
  height?: number;
}

/** Room under the last row of a list, in which a sign turns while the next page is on its way. */
export const ListLoadingFooter = ({ loadingMore, height = 100 }: ListLoadingFooterProps) => (
  <MovingView aria-busy={Boolean(loadingMore)} style={[styles.footer, { height, opacity: loadingMore ? 1 : 0 }]}>
    {loadingMore && <Spinner />}
  </MovingView>
);

const styles = StyleSheet.create({ footer: { ...STYLES.center, ...moving(250, 'opacity', 'height') } });
