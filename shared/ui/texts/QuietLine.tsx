import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoticeLine } from './NoticeLine';

/** A notice over the bottom of its parent, so that nothing moves when the notice appears or disappears. */
export const QuietLine = ({ isShown, ...line }: ComponentProps<typeof NoticeLine> & { isShown: boolean }) => (
  <View role="status" style={styles.place}>
    {isShown && <NoticeLine {...line} />}
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 12, right: 12, bottom: 12, alignItems: 'center', pointerEvents: 'box-none' },
});
