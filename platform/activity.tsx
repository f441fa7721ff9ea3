import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActivityRootProps } from './activity.types';

/** Calls `onActivity` whenever somebody touches or types something in its children, also in those that are drawn elsewhere, such as dialogs. */
export const ActivityRoot = ({ onActivity, children }: PropsWithChildren<ActivityRootProps>) => (
  <View
    style={styles.root}
    onStartShouldSetResponderCapture={() => {
      onActivity();
      return false;
    }}
    // React hands the changes of every text field up to this view; its types don't know the property.
    {...{ onChangeCapture: onActivity }}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
