/*
 * Explains why the list has no rows and offers ways on: an emergency call, the nearest station
 * and, in some states, a retry.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { Button } from '@/shared/ui/buttons/Button';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { emergencyCall } from '../emergencyCall';

/**
 * The state has no 'loading', so the caller must deal with that case before it renders this.
 */
interface NoStationsProps {
  state: 'ready' | 'offline' | 'failed';
  kindKey: number;
  onRetry: () => void;
  onNearest: () => void;
}

/**
 * Has an entry for every state of the props; a new state needs its words here too.
 */
const WORDS = { ready: 'noStationHere', offline: 'checkConnectTitle', failed: 'Somethingwentwrongpleasetryagain' } as const;

/** Shown in place of an empty list. The emergency number comes first, since a small phone shows only the first lines. */
export function NoStations({ state, kindKey, onRetry, onNearest }: NoStationsProps) {
  // The kind goes along so that the call can suit the chosen category. The refresh button is left
  // out for 'ready', where the empty list is itself the answer.
  const { text, onPress } = emergencyCall(kindKey);
  return (
    <View style={styles.page}>
      <View style={styles.first}>
        <Text weight="semi" style={styles.words}>
          {strings(WORDS[state])}
        </Text>
        <Button kind="destructive" icon="call" label={text} onPress={onPress} style={styles.call} />
      </View>
      <Button kind="quiet" icon="navigate-outline" label={strings('nearestStation')} onPress={onNearest} />
      {state !== 'ready' && <Button kind="quiet" icon="refresh" label={strings('Refresh')} onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 12 },
  first: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, fontSize: THEME.FONT },
  call: { flexShrink: 1 },
});
