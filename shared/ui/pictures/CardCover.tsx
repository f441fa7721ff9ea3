import { StyleSheet, View } from 'react-native';
import { Picture } from './Picture';

/** The head of the picture behind a card that is kept and shown. Below it the card is white, however high its texts make it. */
export const CardCover = ({ source, width }: { source: number; width: number }) => (
  <View style={[styles.cover, { width, height: width / 2 }]}>
    <Picture alt="" source={source} style={{ width, height: (width * 16) / 9 }} />
  </View>
);

const styles = StyleSheet.create({ cover: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' } });
