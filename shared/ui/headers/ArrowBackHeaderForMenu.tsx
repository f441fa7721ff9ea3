/*
 * Passes a badge to `Header` as its children, which `Header` draws to the right of the title. The
 * current look sets the weight of the title, and decides whether the badge may show a username and
 * react to a long press.
 */
import { Pressable, StyleSheet } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { FontGSansSemiBold } from '../fonts/fonts';
import { Header, type HeaderProps } from './Header';
import { IMAGES } from '../pictures/images';
import { getLook } from '../theme/looks';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';
import { TransformImageView } from '../pictures/TransformImageView';

interface ArrowBackHeaderForMenuProps extends HeaderProps {
  /** The account that is signed in. */
  user?: { fullName?: string | null; username?: string | null; socialPhotoUrl?: string | null } | null;
  /** Called when somebody has held the badge with the account for a second. */
  onClearAllData?: () => void;
}

/** The header of the main tabs, with the title and the signed-in account. */
export function ArrowBackHeaderForMenu({ user, onClearAllData, ...header }: ArrowBackHeaderForMenuProps) {
  const { hasFullBadge, titleWeight } = getLook();
  // `||` also skips empty strings. With an empty `fullName` and the username "dara", the badge
  // shows "DARA" if the look has the full badge, and otherwise "Guest".
  const name = user?.fullName || (hasFullBadge && user?.username?.toLocaleUpperCase()) || 'Guest';
  // Only a long press has a handler, so a short touch calls nothing.
  return (
    <Header {...header} weight={titleWeight}>
      {user && (
        <Pressable
          disabled={!hasFullBadge || !onClearAllData}
          accessibilityRole="button"
          accessibilityHint={strings('clearAllCaches')}
          delayLongPress={1000}
          onLongPress={onClearAllData}
          style={styles.badge}
        >
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <TransformImageView source={user.socialPhotoUrl ? { uri: user.socialPhotoUrl } : IMAGES.AVATAR_ACCOUNT} size="200" style={styles.picture} />
        </Pressable>
      )}
    </Header>
  );
}

/**
 * A long name is cut off, because it may shrink. The radius of 18 makes the picture of 35 by 35
 * round.
 */
const styles = StyleSheet.create({
  badge: { ...STYLES.rows, gap: 8, maxWidth: '55%', minHeight: 44, marginHorizontal: 8 },
  name: { ...FontGSansSemiBold, flexShrink: 1, fontSize: THEME.FONT_H7 },
  picture: { width: 35, height: 35, borderRadius: 18, backgroundColor: THEME.BACKGROUND_IMAGE },
});
