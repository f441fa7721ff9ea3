import { Fragment, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

// The browser scrolls to the focused field by itself. The animation library,
// which the phones' form needs, stays out of the page.
export const KeyboardProvider = Fragment;
export const KeyboardScrollView = ScrollView;

/** What the keyboard leaves of the page, and what it covers. */
const readRoom = () => {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {};
  return { left: height, covered: scale === 1 ? Math.max(0, window.innerHeight - height) : 0 };
};

/** A phone's keyboard covers the foot of the page without making it smaller. */
export function KeyboardSpace({ isFixed = false }: { isFixed?: boolean }) {
  const [{ left, covered }, setRoom] = useState(readRoom);
  useEffect(() => {
    const follow = () => setRoom(readRoom());
    window.visualViewport?.addEventListener('resize', follow);
    return () => window.visualViewport?.removeEventListener('resize', follow);
  }, []);
  // The page has become lower since the browser scrolled to the field: it has to scroll again.
  useEffect(() => {
    const field = document.activeElement;
    if (isFixed) window.scrollTo(0, 0);
    else if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'center' });
  }, [left, isFixed]);
  return <View style={{ height: covered }} />;
}

/** The browser moves the page by itself. */
export const useAndroidKeyboardAdjust = (): void => {};
