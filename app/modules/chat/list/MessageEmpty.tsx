/*
 * Fills the place of the list while it has no rows, choosing by the list's state between a
 * spinner, an invitation to write and a reason why nothing is there. Spinner and box each fade in
 * with their own flag, since one replaces the other when loading ends.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { ListStateProps } from '@/shared/ui/lists/ListState';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useEntered } from '@/shared/ui/motion/useEntered';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useIsOpen } from '../room/chatRoom';

/**
 * Catalogue keys by state. The states `loading` and `ready` are missing because they are handled
 * before the lookup; any other state needs an entry here.
 */
const WORDS = { offline: 'firstSyncWaiting', ended: 'signInAgain', failed: 'Somethingwentwrongpleasetryagain' } as const;

/** Shown in a room without messages: either nobody has written, or the messages haven't reached this device yet. */
export function MessageEmpty({ state = 'failed' }: Pick<ListStateProps, 'state'>) {
  // The invitation to ask is left out where the application isn't in review, since the text field
  // is replaced there too.
  const isOpen = useIsOpen();
  const isLoading = state === 'loading';
  // Turns true only once loading is over, so the box grows from half its size when it appears and
  // not unseen behind the spinner.
  const isUp = useEntered(!isLoading);
  const isWaiting = useEntered(isLoading);
  return (
    <View aria-busy={isLoading} style={styles.place}>
      {isLoading ? (
        <MovingView style={[styles.waiting, { opacity: isWaiting ? 1 : 0 }]}>
          <Spinner size="large" color={THEME.WHITE} />
        </MovingView>
      ) : (
        <MovingView style={[styles.box, { opacity: isUp ? 1 : 0, transform: [{ scale: isUp ? 1 : 0.5 }] }]}>
          {state === 'ready' ? (
            <>
              <Text weight="bold" style={styles.title}>
                No messages here yet
              </Text>
              {isOpen && <Text style={styles.text}>Ask question or any support regarding your visa application</Text>}
            </>
          ) : (
            <Text style={styles.text}>{strings(WORDS[state])}</Text>
          )}
        </MovingView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...STYLES.center, flex: 1 },
  // Appears so slowly that nobody sees it where the messages are already on the device.
  waiting: moving(1_500, 'opacity'),
  box: {
    ...moving(150, 'opacity', 'transform'),
    width: 275,
    gap: 8,
    padding: 24,
    borderRadius: THEME.APPLE_CARD_RADIUS,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
  title: { fontSize: THEME.FONT_H5, textAlign: 'center', color: THEME.WHITE },
  text: { textAlign: 'center', color: THEME.WHITE },
});
