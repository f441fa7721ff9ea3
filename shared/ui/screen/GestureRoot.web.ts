/** A browser needs no root for gestures: their library is loaded with the first screen that has some. */
export { View as GestureRoot } from 'react-native';
