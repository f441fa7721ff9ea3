import { Fragment, type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { PortalHost as Host, PortalProvider } from 'react-native-teleport';
import './pageRules';
import { AlertHost } from '../popups/alertHost';
import { OVERLAY_HOST } from '../overlay/Overlay';
import { useScreensCovered } from '../overlay/openOverlays';
import { outOfReach } from '../overlay/outOfReach';

// iOS shows modal screens in windows of their own, above everything that lies in the root.
const AboveModalScreens = Platform.OS === 'ios' ? FullWindowOverlay : Fragment;

/** Wraps the app: its screens, and above them the layer into which pop-ups, menus and alerts draw. */
export function PortalHost({ children }: PropsWithChildren) {
  return (
    <PortalProvider>
      <Screens>{children}</Screens>
      <AboveModalScreens>
        <Host name={OVERLAY_HOST} style={StyleSheet.absoluteFill} />
      </AboveModalScreens>
      <AlertHost />
    </PortalProvider>
  );
}

/** What lies under a pop-up is out of reach for the keyboard and for screen readers too. */
function Screens({ children }: PropsWithChildren) {
  const covered = useScreensCovered();
  return (
    <View role="main" style={styles.screens} {...outOfReach(covered)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
