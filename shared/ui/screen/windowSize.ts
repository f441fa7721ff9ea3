import { Dimensions } from 'react-native';

/** The current size of the window. */
export const windowSize = () => Dimensions.get('window');
