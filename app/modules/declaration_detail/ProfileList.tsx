/*
 * Draws a group's travellers as a row of tabs that scrolls sideways, with a picture, the name and,
 * for those who aren't ready, a sign and the status in words. The component keeps no selection of
 * its own: the parent hands in the shown record and gets the pressed one back through the
 * callback. Once the new selection is rendered, an effect scrolls its tile towards the middle.
 * That position is calculated, not measured, so it depends on the styles using the same tile width
 * and gap.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isReady } from '@/shared/domain/travellers/groupTravellers';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { LetterAvatar } from '@/shared/ui/pictures/LetterAvatar';
import { notReadySign } from '@/shared/ui/texts/notReady';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

interface ProfileListProps {
  /** The group's name. Left out where the head of the page already shows it. */
  groupName?: string | null;
  items: readonly ArrivalMovement[];
  /**
   * Should be the very object that stands in the items, because its place is looked up by
   * identity. A copy with the same key is still highlighted, but the strip then scrolls to its
   * start.
   */
  selectedItem: ArrivalMovement;
  onSelectedItem: (item: ArrivalMovement) => void;
}

/**
 * Used for the layout and for the scroll position alike. A tile with another real width would end
 * up away from the middle.
 */
const TILE = 84;
const GAP = 4;

/** The travellers of a group. The list scrolls to the traveller who is shown. */
export function ProfileList({ groupName, items, selectedItem, onSelectedItem }: ProfileListProps) {
  const strip = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const place = items.indexOf(selectedItem);
  // Takes the middle of the tile minus half the window. With a width of 390, place 4 gives 4.5 *
  // 88 - 195 = 201, while place 0 gives -151, which is raised to 0. The window's width is a
  // dependency, so turning the device centres the tile again.
  useEffect(() => strip.current?.scrollTo({ x: Math.max(0, (place + 0.5) * (TILE + GAP) - width / 2) }), [place, width]);
  return (
    <View style={styles.box}>
      {groupName && <Text weight="bold" numberOfLines={1} style={styles.title}>{`${withColon(strings('groupName'))}${groupName}`}</Text>}
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} role="tablist" contentContainerStyle={styles.strip}>
        {items.map((item) => {
          // A missing name leaves no empty line. With neither name, the word for "Unknown" takes
          // their place and also gives the avatar its letter.
          const names = [item.surname, item.givenName].filter(Boolean);
          const lines = names.length > 0 ? names : [strings('Unknown')];
          const isSelected = item.key === selectedItem.key;
          // Null for a ready traveller, which leaves out both the glyph and the status text.
          const sign = isReady(item) ? null : notReadySign(item.status);
          return (
            <PressableScale key={item.key} haptic role="tab" aria-selected={isSelected} onPress={() => onSelectedItem(item)} style={styles.tile}>
              <View style={[styles.ring, isSelected && styles.selected]}>
                <LetterAvatar letter={Array.from(lines[0] ?? '')[0] ?? 'U'} size={50} />
                {item.photo?.downloadUrl && <TransformImageView source={{ uri: item.photo.downloadUrl }} size="200" placeholder={null} style={styles.photo} />}
                {sign && <Glyph {...sign} size={22} style={styles.mark} />}
              </View>
              {/* Families share a surname, so a long one must not push the given name out. */}
              {lines.map((line, index) => (
                <Text
                  key={index}
                  numberOfLines={index === lines.length - 1 ? 2 : 1}
                  weight={isSelected ? 'semi' : undefined}
                  style={[styles.name, isSelected && styles.selectedName]}
                >
                  {line}
                </Text>
              ))}
              {sign && (
                <Text weight="semi" style={[styles.state, { color: sign.color }]}>
                  {getArrivalStatusText(item.status)}
                </Text>
              )}
            </PressableScale>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The ring has its border on every tile and selection changes just the colour, so nothing moves.
 * Inside the border 56 of the 60 points remain, and an offset of 3 puts the photo of 50 exactly
 * over the letter.
 */
const styles = StyleSheet.create({
  box: { gap: 4, paddingTop: 12, backgroundColor: THEME.WHITE, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  title: { fontSize: THEME.FONT_H6, paddingHorizontal: 16 },
  strip: { gap: GAP, paddingHorizontal: 8, paddingBottom: 8 },
  tile: { alignItems: 'center', gap: 4, width: TILE, padding: 4 },
  ring: { ...STYLES.center, width: 60, height: 60, borderWidth: 2, borderColor: THEME.TRAN, borderRadius: 30 },
  selected: { borderColor: THEME.LINK },
  // The letter shows when the photo can't be loaded.
  photo: { position: 'absolute', top: 3, left: 3, width: 50, height: 50, borderRadius: 25 },
  mark: { position: 'absolute', top: -2, right: -2, borderRadius: 11, backgroundColor: THEME.WHITE },
  state: { fontSize: THEME.FONT_S, textAlign: 'center' },
  name: { fontSize: THEME.FONT_S, textAlign: 'center' },
  selectedName: { color: THEME.LINK },
});
