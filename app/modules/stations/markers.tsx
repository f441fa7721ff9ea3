import { StyleSheet } from 'react-native';
import type { MapMarker } from '@/platform/map';
import type { PoliceStation } from '@/shared/domain/records/places';
import { STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import { getStationTitle } from '@/shared/domain/stations/stations';
import type { LanguageCode } from '@/shared/i18n/languages';
import { CopiedPicture } from '@/shared/ui/pictures/CopiedPicture';
import { IMAGES } from '@/shared/ui/pictures/images';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import type { Point } from '@/shared/utilities/distance';
import { placeOf } from './records/places';

const PINS: Partial<Record<number, number>> = {
  [STATION_TYPES.police.key]: IMAGES.POLICE,
  [STATION_TYPES.hospital.key]: IMAGES.HOSPITAL,
  [STATION_TYPES.fire_fighter.key]: IMAGES.FIRE_FIGHTER,
};
/** A place where something was reported, which is not a station. */
const REPORTED_PLACE = 101;

const Pin = ({ source }: { source: number }) => <CopiedPicture alt="" source={source} contentFit="contain" style={styles.pin} />;

/** The marker of one of several stations. It shows the photo of the person who entered the station, if there is one. */
export function stationMarker(station: PoliceStation, language: LanguageCode, onPress: () => void): MapMarker | null {
  const { key, type, created_by } = station;
  const place = placeOf(station);
  const photo = created_by?.photoUrl || created_by?.file?.downloadUrl;
  const pin = type?.key === REPORTED_PLACE ? IMAGES.DROP_LOCATION : (PINS[type?.key ?? 0] ?? IMAGES.FIRE_FIGHTER);
  return (
    place && {
      id: key,
      ...place,
      label: getStationTitle(station, language),
      view: photo ? <TransformImageView source={{ uri: photo }} size="200" isCopied style={styles.photo} /> : <Pin source={pin} />,
      onPress,
    }
  );
}

/** The marker of the station that is open. Stations of an unknown kind have no marker. */
export function selectedMarkerOf(station: PoliceStation, language: LanguageCode): MapMarker | null {
  const pin = PINS[station.type?.key ?? 0];
  const place = placeOf(station);
  return pin && place ? { id: `selected ${station.key}`, ...place, label: getStationTitle(station, language), view: <Pin source={pin} /> } : null;
}

/** The marker of the place where the directions start. */
export const originMarker = ({ latitude, longitude }: Point): MapMarker => ({
  id: `origin ${latitude} ${longitude}`,
  latitude,
  longitude,
  view: <CopiedPicture alt="" source={IMAGES.DROP_LOCATION} contentFit="contain" style={styles.origin} />,
});

const styles = StyleSheet.create({
  pin: { width: 48, height: 48 },
  photo: { width: 48, height: 48, borderRadius: 24 },
  origin: { width: 38, aspectRatio: 0.75 },
});
