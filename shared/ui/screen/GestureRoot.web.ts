/** A browser needs no root for gestures, so their library loads only with the first screen that uses it. */
export { View as GestureRoot } from 'react-native';
