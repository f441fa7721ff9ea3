import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { Glyph } from './Glyph';
import { moving, MovingView } from './motion/moving';
import { useEntered } from './motion/useEntered';
import { STYLES } from './styles';
import { Text } from './Text';
import { THEME } from './theme';
import { useIsOffline } from './useIsOffline';

/** Says quietly that there is no connection, over the foot of what holds it: nothing moves when it comes and goes. Its children stand at its end. */
export function OfflineLine({ text = 'offlineForm', children }: PropsWithChildren<{ text?: TextKey }>) {
  const isOffline = useIsOffline();
  const isUp = useEntered(isOffline);
  return (
    <View role="status" style={styles.place}>
      {isOffline && (
        <MovingView style={[styles.line, { opacity: isUp ? 1 : 0 }]}>
          <Glyph name="cloud-offline-outline" size={20} color={THEME.WHITE} />
          <Text style={styles.text}>{strings(text)}</Text>
          {children}
        </MovingView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 12, right: 12, bottom: 12, alignItems: 'center', pointerEvents: 'box-none' },
  line: {
    ...STYLES.rows,
    ...moving(250, 'opacity'),
    gap: 8,
    maxWidth: 520,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: THEME.CARD_RADIUS,
    backgroundColor: 'rgba(32,33,36,.85)',
  },
  text: { flexShrink: 1, fontSize: THEME.FONT_P, color: THEME.WHITE },
});
