// What the home screen shows below its first things: it is fetched once the tabs are there.
export { HomeFooter, HomeMore } from './HomeMore';
export { HomeRecords } from './HomeRecords';
