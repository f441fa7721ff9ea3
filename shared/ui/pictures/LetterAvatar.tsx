import { LinearGradient } from 'expo-linear-gradient';
import { avatarColors } from '@/shared/domain/travellers/avatarColors';
import { NokoraBold } from '../fonts/fonts';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface LetterAvatarProps {
  letter: string;
  /** The diameter. */
  size: number;
  fontSize?: number;
  /** Doesn't turn small letters into capitals. */
  keepCase?: boolean;
}

/** Stands for somebody or something without a picture; the name beside it says who. */
export const LetterAvatar = ({ letter, size, fontSize = THEME.FONT_H2, keepCase }: LetterAvatarProps) => (
  <LinearGradient
    aria-hidden
    importantForAccessibility="no-hide-descendants"
    colors={avatarColors(letter)}
    style={[STYLES.center, { width: size, height: size, borderRadius: size / 2 }]}
  >
    <Text style={[NokoraBold, { fontSize, lineHeight: size, color: THEME.WHITE }]}>{keepCase ? letter : letter.toUpperCase()}</Text>
  </LinearGradient>
);
