/*
 * Shows the selected station in a sheet: name, distance, numbers to call, ways to get directions,
 * and a photo. The station, the origin and the sheet's stand come from the props, while the
 * officers and their loading flag are read from the map store. useCalls turns the officers, the
 * station's own lines or the emergency number into a list that is never empty; its first entry
 * goes into the header and the others into the scrolling part. Directions are offered as rows
 * until a destination is selected, and after that the header keeps a button for the map app.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openAddress } from '@/platform/links';
import { directionsTo } from '@/services/links';
import type { GlyphName } from '@/shared/domain/menus';
import type { PoliceStation } from '@/shared/domain/records/places';
import { getStationTitle, nameIn } from '@/shared/domain/stations/stations';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { Button } from '@/shared/ui/buttons/Button';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { MapSheet } from '@/shared/ui/map/MapSheet';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { distanceText, getDistance } from '@/shared/utilities/distance';
import { emergencyCall } from '../emergencyCall';
import { useMapStore } from '../records/mapStore';
import { PhoneLine } from './PhoneLine';
import { PoliceOfficer } from './PoliceOfficer';
import { DETAIL_HEIGHTS, placeOf } from '../records/places';
import type { StationMap } from '../useStationMap';

/**
 * What the component doesn't destructure by name ends up in actions: onCloseDetail and
 * onSelectDestination.
 */
interface PoliceStationInfoProps extends Pick<
  StationMap,
  'selectedMarker' | 'selectedDestination' | 'origin' | 'detailStand' | 'setDetailStand' | 'onCloseDetail' | 'onSelectDestination'
> {
  /** Stands on the upper edge of the sheet and moves with it. */
  riding: ReactNode;
}

/** A single station, with the people who can be called there and a button for directions. */
export function PoliceStationInfo({ selectedMarker, selectedDestination, origin, detailStand, setDetailStand, riding, ...actions }: PoliceStationInfoProps) {
  const { language } = useHookLanguage();
  // Affects just the spinner below the numbers. The header already shows a number during loading,
  // and it may change once the officers arrive.
  const { loadingStationOfficers } = useMapStore();
  // Splitting off the first element needs no check, because the return type of useCalls promises
  // at least one.
  const [firstCall, ...otherCalls] = useCalls();
  // The empty object allows destructuring without a selected station; both values are then
  // undefined.
  const { province, image } = selectedMarker ?? {};
  const title = selectedMarker ? getStationTitle(selectedMarker, language) : '';
  const place = selectedMarker && placeOf(selectedMarker);
  // Needs both the person's position and the station's place. If either is missing, the value is
  // falsy and the header's filter drops it together with its separator: "distance · province"
  // becomes just the province.
  const distance = origin && place && distanceText(getDistance(origin.latitude, origin.longitude, place.latitude, place.longitude));
  const openInMaps = () => selectedMarker && goOutSideMap(selectedMarker);

  // The button for the map app appears here once a destination is selected, which is exactly when
  // the rows below with the same function disappear. So it is never offered twice.
  const header = (
    <View style={styles.header}>
      <View style={styles.names}>
        <View style={STYLES.flx1}>
          <Text weight="bold" subheading style={styles.title}>
            {title}
          </Text>
          <Text style={styles.province}>{[distance, nameIn(language, province)].filter(Boolean).join(' · ')}</Text>
        </View>
        {/* The device's own map app knows the streets; the line on this map is only a rough route. */}
        {!!selectedDestination && <IconButton set="material" icon="google-maps" label={strings('OpeninMaps')} color={THEME.LINK} onPress={openInMaps} />}
        <IconButton icon="close" label={strings('cancel')} onPress={actions.onCloseDetail} style={styles.close} />
      </View>
      {/* The first number to call belongs to the header: even the smallest phone with the largest letters shows the whole header. */}
      {firstCall}
    </View>
  );
  // The rows for directions also need an origin, since a route can't start without one. The photo
  // comes last, so the numbers and the directions are reached first.
  return (
    <MapSheet heights={DETAIL_HEIGHTS} stand={detailStand} onStand={setDetailStand} label={title} header={header} riding={riding}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View aria-busy={loadingStationOfficers}>
          {otherCalls}
          {loadingStationOfficers && <Spinner color={THEME.TEXT} style={styles.waiting} />}
        </View>
        {!selectedDestination && !!origin && (
          <View style={styles.actions}>
            <ActionRow icon="directions" label={strings('ShowDirection')} onPress={actions.onSelectDestination} />
            <ActionRow icon="google-maps" label={strings('OpeninMaps')} onPress={openInMaps} />
          </View>
        )}
        {!!image?.downloadUrl && <TransformImageView source={{ uri: image.downloadUrl }} size="680" style={styles.photo} />}
      </ScrollView>
    </MapSheet>
  );
}

