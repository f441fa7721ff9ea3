/*
 * Makes the stations on the map from two sources: police posts listed by commune, and four
 * stations generated around each province's coordinates. Both produce the same intermediate form,
 * which station() turns into the stored record with its point, geohash, telephone numbers and
 * search terms. The places must be loaded first, because every station looks up its province, and
 * a post its district and commune too.
 */
import { STATION_LEVELS, STATION_TYPES } from '@/shared/domain/stations/stationKinds';
import { getStationTitle } from '@/shared/domain/stations/stations';
import { GeoPoint } from '../../documents/geoPoint';
import { communes } from '../places/communes';
import { districts } from '../places/districts';
import { placeOf, provinces, type Place } from '../places/provinces';
import { published, searchTerms } from '../records';
import { geohash } from '@/shared/utilities/geohash';

/** Police posts of the larger towns: commune, latitude, longitude. */
const POSTS = `
  120211 11.5762 104.9231; 120210 11.5810 104.9155; 120203 11.5705 104.9190; 120205 11.5700 104.9275; 120209 11.5742 104.9265; 120208 11.5640 104.9290;
  120207 11.5590 104.9300; 120204 11.5640 104.9215; 120307 11.5620 104.9085; 120305 11.5600 104.9160; 120306 11.5680 104.9120; 120308 11.5575 104.9195;
  120303 11.5650 104.9150; 121301 11.5510 104.9260; 121303 11.5480 104.9160; 121304 11.5530 104.9130; 121306 11.5490 104.9175; 120101 11.5500 104.9350;
  120102 11.5400 104.9160; 120104 11.5350 104.9230; 120407 11.5830 104.9030; 120408 11.5770 104.9010; 120401 11.5680 104.9030; 120404 11.5690 104.8980;
  120409 11.5560 104.9020;
  171002 13.3640 103.8530; 171001 13.3700 103.8680; 171004 13.3500 103.8650; 171003 13.3800 103.8450; 171005 13.4130 103.8660; 171007 13.2700 103.8230;
  180101 10.6360 103.5050; 180102 10.6250 103.5220; 180103 10.6170 103.5300; 180104 10.6080 103.5250;
  020310 13.0980 103.2000; 020303 13.1060 103.2080; 020304 13.1170 103.1940;
  070803 10.6060 104.1800; 070801 10.6110 104.1840; 230201 10.4850 104.2950
`;

/** No real telephone number begins with these digits, so a tap in a demonstration calls nobody. */
export const UNUSED_PREFIX = '020';

/**
 * The form before storage. Hospitals and fire stations have no level, and generated stations have
 * neither district nor commune.
 */
interface Station {
  key: string;
  type: { key: number; en_name: string };
  level?: number;
  description?: string;
  province: Place;
  district?: Place;
  commune?: Place;
  latitude: number;
  longitude: number;
  /**
   * Stored as phone_line1, ahead of the made-up number in phone_line2.
   */
  emergencyNumber: string;
}

/**
 * The fields named in the parameter are stored under other names or in another shape; the rest,
 * such as key and province, pass through unchanged. Without a level, station_type_key is left out
 * altogether. The index makes the second telephone number distinct: the first station gets 020 100
 * 100. Areas that a station lacks reach searchTerms as undefined, which it treats as empty text.
 */
function station({ level, emergencyNumber, type, latitude, longitude, ...place }: Station, index: number) {
  return {
    ...place,
    type: { key: type.key, name: type.en_name },
    ...(level && { station_type_key: level }),
    latitude,
    longitude,
    map: new GeoPoint(latitude, longitude),
    geohash: geohash(latitude, longitude),
    phone_line1: emergencyNumber,
    phone_line2: `${UNUSED_PREFIX} 100 ${index + 100}`,
    image: { downloadUrl: `/seed-files/station-${type.key}.svg` },
    keywords: searchTerms(
      ...(['en', 'kh'] as const).map((language) => getStationTitle({ ...place, type, station_type_key: level }, language)),
      ...[place.commune, place.district, place.province].flatMap((area) => [area?.en_name, area?.name]),
    ),
  };
}

const posts = POSTS.trim()
  .split(';')
  .map((entry): Station => {
    // The parts must be separated by exactly one space, since two in a row would yield an empty
    // part.
    const [communeKey, latitude, longitude] = entry.trim().split(' ');
    const districtKey = communeKey.slice(0, 4);
    // Each level is cut from the commune key: 020310 lies in district 0203 and in province 02,
    // which Number turns into 2 to match the unpadded province keys.
    return {
      key: `police-${communeKey}`,
      type: STATION_TYPES.police,
      level: STATION_LEVELS.post.key,
      province: placeOf(provinces, String(Number(communeKey.slice(0, 2)))),
      district: placeOf(districts, districtKey),
      commune: placeOf(communes, communeKey),
      latitude: Number(latitude),
      longitude: Number(longitude),
      emergencyNumber: '117',
    };
  });

/** Every province has its headquarters, a town post, a hospital and a fire station around the middle of its main town. */
const inEveryProvince = provinces.flatMap(({ key, en_name, geoPoint }): Station[] => {
  const province = placeOf(provinces, key);
  // Offsets are in degrees, positive to the north and east. Rounding to four decimals removes
  // floating-point noise: for Phnom Penh, 11.5687 + 0.004 and 104.9211 + 0.003 give 11.5727 and
  // 104.9241.
  const near = (north: number, east: number) => ({
    latitude: Number((geoPoint.latitude + north).toFixed(4)),
    longitude: Number((geoPoint.longitude + east).toFixed(4)),
  });
  // A key such as police-12 cannot clash with a listed post, whose key ends in six digits.
  return [
    { key: `police-${key}`, type: STATION_TYPES.police, level: STATION_LEVELS.snorng_ka.key, province, ...near(0.004, 0.003), emergencyNumber: '117' },
    { key: `town-police-${key}`, type: STATION_TYPES.police, level: STATION_LEVELS.post.key, province, ...near(-0.003, 0.005), emergencyNumber: '117' },
    { key: `hospital-${key}`, type: STATION_TYPES.hospital, description: `${en_name} Hospital`, province, ...near(0.006, -0.004), emergencyNumber: '119' },
    { key: `fire-${key}`, type: STATION_TYPES.fire_fighter, province, ...near(-0.005, -0.003), emergencyNumber: '118' },
  ];
});

/**
 * The index runs on across both lists, so adding a post shifts the second telephone number of
 * every station after it, and the officers derived from its position.
 */
export const stations = published([...posts, ...inEveryProvince].map(station));
