/*
 * Lays a strip over the top of the map in which `misplaced` picks at most one line of text:
 * 'abroad' and 'unknown' each have their own, and null has none. The row for the offline line
 * follows below, whatever `misplaced` is.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { NoticeLine } from '@/shared/ui/texts/NoticeLine';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { STYLES } from '@/shared/ui/theme/styles';
import { MAP_TOP_BAR_HEIGHT } from './MapTopBar';
import type { StationMap } from './useStationMap';

/** Notices on the map, below its top bar, when the position or the connection is missing. */
export const MapNotices = ({ misplaced }: Pick<StationMap, 'misplaced'>) => (
  <View style={styles.place}>
    <SafeArea edges="safeTop" />
    <View role="status" style={styles.position}>
      {misplaced === 'abroad' && <NoticeLine icon="earth" text={strings('positionAbroad')} />}
      {misplaced === 'unknown' && <NoticeLine icon="locate-outline" text={`${strings('positionUnknown')} ${strings('moveMapThere')}`} />}
    </View>
    <View style={styles.connection}>
      <OfflineLine text="offlineMap" />
    </View>
  </View>
);

/**
 * `pointerEvents: 'none'` lets touches on the strip reach the map. The top padding, 74, keeps the
 * notice clear of the bar, which starts below the same inset.
 */
const styles = StyleSheet.create({
  place: { ...STYLES.absoluteTop, pointerEvents: 'none' },
  position: { alignItems: 'center', paddingTop: MAP_TOP_BAR_HEIGHT, paddingHorizontal: 12 },
  connection: { height: 64 },
});
