// What there is to see in the country: films, sights and a map of them.
export { DiscoverContainer, DiscoverTopTab, TouristTabs } from './DiscoverTopTab';
export { DetailTempleContainer } from './temples/DetailTempleContainer';
export { DetailTempleImageContainer } from './temples/DetailTempleImageContainer';
export { ListTempleContainer } from './temples/ListTempleContainer';
