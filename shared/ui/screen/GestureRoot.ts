/** Gestures are recognised inside it. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
