/*
 * Shows the stored travellers as a list and connects each touch to its result. The route
 * parameters narrow the list, mark travellers as already chosen, and decide in onChoose which
 * screen follows. The provider surrounds the whole screen, because the toggle in the header, the
 * rows and the delete bar share one selection.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useEdition } from '@/shared/edition';
import { useDataStore } from '@/services/records/listStore';
import type { CardMenuRow } from '@/shared/domain/menus';
import type { Profile } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openAbove, type RouteParameters } from '@/shared/routes';
import { AbsoluteLoading } from '@/shared/ui/screen/AbsoluteLoading';
import { OfflineLine } from '@/shared/ui/texts/OfflineLine';
import { STYLES } from '@/shared/ui/theme/styles';
import { AddProfileButton } from './AddProfileButton';
import { onChoose, purposeOf } from './choice';
import { EditToggle } from './EditToggle';
import { MultiDeleteBar } from './MultiDeleteBar';
import { onRemoveProfiles } from './onRemoveProfiles';
import { ProfileItem } from './ProfileItem';
import { ProfileList } from './ProfileList';
import { SelectProfileProvider } from './selection';
import { SelectProfileHeader } from './SelectProfileHeader';
import { useSubscribeProfiles } from './useSubscribeProfiles';

/**
 * One shared object, because a fresh {} on each render would change the dependencies of choose and
 * make every memoised ProfileItem draw again.
 */
const NO_PARAMS: NonNullable<RouteParameters['SELECT_PROFILE']> = {};

/** Route "SELECT_PROFILE": the account's travellers. People can choose one, and add, change or delete travellers. */
export const SelectProfile = () => (
  <SelectProfileProvider>
    <SelectProfileScreen />
  </SelectProfileProvider>
);

function SelectProfileScreen() {
  const navigation = useNavigation<Navigation>();
  const { params = NO_PARAMS } = useRoute<RouteProp<RouteParameters, 'SELECT_PROFILE'>>();
  const { cardType, is_copy, nationality_code, passport_type_key, selectedKeys, title } = params;
  const edition = useEdition();
  const isRemoving = useDataStore(({ processing }) => processing);
  // For is_kh, 'CAM' gives true and another card type false. Without a card type it stays
  // undefined, for which profileQuery adds no condition, so citizens and visitors both appear.
  const profiles = useSubscribeProfiles({ is_kh: cardType && cardType === 'CAM', nationality_code, passport_type_key });

  const choose = useCallback((profile: Profile) => onChoose(navigation, profile, params, edition), [navigation, params, edition]);
  const onMenu = useCallback(
    (action: CardMenuRow['key'], { key }: Profile) => {
      // Any action other than 'EDIT' leads to the question about deleting, so a new kind of menu
      // row needs its own branch here.
      if (action === 'EDIT') openAbove(navigation, 'NEW_PROFILE', { cardType, selectedProfileKey: key });
      else onRemoveProfiles([key]);
    },
    [navigation, cardType],
  );
  // The form of the previous traveller may still be open below, with unsaved values.
  const onAdd = () => openAbove(navigation, 'NEW_PROFILE', { ...purposeOf(params), is_view_create_profile: edition === 'global' });

  // Travellers in selectedKeys stay visible but can't be pressed, and with is_copy the rows have
  // no menu. An empty title falls back to the default one, as a missing title does.
  return (
    <View style={STYLES.containerNewBg}>
      <SelectProfileHeader title={title || strings('selectProfile')} onClose={() => navigation.goBack()} {...profiles.search}>
        {profiles.rows.length > 0 && <EditToggle />}
      </SelectProfileHeader>
      <View style={STYLES.flx1}>
        <ProfileList
          profiles={profiles}
          renderItem={({ item }) => (
            <ProfileItem item={item} disabled={selectedKeys?.includes(item.key)} onPress={choose} onMenu={is_copy ? undefined : onMenu} />
          )}
          ListHeaderComponent={<AddProfileButton onAdd={onAdd} />}
        />
        <OfflineLine />
        <MultiDeleteBar onRemove={onRemoveProfiles} />
        {isRemoving && <AbsoluteLoading />}
      </View>
    </View>
  );
}
