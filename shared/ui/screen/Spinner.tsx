import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** Turns while something is under way. What is busy says so itself to those who can't see it. */
export const Spinner = (props: ActivityIndicatorProps) => <ActivityIndicator {...props} aria-hidden importantForAccessibility="no-hide-descendants" />;
