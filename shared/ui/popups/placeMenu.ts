export type HorizontalPlace = 'left' | 'center' | 'right';
export type VerticalPlace = 'on' | 'center' | 'under';

interface Size {
  width: number;
  height: number;
}

/** How far the menu is moved from the touch point, as a part of its width and height. */
const HORIZONTAL = { left: -1, center: -0.5, right: 0 };
const VERTICAL = { on: -1, center: -0.5, under: 0 };

/** In points: the free space between a menu and the edge of the window. */
const MARGIN = 12;

const within = (value: number, length: number, room: number) => Math.max(MARGIN, Math.min(value, room - length - MARGIN));

/** Finds the place of a menu beside the touch point. The menu never extends beyond the window. */
export function placeMenu(touch: { x: number; y: number }, menu: Size, window: Size, horizontal: HorizontalPlace = 'left', vertical: VerticalPlace = 'under') {
  return {
    left: within(touch.x + menu.width * HORIZONTAL[horizontal], menu.width, window.width),
    top: within(touch.y + menu.height * VERTICAL[vertical], menu.height, window.height),
  };
}
