import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { NoticeLine } from './NoticeLine';
import { useIsOffline } from './useIsOffline';

/** Says quietly that there is no connection, over the foot of what holds it: nothing moves when it comes and goes. Its children stand at its end. */
export function OfflineLine({ text = 'offlineForm', children }: PropsWithChildren<{ text?: TextKey }>) {
  const isOffline = useIsOffline();
  return (
    <View role="status" style={styles.place}>
      {isOffline && (
        <NoticeLine icon="cloud-offline-outline" text={strings(text)}>
          {children}
        </NoticeLine>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 12, right: 12, bottom: 12, alignItems: 'center', pointerEvents: 'box-none' },
});
