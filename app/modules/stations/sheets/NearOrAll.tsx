/*
 * Renders two options as a radio group, of which the one matching isNearby is marked. A press
 * reports the option's own value instead of toggling, so pressing the marked option again reports
 * the same value.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';

/**
 * Each label is both the key of the translation and the React key, so the labels must differ. The
 * "as const" keeps them as literal types for strings().
 */
const WAYS = [
  { label: 'Near', isNear: true },
  { label: 'AllStations', isNear: false },
] as const;

/** Switches between the stations near a place and all stations of the province. */
export const NearOrAll = ({ isNearby, onChange }: { isNearby: boolean; onChange: (isNearby: boolean) => void }) => (
  <View role="radiogroup" aria-label={strings('Findstation')} style={styles.frame}>
    {WAYS.map(({ label, isNear }) => (
      <PressableScale
        key={label}
        accessibilityRole="radio"
        aria-checked={isNear === isNearby}
        onPress={() => onChange(isNear)}
        style={[styles.way, isNear === isNearby && styles.chosen]}
      >
        <Text weight="bold" numberOfLines={1} style={styles.label}>
          {strings(label)}
        </Text>
      </PressableScale>
    ))}
  </View>
);

/**
 * The frame's padding of 2 leaves a narrow border around the chosen option, which stands out by
 * its shadow and white background.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row', padding: 2, borderRadius: 8, backgroundColor: THEME.SEARCH_BG },
  way: { ...STYLES.center, minHeight: 40, paddingHorizontal: 14, borderRadius: 6 },
  chosen: { ...STYLES.shadow_facebook, backgroundColor: THEME.WHITE },
  label: { fontSize: THEME.FONT_H7 },
});
