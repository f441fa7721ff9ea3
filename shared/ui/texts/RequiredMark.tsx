import type { TextProps } from 'react-native';
import { STYLES } from '../theme/styles';
import { Text } from './Text';

/** The star after the name of a field that must be filled in. */
export const RequiredMark = (props: Pick<TextProps, 'aria-hidden'>) => (
  <Text {...props} style={STYLES.star}>
    {'\u00a0*'}
  </Text>
);
