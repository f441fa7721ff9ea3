import { Dimensions } from 'react-native';

/** The window at the moment of asking. */
export const windowSize = () => Dimensions.get('window');
