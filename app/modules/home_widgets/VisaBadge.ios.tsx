import { StyleSheet } from 'react-native';
import { Lottie } from '@/shared/ui/pictures/Lottie';
import { LOTTIES } from '@/shared/ui/pictures/lotties';

/** A badge on the corner of the card that leads to the visas. */
export const VisaBadge = () => <Lottie source={LOTTIES.LOTTIE_FREE} style={styles.badge} />;

const styles = StyleSheet.create({ badge: { position: 'absolute', top: 4, left: 4, width: 36, pointerEvents: 'none' } });
