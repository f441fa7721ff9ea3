/*
 * Lays the photos from the route parameters out in a grid of two columns, whose tile width follows
 * the window. A photo without an address shows a bundled picture.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FastImageWithViewing } from '@/app/modules/attachments';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';

/** The route "DETAIL_TEMPLE_IMAGE": all photos of a sight, two in a row. */
export function DetailTempleImageContainer() {
  const navigation = useNavigation<Navigation>();
  // Opened without parameters, the page still renders, with an empty list and the title "Detail".
  const { data, title } = useRoute<RouteProp<RouteParameters, 'DETAIL_TEMPLE_IMAGE'>>().params ?? {};
  // Each tile also has a left margin of 8. In a window 400 wide a tile gets 188, so a row takes 2
  // × (8 + 188) = 392 and leaves 8 free on the right.
  const width = useWindowDimensions().width / 2 - 12;
  return (
    <View style={STYLES.containerWhite}>
      <ArrowBackHeader title={title || 'Detail'} goBack={navigation.goBack} />
      <FlatList
        data={data ?? []}
        numColumns={2}
        keyExtractor={({ key }, index) => `${key}_${index}`}
        renderItem={({ item: { downloadUrl } }) => (
          <FastImageWithViewing
            source={downloadUrl ? { uri: downloadUrl } : IMAGES.KOH_KONG}
            instead={IMAGES.KOH_KONG}
            contentFit="cover"
            style={[styles.photo, { width }]}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ photo: { height: 120, marginTop: 8, marginLeft: 8, borderRadius: 10, overflow: 'hidden' } });
