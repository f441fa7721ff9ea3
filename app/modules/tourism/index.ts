// The sights of the country: films, descriptions and a map.
export { DiscoverContainer, DiscoverTopTab, TouristTabs } from './DiscoverTopTab';
export { DetailTempleContainer } from './temples/DetailTempleContainer';
export { DetailTempleImageContainer } from './temples/DetailTempleImageContainer';
export { ListTempleContainer } from './temples/ListTempleContainer';
