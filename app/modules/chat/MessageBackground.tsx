/*
 * Fills its parent with a slanting gradient and lays a picture over it. It takes no props and is
 * memoized, so a redraw of the screen, such as when files begin to be sent, doesn't draw it again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';

/** The wallpaper of the conversation. */
export const MessageBackground = memo(() => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.layer}>
    <LinearGradient colors={['#CDD581', '#82B97F', '#82B97F', '#CBD9B0']} start={{ x: 0.1, y: 0.1 }} end={{ x: 1.1, y: 0.8 }} style={StyleSheet.absoluteFill} />
    <Picture alt="" source={IMAGES.CHAT_BACKGROUND} contentFit="cover" style={StyleSheet.absoluteFill} />
  </View>
));

/**
 * The layer takes no touches, and `overflow` cuts off whatever reaches past its edges.
 */
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' } });
