/*
 * Lists the stored profiles and sends the chosen one on to the form for a group member. The
 * route's parameters narrow the subscription, set the title and name the next screen, and they are
 * handed on to that screen together with the chosen key. The subscription also supplies the
 * header's search properties.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { warnIfPassportExpired } from '@/app/modules/required_fields';
import type { Profile } from '@/shared/domain/records/traveller';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { STYLES } from '@/shared/ui/theme/styles';
import { ProfileItem } from '../select/ProfileItem';
import { ProfileList } from '../select/ProfileList';
import { SelectProfileHeader } from '../select/SelectProfileHeader';
import { useSubscribeProfiles } from '../select/useSubscribeProfiles';

/** Route "GROUP_SELECT_PROFILE": the list from which the next member of a group is chosen. */
export function GroupProfileContainer() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'GROUP_SELECT_PROFILE'>>();
  const profiles = useSubscribeProfiles({ is_kh: params?.is_kh, member_keys: params?.member_keys });

  // Reads the route's parameters when a row is pressed, so they must stay among the dependencies,
  // or an old target could be opened.
  const choose = useCallback(
    (profile: Profile) => {
      // A true result stops here and leaves the list open for another choice. Otherwise the chosen
      // key is written after the copied parameters, so it wins over a selectedProfileKey already
      // among them.
      if (warnIfPassportExpired(profile)) return;
      // The member's form replaces this list, so that it leads back to the group.
      navigation.dispatch({
        type: 'REPLACE',
        payload: { name: params?.toRoute || 'APPLY_MEMBER_VISA', params: { ...params, selectedProfileKey: profile.key } },
      });
    },
    [navigation, params],
  );

  return (
    <View style={STYLES.containerNewBg}>
      <SelectProfileHeader isModal title={params?.title || strings('Selectmembers')} onClose={() => navigation.goBack()} {...profiles.search} />
      <ProfileList
        profiles={profiles}
        emptyTitle={profiles.hasOnlyOthers ? strings('otherGroupNeeded') : undefined}
        renderItem={({ item }) => <ProfileItem isMember item={item} onPress={choose} />}
      />
    </View>
  );
}
