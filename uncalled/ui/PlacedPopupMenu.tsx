import type { PropsWithChildren } from 'react';
import { PopupMenu, type PopupMenuProps } from '@/shared/ui/popups/PopupMenu';
import type { HorizontalPlace } from '@/shared/ui/popups/placeMenu';

/** The popup menu, with another name for the property that places it. */
export const PlacedPopupMenu = ({
  horizontalPosition,
  ...menu
}: Omit<PopupMenuProps, 'popUpPosition'> & PropsWithChildren<{ horizontalPosition?: HorizontalPlace }>) => (
  <PopupMenu {...menu} popUpPosition={horizontalPosition} />
);
