/*
 * Builds the three tourism routes from one component that differs only in the map of pages it
 * receives. The tabs shown are those of the current edition for which that map has a page.
 * Choosing a tab marks it as visited, and visited pages stay mounted on top of one another with
 * all but the selected one hidden.
 */
import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation } from '@/shared/routes';
import { usePageTitle } from '@/shared/ui/headers/usePageTitle';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { STYLES } from '@/shared/ui/theme/styles';
import { DiscoverTabBar } from './DiscoverTabBar';
import { MapContainer } from './map/MapContainer';
import { ArticleScreen } from './temples/ArticleScreen';
import { type SceneProps, TOURIST_TAB, type TouristTab } from './touristTabs';
import { DiscoverVideos, VideoContainer } from './videos/VideoContainer';

type Scenes = Partial<Record<TouristTab['key'], ComponentType<SceneProps>>>;

/** The pages below the floating tabs. Each page is drawn when its tab is first chosen, and keeps its state when another tab is chosen. */
function TouristScenes({ scenes }: { scenes: Scenes }) {
  useHookLanguage();
  usePageTitle(strings('tourism'));
  const navigation = useNavigation<Navigation>();
  // The status bar is set only while this route has the focus, so a route left mounted beneath
  // another doesn't impose its style.
  const isFocused = useIsFocused();
  const isMainTab = useRoute().name === 'Tourism';
  // The array is new at each render, but its entries are the same objects as in `TOURIST_TAB`,
  // which the tab bar relies on. At least one tab must have a page, because the initial selection
  // takes the first one.
  const tabs = TOURIST_TAB[useEdition()].filter(({ key }) => scenes[key]);
  const [selectedKey, setSelectedKey] = useState(tabs[0]!.key);
  const [visited, setVisited] = useState([selectedKey]);

  const select = ({ key }: TouristTab) => {
    setSelectedKey(key);
    // A key may enter only once, since it is also the React key of its page. From ['VIDEOS'],
    // choosing 'MAPS' gives ['VIDEOS', 'MAPS'], and going back to 'VIDEOS' leaves the list as it
    // is.
    if (!visited.includes(key)) setVisited([...visited, key]);
  };

  return (
    <View style={STYLES.containerPrimary}>
      {isFocused && <StatusBar style={selectedKey === 'VIDEOS' ? 'light' : 'dark'} />}
      {visited.map((key) => {
        const Scene = scenes[key]!;
        // Handed to the page as well, because a hidden page stays mounted and can't otherwise tell
        // that it is out of sight.
        const isActive = key === selectedKey;
        return (
          <View key={key} {...outOfReach(!isActive)} style={[StyleSheet.absoluteFill, !isActive && styles.aside]}>
            <Scene isActive={isActive} />
          </View>
        );
      })}
      <DiscoverTabBar
        tabData={tabs}
        stateTab={tabs.find(({ key }) => key === selectedKey)!}
        onSelectedTab={select}
        goBack={isMainTab ? undefined : navigation.goBack}
      />
    </View>
  );
}

const PAGES: Scenes = { VIDEOS: VideoContainer, ATTRACTION: ArticleScreen, MAPS: MapContainer };

/** The main tab "Tourism", and the route "DISCOVER_TOP_TAB". */
export const DiscoverTopTab = () => <TouristScenes scenes={PAGES} />;

const WITH_ALL_VIDEOS: Scenes = { ...PAGES, VIDEOS: DiscoverVideos };

/** The route "VIDEO_SLIDE". */
export const DiscoverContainer = () => <TouristScenes scenes={WITH_ALL_VIDEOS} />;

/**
 * The explicit undefined overrides the page taken from the spread, and the filter in
 * `TouristScenes` then drops the tab. The route has no map tab at all, not an empty one.
 */
const WITHOUT_MAP: Scenes = { ...WITH_ALL_VIDEOS, MAPS: undefined };

/** The route "TOURIST_TAB". */
export const TouristTabs = () => <TouristScenes scenes={WITHOUT_MAP} />;

const styles = StyleSheet.create({
  // A hidden page keeps its size, so that its list and its map keep their positions.
  aside: { opacity: 0, pointerEvents: 'none' },
});
