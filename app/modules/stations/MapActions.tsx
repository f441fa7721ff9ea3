import { View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { MapRoundButton } from '@/shared/ui/map/MapRoundButton';
import { THEME } from '@/shared/ui/theme/theme';

interface MapActionsProps {
  /** Whether the app is looking for the nearest station. */
  isSeeking: boolean;
  /** Whether directions start at a place that the person chose. */
  isPinned: boolean;
  onNavigate: () => void;
  onCurrentLocation: () => void;
  onDropPin: () => void;
  /** Returns from a single station to the list of all stations. */
  onList?: () => void;
}

/** The buttons of the map: on phones at the edge of the sheet, on tablets in a corner. */
export const MapActions = ({ isSeeking, isPinned, onNavigate, onCurrentLocation, onDropPin, onList }: MapActionsProps) => (
  <View style={{ gap: 8 }}>
    <MapRoundButton
      icon="directions"
      label={strings('nearestStation')}
      isBusy={isSeeking}
      iconColor={THEME.WHITE}
      backgroundColor={THEME.LINK}
      onPress={onNavigate}
    />
    <MapRoundButton icon="near-me" label={strings('myPosition')} onPress={onCurrentLocation} />
    <MapRoundButton icon={isPinned ? 'map-marker' : 'lock'} label={strings(isPinned ? 'releaseStart' : 'keepStart')} onPress={onDropPin} />
    {onList && <MapRoundButton icon="format-list-bulleted" label={strings('Findstation')} onPress={onList} />}
  </View>
);
