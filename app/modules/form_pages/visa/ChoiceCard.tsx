/*
 * Draws one option of a radio group: a ring with a dot, a title row with badge and price, then
 * facts, description and whatever children are passed in. The card holds no state of its own. The
 * parent says whether it is selected and reacts to the press, and the surrounding ChoiceGroup
 * tells it through context whether a required choice is missing.
 */
import { type PropsWithChildren, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { IsMissing } from './ChoiceGroup';

interface ChoiceCardProps {
  /** The name of a card that shows only pictures, for screen readers. */
  label?: string;
  /**
   * Without a title the whole title row is left out, including aside and badge, and the content is
   * centred vertically against the ring.
   */
  title?: string;
  /** The price, on the right of the title. */
  aside?: string;
  description?: string;
  /** Facts by which people compare the choices. */
  facts?: string;
  /**
   * The background is tinted even on a card that can't be pressed, although such a card has no
   * ring.
   */
  isSelected: boolean;
  /** Leaves out the line under the card. */
  isLast?: boolean;
  /** Without this function the card can't be pressed. */
  onPress?: () => void;
  /** A sign beside the title. */
  badge?: ReactNode;
}

/** One of several cards, of which only one can be chosen. */
export function ChoiceCard({ label, title, aside, description, facts, isSelected, isLast, onPress, badge, children }: PropsWithChildren<ChoiceCardProps>) {
  // Outside a ChoiceGroup this is the context's default, false, so the ring isn't red.
  const isMissing = useContext(IsMissing);
  // The presence of onPress decides several things together: whether the card is enabled, whether
  // it is a radio for screen readers, whether it reports a checked state, and whether it has a
  // ring. In the ring's style list the red of a missing choice comes last, so it overrides the
  // colour of a selected ring.
  return (
    <PressableScale
      disabled={!onPress}
      accessibilityRole={onPress ? 'radio' : 'none'}
      accessibilityLabel={label}
      aria-checked={onPress && isSelected}
      onPress={onPress}
      style={[styles.card, !title && styles.pictures, isSelected && styles.selected, !isLast && styles.separated]}
    >
      {onPress && <View style={[styles.ring, isSelected && styles.ringSelected, isMissing && styles.wrong]}>{isSelected && <View style={styles.dot} />}</View>}
      <View style={styles.texts}>
        {!!title && (
          <View style={styles.titleRow}>
            <Text weight="bold" style={styles.title}>
              {title}
            </Text>
            {badge}
            {!!aside && (
              <Text weight="bold" style={styles.aside}>
                {aside}
              </Text>
            )}
          </View>
        )}
        {!!facts && (
          <Text weight="semi" style={styles.facts}>
            {facts}
          </Text>
        )}
        {!!description && <Text style={styles.description}>{description}</Text>}
        {children}
      </View>
    </PressableScale>
  );
}

/**
 * The ring is 22 wide with a border of 2 on each side, which leaves 18 inside; the centred dot of
 * 10 then has 4 around it. In the title row only the title may shrink, so a long title wraps and
 * the price keeps its full width at the right edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  pictures: { alignItems: 'center' },
  selected: { backgroundColor: THEME.LIGHT_BLUE },
  separated: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  ring: { ...STYLES.center, width: 22, height: 22, marginTop: 1, borderWidth: 2, borderRadius: 11, borderColor: THEME.SUB_TITLE, backgroundColor: THEME.WHITE },
  ringSelected: { borderColor: THEME.LINK },
  wrong: { borderColor: THEME.RED },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: THEME.LINK },
  texts: { flex: 1, gap: 4 },
  titleRow: { ...STYLES.rows, gap: 8, alignItems: 'flex-start' },
  title: { flexShrink: 1, fontSize: THEME.FONT_H6 },
  aside: { flexShrink: 0, marginLeft: 'auto', fontSize: THEME.FONT_H6, color: THEME.BLUE_LABEL },
  facts: { fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
  description: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
});
