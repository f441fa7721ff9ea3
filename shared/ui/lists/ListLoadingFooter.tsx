import { StyleSheet } from 'react-native';
import { moving, MovingView } from '../motion/moving';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';

interface ListLoadingFooterProps {
  loadingMore?: boolean;
  /** The free room under the last row. Buttons or a tab bar may cover the bottom of the screen. */
  height?: number;
}

/** Free room under the last row of a list. A turning sign appears there while the next page is loading. */
export const ListLoadingFooter = ({ loadingMore, height = 100 }: ListLoadingFooterProps) => (
  <MovingView aria-busy={Boolean(loadingMore)} style={[styles.footer, { height, opacity: loadingMore ? 1 : 0 }]}>
    {loadingMore && <Spinner />}
  </MovingView>
);

const styles = StyleSheet.create({ footer: { ...STYLES.center, ...moving(250, 'opacity', 'height') } });
