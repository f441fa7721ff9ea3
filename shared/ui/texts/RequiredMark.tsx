import type { TextProps } from 'react-native';
import { STYLES } from '../theme/styles';
import { Text } from './Text';

/** Stands behind the name of what has to be filled in. */
export const RequiredMark = (props: Pick<TextProps, 'aria-hidden'>) => (
  <Text {...props} style={STYLES.star}>
    {'\u00a0*'}
  </Text>
);
