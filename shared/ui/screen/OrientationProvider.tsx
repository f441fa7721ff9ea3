import { createContext, type PropsWithChildren, type RefObject, useContext, useMemo, useRef, useState } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { isTablet } from '@/platform/device';
import { classify, type DeviceClass, PHONE } from './deviceClass';
import { THEME } from '../theme/theme';

export interface OrientationContextValue extends DeviceClass {
  /** The mainland home screen's scroll view; its tab scrolls it back to the top. */
  homeRef: RefObject<ScrollView | null>;
  /** The width of the window now. */
  widthChange: number;
}

const OrientationContext = createContext<OrientationContextValue>({
  ...PHONE,
  homeRef: { current: null },
  widthChange: THEME.VIEW_PORT_WIDTH,
});

/** Keeps the class of the device and the paddings of large screens. */
export function OrientationProvider({ children }: PropsWithChildren) {
  const homeRef = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  const [seen, setSeen] = useState({ width: 0, device: PHONE });
  // The height also changes with the keyboard, the width only when the device is turned or unfolded.
  if (seen.width !== window.width) setSeen({ width: window.width, device: classify(seen.device, isTablet(), window) });

  const value = useMemo(() => ({ ...seen.device, homeRef, widthChange: window.width }), [seen.device, window.width]);
  return <OrientationContext value={value}>{children}</OrientationContext>;
}

export const useOrientation = () => useContext(OrientationContext);
