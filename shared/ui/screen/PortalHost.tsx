import { Fragment, type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { PortalHost as Host, PortalProvider } from 'react-native-teleport';
import './pageRules';
import { AlertHost } from '../popups/alertHost';
import { OVERLAY_HOST } from '../overlay/Overlay';
import { useScreensCovered } from '../overlay/openOverlays';
import { outOfReach } from '../overlay/outOfReach';

// iOS shows modal screens in separate windows, above everything in the app's main window.
const AboveModalScreens = Platform.OS === 'ios' ? FullWindowOverlay : Fragment;

/** Contains the app's screens and, above them, the layer in which pop-ups, menus and alerts are drawn. */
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

/** The screens. While a pop-up covers them, the keyboard and screen readers can't reach them either. */
function Screens({ children }: PropsWithChildren) {
  const covered = useScreensCovered();
  return (
    <View role="main" style={styles.screens} {...outOfReach(covered)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