/** Opens the directions in the device's own map app. */
function goOutSideMap({ latitude, longitude }: PoliceStation) {
  // The result may be empty, and then nothing is opened. A failure to open the address is
  // swallowed by the catch, so it doesn't surface as an unhandled rejection.
  const address = directionsTo(latitude, longitude);
  if (address) void openAddress(address).catch(() => {});
}

/**
 * The numbers to call: the officers on duty. If no officer with a number is known, the station's own numbers, and without those the emergency number.
 * So there is always a number.
 */
function useCalls(): [ReactElement, ...ReactElement[]] {
  // Reads the selected station from the store, not from the component's props, so the hook takes
  // no arguments.
  const { stationOfficers, selectedMarker } = useMapStore();
  // Officers without a number are dropped before the choice below. A station whose officers all
  // lack one therefore falls back to its own lines.
  const officers = stationOfficers.filter(({ phone_line }) => phone_line);
  // flatMap removes missing and empty numbers in the same step: a first line that is set and a
  // second that is undefined give a list of one.
  const lines = [selectedMarker?.phone_line1, selectedMarker?.phone_line2].flatMap((number) => number || []);
  // The first officer counts as last too, because that row stands alone in the header, which has
  // its own border. With three officers, rows 0 and 2 have no dividing line and row 1 has one,
  // since another row follows it in the scrolling part. The two sources are never mixed: one
  // officer with a number is enough to hide the station's own lines.
  const [first, ...others] = officers.length
    ? officers.map((officer, index) => (
        <PoliceOfficer
          key={officer.key || index}
          doc={officer}
          display={`${officer.police_role?.name ?? ''} ${officer.name ?? ''}`}
          position={officer.position?.name ?? ''}
          isLast={index === 0 || index === officers.length - 1}
        />
      ))
    : lines.map((number) => (
        <View key={number} style={styles.line}>
          <PhoneLine number={number} />
        </View>
      ));
  // Prepared on each call but used just when neither officers nor lines gave an element. The kind
  // of the station is passed along if it is known.
  const { text, onPress } = emergencyCall(selectedMarker?.type?.key);
  // The fallback fills the first place, which keeps the promise of the return type. In that case
  // others is empty, and the scrolling part shows no numbers.
  return [first ?? <Button kind="destructive" icon="call" label={text} onPress={onPress} style={styles.emergency} />, ...others];
}

/**
 * The icon comes from the "material" set, so a name passed in must exist there.
 */
const ActionRow = ({ icon, label, onPress }: { icon: GlyphName; label: string; onPress: () => void }) => (
  <PressableScale onPress={onPress} style={styles.action}>
    <Glyph set="material" name={icon} size={24} color={THEME.LINK} />
    <Text style={styles.actionText}>{label}</Text>
    <Glyph name="chevron-forward" size={18} color={THEME.SUB_TITLE} />
  </PressableScale>
);

/**
 * The side padding in line is needed because PhoneLine has none on its left, whereas an officer's
 * row brings its own 12. In photo, maxWidth keeps the fixed width of 300 from exceeding a narrow
 * sheet.
 */
const styles = StyleSheet.create({
  header: { borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  names: { flexDirection: 'row', gap: 12, paddingLeft: 12 },
  title: { fontSize: THEME.FONT_H5 },
  province: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  close: { marginRight: 4 },
  content: { paddingBottom: 24 },
  line: { paddingHorizontal: 12 },
  emergency: { margin: 12 },
  waiting: { padding: 16 },
  actions: { borderTopWidth: 1, borderTopColor: THEME.BORDER },
  action: { ...STYLES.rows, gap: 12, minHeight: 52, paddingHorizontal: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  actionText: { flex: 1, fontSize: THEME.FONT_H6, color: THEME.LINK },
  photo: { width: 300, maxWidth: '100%', height: 150, margin: 12, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.BACKGROUND_INPUT },
});
