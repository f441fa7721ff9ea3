// The lower part of the home screen, which is fetched once the tabs are there.
export { HomeFooter, HomeMore } from './HomeMore';
export { HomeRecords } from './HomeRecords';
