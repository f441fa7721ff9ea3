/** A text size of the app. The device stores the whole chosen entry. */
export interface FontSize {
  key: string;
  name: string;
  size: number;
  multiply: number;
}

export const FONT_SIZES = {
  small: { key: 'small', name: '', size: 13, multiply: 0.8 },
  normal: { key: 'normal', name: '', size: 16, multiply: 1 },
  large: { key: 'large', name: '', size: 20, multiply: 1.3 },
} as const satisfies Record<string, FontSize>;
