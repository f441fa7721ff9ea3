/*
 * Shows one sight from the record that the route brings along; no query for the record runs here.
 * The record's position goes through placeOf to directionsTo, and the resulting link decides
 * whether the directions button appears. The date, the embedded map and the photo strip are also
 * left out when their field is empty, while the fact rows stay in place. The photo heading hands
 * the same photo array and title on to the route "DETAIL_TEMPLE_IMAGE".
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FastImageWithViewing } from '@/app/modules/attachments';
import { directionsTo, onLink } from '@/services/links';
import type { GlyphName, GlyphSet } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { MarkupText } from '@/shared/ui/texts/MarkupText';
import { useOrientation } from '@/shared/ui/screen/OrientationProvider';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { EmbeddedMap } from './EmbeddedMap';
import { placeOf } from './placeOf';

/**
 * These names index the record in data[field], so each has to be a field of Temple whose value
 * Info can show as text.
 */
type Fact = 'reign' | 'style' | 'religion' | 'tour' | 'open_hour';

/**
 * The order here is the order of the rows on the page. An entry without a fourth element, such as
 * 'style', gives Info an undefined iconType, which is passed on to Glyph as its set. The field is
 * also the React key of its row, so it may stand here only once.
 */
const FACTS: readonly [field: Fact, label: TextKey, icon: GlyphName, set?: GlyphSet][] = [
  ['reign', 'Reign', 'crown', 'material'],
  ['style', 'Style', 'color-palette'],
  ['religion', 'Religion', 'book'],
  ['tour', 'Tour', 'walk'],
  ['open_hour', 'Opening', 'time'],
];

/** The route "DETAIL_TEMPLE": everything about one sight, with a map and directions. */
export function DetailTempleContainer() {
  const navigation = useNavigation<Navigation>();
  // The parameters are read without a fallback, so the route has to be opened with a record, as
  // the list and the map do.
  const { data } = useRoute<RouteProp<RouteParameters, 'DETAIL_TEMPLE'>>().params;
  const { isTablet } = useOrientation();
  // The operator is || and not ??, so a page padding of 0 also becomes 16 and the texts keep a
  // distance from the edge.
  const padding = usePagePadding() || 16;
  const { title, thumbnail, short_title, date, short_description, urlMap, photo, description } = data;
  const place = placeOf(data);
  // For a sight without a usable position placeOf gives null, so both arguments are undefined
  // here. The button below depends on the link and not on the place.
  const way = directionsTo(place?.latitude, place?.longitude);

  // The side padding sits on the single parts and not on the outer ScrollView, so the cover can
  // reach both edges. The photo strip has the padding on its content, which lets photos scroll up
  // to the edge of the screen. The keys of the photos include the index, so they stay distinct
  // even if two photos share a key.
  return (
    <View style={STYLES.containerWhite}>
      <ArrowBackHeader title={title ?? ''} backIcon={isTablet ? 'close' : undefined} goBack={navigation.goBack} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TransformImageView
          source={thumbnail?.downloadUrl ? { uri: thumbnail.downloadUrl } : IMAGES.KOH_KONG}
          instead={IMAGES.KOH_KONG}
          size="1024"
          style={[styles.cover, isTablet && styles.tallCover]}
        />
        <View style={[styles.part, { paddingHorizontal: padding }]}>
          <Text weight="semi" subheading style={styles.name}>
            {short_title}
          </Text>
          {!!date && (
            <View style={styles.date}>
              <Glyph name="calendar-outline" size={THEME.FONT_H5} color={THEME.SUB_TEXT} />
              <Text style={styles.quiet}>{date}</Text>
            </View>
          )}
          <Text>{short_description}</Text>
          <View>
            {FACTS.map(([field, label, icon, set]) => (
              <Info key={field} icon={icon} iconType={set} title={strings(label)} info={data[field]} />
            ))}
          </View>
          {way && (
            <PressableScale accessibilityRole="link" onPress={() => void onLink(way)} style={styles.way}>
              <Glyph name="map" color={THEME.LINK} />
              <Text weight="semi" style={styles.wayText}>
                {strings('OpeninMaps')}
              </Text>
              <Glyph name="chevron-forward" color={THEME.LINK} />
            </PressableScale>
          )}
          {!!urlMap && <EmbeddedMap address={urlMap} label={strings('Maps')} />}
        </View>
        {!!photo?.length && (
          <>
            <View style={[styles.heading, { paddingHorizontal: padding }]}>
              <Text weight="bold" subheading style={styles.headingText}>
                {strings('photos')}
              </Text>
              <PressableScale onPress={() => openRoute(navigation, 'DETAIL_TEMPLE_IMAGE', { data: photo, title })} style={styles.all}>
                <Text weight="semi" style={styles.allText}>
                  {strings('viewAll')}
                </Text>
              </PressableScale>
            </View>
            <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={[styles.photos, { paddingHorizontal: padding }]}>
              {photo.map(({ key, downloadUrl }, index) => (
                <FastImageWithViewing key={`${key}_${index}`} source={{ uri: downloadUrl }} instead={IMAGES.KOH_KONG} size="400" style={styles.photo} />
              ))}
            </ScrollView>
          </>
        )}
        <View style={[styles.part, { paddingHorizontal: padding }]}>
          <Text weight="bold" subheading style={styles.headingText}>
            {strings('History')}
          </Text>
          <MarkupText markup={description ?? ''} style={styles.history} />
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * An empty info leaves the label with a blank value beside it, since the row has no condition of
 * its own.
 */
const Info = ({ icon, iconType, title, info }: { icon: GlyphName; iconType?: GlyphSet; title: string; info?: string | null }) => (
  <View style={styles.info}>
    <Glyph name={icon} set={iconType} color={THEME.SUB_TEXT} />
    <Text weight="semi" style={styles.label}>
      {title}
    </Text>
    <Text weight="semi" style={styles.value}>
      {info}
    </Text>
  </View>
);

/**
 * In the style array tallCover comes after cover, so on a tablet its height of 400 replaces the
 * 250. A photo gets its width from its height: 150 × 1.5 = 225. The value takes the rest of its
 * row, so a long text wraps there.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 64 },
  cover: { height: 250 },
  tallCover: { height: 400 },
  part: { gap: 12, paddingVertical: 16 },
  name: { fontSize: THEME.FONT_H1 },
  date: { ...STYLES.rows, gap: 8 },
  quiet: { flexShrink: 1, color: THEME.SUB_TEXT },
  info: { ...STYLES.rows, gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  label: { fontSize: THEME.FONT_H7 },
  value: { flex: 1, fontSize: THEME.FONT_H7, textAlign: 'right', color: THEME.DARK_TEXT },
  way: { ...STYLES.rows, gap: 12, minHeight: 52, paddingHorizontal: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.LIGHT_BLUE },
  wayText: { flex: 1, fontSize: THEME.FONT_H6, color: THEME.BLUE_LABEL },
  heading: { ...STYLES.rows, justifyContent: 'space-between' },
  headingText: { fontSize: THEME.FONT_H4 },
  all: { minHeight: 44, justifyContent: 'center' },
  allText: { color: THEME.LINK },
  photos: { gap: 12, paddingVertical: 8 },
  photo: { height: 150, aspectRatio: 1.5, borderRadius: THEME.CARD_RADIUS, overflow: 'hidden' },
  history: { fontSize: THEME.FONT_H6 },
});
