/*
 * Builds the picker screen from the route's parameters: a header, and below it either the gallery
 * alone or tabs for gallery and files. One answers object is shared by the header, both tabs and
 * the selection sheet, so whichever of them answers first closes the screen and the rest are
 * ignored. The sheet is drawn together with the tab bar and therefore stays in place when the
 * person changes tabs.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation, RouteParameters } from '@/shared/routes';
import { ModalHeader } from '@/shared/ui/headers/ModalHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { TabBar } from '@/shared/ui/tabs/TabBar';
import { ATTACHMENT_TAB_BAR } from '@/shared/ui/tabs/tabBarLooks';
import { ATTACHMENT_TAB } from '@/shared/ui/tabs/tabs';
import { createAnswers } from './answers';
import { AttachFooter } from './AttachFooter';
import { FileContainer } from './FileContainer';
import { GalleryContainer } from './GalleryContainer';

/**
 * Created once outside the component: a navigator made during a render would be a new component
 * type each time, and React would mount the tabs afresh.
 */
const Tabs = createBottomTabNavigator();

/** The route "ATTACHMENT", where people choose photos of the device, take a new photo, or choose documents. */
export function AttachmentTab() {
  const navigation = useNavigation<Navigation>();
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'ATTACHMENT'>>();
  const { title = strings('Attachments'), disable_files, initial, disable_remove } = params;
  // Kept in state because the object remembers whether an answer was given. Building it on each
  // render would forget that, and a second answer could get through. It keeps the callbacks of the
  // first render.
  const [answers] = useState(() => createAnswers(params, navigation.goBack));
  const edition = useEdition();
  return (
    <View style={STYLES.containerNewBg}>
      <ModalHeader title={title} goBack={answers.cancel} />
      {disable_files ? (
        <GalleryContainer answers={answers} />
      ) : (
        <Tabs.Navigator
          initialRouteName={initial ?? 'GALLERY'}
          screenOptions={{ headerShown: false }}
          tabBar={(bar) => (
            <>
              <AttachFooter onConfirm={answers.selectionConfirmed} disable_remove={disable_remove} />
              <TabBar {...bar} tabData={ATTACHMENT_TAB} look={ATTACHMENT_TAB_BAR[edition]} />
            </>
          )}
        >
          <Tabs.Screen name="GALLERY">{() => <GalleryContainer answers={answers} />}</Tabs.Screen>
          <Tabs.Screen name="FILES">{() => <FileContainer answers={answers} />}</Tabs.Screen>
        </Tabs.Navigator>
      )}
    </View>
  );
}
