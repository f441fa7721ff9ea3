import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/** Calls back once when nobody touched its children for the given time. */
export function InactivityWatcher({ period, onInactive, children }: { period: number; onInactive: () => void; children: ReactNode }) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const restart = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(onInactive, period);
  }, [period, onInactive]);

  useEffect(() => {
    restart();
    return () => clearTimeout(timer.current);
  }, [restart]);

  return (
    <View
      style={styles.fill}
      onStartShouldSetResponderCapture={() => {
        restart();
        return false;
      }}
      // Keys count as well; phones have no such event.
      {...{ onKeyDownCapture: restart }}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
