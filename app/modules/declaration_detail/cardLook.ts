import type { ViewStyle } from 'react-native';
import { STYLES } from '@/shared/ui/theme/styles';
import { THEME } from '@/shared/ui/theme/theme';

export const CARD_WIDTH = 300;
export const CODE_SIZE = 220;

/** The look of the card that is shown at the border. Longer texts, as in Khmer, make the card higher. */
export const cardLook: ViewStyle = {
  ...STYLES.shadow_facebook,
  alignItems: 'center',
  gap: 4,
  width: CARD_WIDTH,
  minHeight: (CARD_WIDTH * 16) / 9,
  padding: 16,
  borderRadius: THEME.CARD_RADIUS,
  overflow: 'hidden',
  backgroundColor: THEME.WHITE,
};
