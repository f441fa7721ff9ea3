import { THEME } from '../theme/theme';

export interface DeviceClass {
  isTablet: boolean;
  /** The device is a foldable phone, or the window has similar proportions. */
  isFoldable: boolean;
  /** The device is a tablet whose window has been very narrow. */
  isUnFold: boolean;
  isLandscape: boolean;
  /** The paddings to the left and right of pages, on tablets and on foldable phones. */
  ipadPadding: number;
  foldPadding: number;
}

export const PHONE: DeviceClass = {
  isTablet: false,
  isFoldable: false,
  isUnFold: false,
  isLandscape: false,
  ipadPadding: 100,
  foldPadding: 80,
};

const share = (percentage: string, width: number) => (Number.parseFloat(percentage) / 100) * width;

/** Finds the class of a device from its type and the proportions of its window. */
export function classify(previous: DeviceClass, isTabletType: boolean, { width, height }: { width: number; height: number }): DeviceClass {
  const ratio = width / height;
  if (!isTabletType) return { ...previous, isTablet: false, isFoldable: ratio > 0.8 };

  const isLandscape = width > height;
  const paddings = isLandscape
    ? { ipadPadding: share(THEME.IPAD_PADDING_HORIZONTAL, width), foldPadding: share(THEME.FOLD_PADDING_HORIZONTAL, width) }
    : { ipadPadding: share(THEME.FOLD_PADDING, width), foldPadding: share(THEME.IPAD_PADDING_V2, width) };
  if (ratio < 0.5) return { ...previous, ...paddings, isLandscape, isUnFold: true };
  const isFoldable = ratio > 0.8 && ratio < 1.3;
  return { ...previous, ...paddings, isLandscape, isFoldable, isTablet: !isFoldable };
}
