import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** A turning sign for running work. Screen readers skip the sign, because the busy part of the screen itself says that it is busy. */
export const Spinner = (props: ActivityIndicatorProps) => <ActivityIndicator {...props} aria-hidden importantForAccessibility="no-hide-descendants" />;
