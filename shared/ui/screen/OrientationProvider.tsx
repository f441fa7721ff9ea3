import { createContext, type PropsWithChildren, type RefObject, useContext, useMemo, useRef, useState } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { isTablet } from '@/platform/device';
import { classify, type DeviceClass, PHONE } from './deviceClass';
import { THEME } from '../theme/theme';

export interface OrientationContextValue extends DeviceClass {
  /** The scroll view of the mainland's home screen. A press on the home tab scrolls it to the top. */
  homeRef: RefObject<ScrollView | null>;
  /** The current width of the window. */
  widthChange: number;
}

const OrientationContext = createContext<OrientationContextValue>({
  ...PHONE,
  homeRef: { current: null },
  widthChange: THEME.VIEW_PORT_WIDTH,
});

/** Tells all components the class of the device, and the paddings for large screens. */
export function OrientationProvider({ children }: PropsWithChildren) {
  const homeRef = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  const [seen, setSeen] = useState({ width: 0, device: PHONE });
  // Only a new width counts, because the height also changes when the keyboard opens.
  if (seen.width !== window.width) setSeen({ width: window.width, device: classify(seen.device, isTablet(), window) });

  const value = useMemo(() => ({ ...seen.device, homeRef, widthChange: window.width }), [seen.device, window.width]);
  return <OrientationContext value={value}>{children}</OrientationContext>;
}

export const useOrientation = () => useContext(OrientationContext);
