/*
 * Shows the sights in a sheet over the map, each with a strip of photos and a few lines of text.
 * The current stand of the sheet is kept here because two things change it: the sheet itself
 * through `onStand`, and the list when it is scrolled. Choosing a sight is passed to the parent
 * through `onPress`, and nothing about the choice is stored here.
 */
import { type ReactNode, useState } from 'react';
import { FlatList, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Temple } from '@/shared/domain/records/places';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { ListState } from '@/shared/ui/lists/ListState';
import { MapSheet } from '@/shared/ui/map/MapSheet';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';

interface ListNearPinByBottomSheetProps {
  data: readonly Temple[];
  onPress: (item: Temple) => void;
  /** Stands on the upper edge of the sheet and moves with it. */
  riding: ReactNode;
}

/**
 * A stand is a position in the list in use, counted from 0. Phones have stands 0 to 2 and tablets
 * 0 to 3. The editions differ only in the highest stand on phones.
 */
const PHONE_HEIGHTS = { global: [0.15, 0.5, 0.9], mainland: [0.15, 0.5, 0.7] };
const TABLET_HEIGHTS = [0.25, 0.5, 0.85, 0.92];

/** The sights of the map as a list. */
export function ListNearPinByBottomSheet({ data, onPress, riding }: ListNearPinByBottomSheetProps) {
  const { isTablet } = useOrientation();
  const edition = useEdition();
  // Starts at the lowest stand. Scrolling the list past an offset of 8 raises it to 1, but only
  // from 0: an offset of 9 at stand 0 opens the sheet to 1, while at stand 2 it changes nothing.
  // Without that check, scrolling would pull a fully opened sheet back down.
  const [stand, setStand] = useState(0);
  return (
    <MapSheet
      heights={isTablet ? TABLET_HEIGHTS : PHONE_HEIGHTS[edition]}
      stand={stand}
      onStand={setStand}
      label={strings('TouristSights')}
      header={
        <Text weight="semi" subheading style={styles.heading}>
          {strings('TouristSights')}
        </Text>
      }
      riding={riding}
    >
      <FlatList
        data={data}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <RenderItem item={item} onPress={() => onPress(item)} />}
        initialNumToRender={4}
        showsVerticalScrollIndicator={false}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          // The sheet opens further when the person scrolls the list.
          if (contentOffset.y > 8 && stand === 0) setStand(1);
        }}
        ListEmptyComponent={<ListState state="ready" />}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
    </MapSheet>
  );
}

/**
 * Photos and text call the same `onPress`. The photos are kept out of the accessibility tree and
 * the tab order, so a screen reader or a keyboard meets one button per sight instead of one per
 * photo. The double negation matters for an empty list: a bare length of 0 would be rendered as
 * text outside a `Text`, which React Native rejects. The index in the key keeps photos with equal
 * keys apart.
 */
function RenderItem({ item: { photo, title, tour, short_description }, onPress }: { item: Temple; onPress: () => void }) {
  return (
    <View style={styles.item}>
      {!!photo?.length && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
          {photo.map(({ key, downloadUrl }, index) => (
            <Pressable key={`${key}_${index}`} accessible={false} tabIndex={-1} onPress={onPress}>
              <TransformImageView source={{ uri: downloadUrl }} instead={IMAGES.KOH_KONG} size="680" style={styles.photo} />
            </Pressable>
          ))}
        </ScrollView>
      )}
      <PressableScale haptic disableScale onPress={onPress} style={styles.words}>
        <Text weight="bold" numberOfLines={1} style={styles.title}>
          {title?.trim()}
        </Text>
        <Text numberOfLines={2} style={styles.quiet}>
          {strings('Tour')}: {tour?.trim()}
        </Text>
        <Text numberOfLines={2} style={styles.quiet}>
          {short_description?.trim()}
        </Text>
      </PressableScale>
    </View>
  );
}

/**
 * The gap between the white items lets the background of the list show through as a divider. The
 * bottom padding lets the last item scroll clear of the lower edge.
 */
const styles = StyleSheet.create({
  heading: { paddingHorizontal: 12, paddingBottom: 12, fontSize: THEME.FONT_H2 },
  list: { flex: 1, backgroundColor: THEME.FACEBOOK_BACKGROUND },
  content: { gap: 12, paddingBottom: 80 },
  item: { paddingVertical: 12, backgroundColor: THEME.WHITE },
  photos: { gap: 12, paddingHorizontal: 12 },
  photo: { ...STYLES.center, width: 200, height: 150, borderRadius: THEME.RADIUS },
  words: { gap: 4, paddingTop: 8, paddingHorizontal: 12 },
  title: { fontSize: THEME.FONT_H3 },
  quiet: { color: THEME.SUB_TEXT },
});
