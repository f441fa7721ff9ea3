/*
 * Offers signing in or out in two looks, an outlined button and a menu row, both with the same
 * props. Neither keeps state: the caller says whether someone is signed in and whether a change is
 * running. There is one `onPress` for both directions, so the caller must also choose which one to
 * run.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { MenuCard } from '@/shared/ui/buttons/MenuCard';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

interface LogOutButtonProps {
  /**
   * Chooses only the wording, and in the row the icon.
   */
  isSignedIn: boolean;
  /** Whether a sign-in or sign-out is running. */
  process: boolean;
  onPress: () => void;
}

/** The button to sign in or out. */
export function LogOutButton({ isSignedIn, process, onPress }: LogOutButtonProps) {
  // While the change runs, the button is disabled, so a second press can't start another one. The
  // text stays and the spinner joins it.
  return (
    <PressableScale disabled={process} aria-busy={process} onPress={onPress} style={styles.button}>
      <Text weight="semi" style={styles.text}>
        {strings(isSignedIn ? 'SignOut' : 'signIn')}
      </Text>
      {process && <Spinner size="small" color={THEME.LINK} />}
    </PressableScale>
  );
}

/** The same button as a row of the menu. */
export function LogOutRow({ isSignedIn, process, onPress }: LogOutButtonProps) {
  // `as const` keeps the title and icon as exact literals rather than plain strings.
  const menu = isSignedIn ? ({ title: 'SignOut', icon: 'log-out-outline' } as const) : ({ title: 'signIn', icon: 'log-in-outline' } as const);
  // The row is alone in its card, so it is also the last one.
  return (
    <View style={STYLES.card}>
      <MenuCard menu={{ ...menu, glyphSet: 'ionicons', isLast: true }} loading={process} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    ...STYLES.rows,
    alignSelf: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 32,
    borderWidth: 1,
    borderColor: THEME.LINK,
    borderRadius: THEME.RADIUS_BUTTON,
    backgroundColor: THEME.WHITE,
  },
  text: { fontSize: THEME.FONT_H6, color: THEME.LINK },
});
