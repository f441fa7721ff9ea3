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
  /** Keeps a small letter instead of making it a capital. */
  keepCase?: boolean;
}

/** A letter in a circle, for a person or thing without a picture. Screen readers skip it, because the name stands beside it. */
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
