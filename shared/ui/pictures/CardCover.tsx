import { StyleSheet, View } from 'react-native';
import { Picture } from './Picture';

/** The upper part of a picture, at the top of a card with a code. Below it the card is white, however high its texts make the card. */
export const CardCover = ({ source, width }: { source: number; width: number }) => (
  <View style={[styles.cover, { width, height: width / 2 }]}>
    <Picture alt="" source={source} style={{ width, height: (width * 16) / 9 }} />
  </View>
);

const styles = StyleSheet.create({ cover: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' } });
