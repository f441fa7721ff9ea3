import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** The free space that a scanner needs below the code. */
const CLEAR = 12;

/** Brings a view of the page wholly into sight, with as much as possible of what stands above the view. */
export type ShowWhole = (view: View | null) => void;

/** The refs of a page that scrolls to one of its views when it opens. */
export function useOpeningPlace() {
  const frame = useRef<View>(null);
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const showWhole: ShowWhole = (view) => {
    if (!view) return page.current?.scrollTo({ y: 0, animated: false });
    frame.current?.measure((_x, _y, _width, visible) => {
      if (!content.current) return;
      view.measureLayout(content.current, (_left, top, _across, height) =>
        page.current?.scrollTo({ y: Math.max(0, top + height + CLEAR - visible), animated: false }),
      );
    });
  };
  return { frame, page, content, showWhole };
}
