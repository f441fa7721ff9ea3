// Police stations, hospitals and fire stations on a map.
export { GPSContainer } from './GPSContainer';
export { SearchInMapContainer } from './search/SearchInMapContainer';
