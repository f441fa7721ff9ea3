import { Fragment, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

// The browser itself scrolls to the focused field, so the web app doesn't load the animation library that the phones' form needs.
export const KeyboardProvider = Fragment;
export const KeyboardScrollView = ScrollView;

/** The height that the keyboard leaves free, and the height that it covers. */
const readRoom = () => {
  const { height = window.innerHeight, scale = 1 } = window.visualViewport ?? {};
  return { left: height, covered: scale === 1 ? Math.max(0, window.innerHeight - height) : 0 };
};

/** The keyboard of a phone covers the foot of the page without making the page smaller. */
export function KeyboardSpace({ isFixed = false }: { isFixed?: boolean }) {
  const [{ left, covered }, setRoom] = useState(readRoom);
  useEffect(() => {
    const follow = () => setRoom(readRoom());
    window.visualViewport?.addEventListener('resize', follow);
    return () => window.visualViewport?.removeEventListener('resize', follow);
  }, []);
  // The page has become lower since the browser scrolled to the field, so it has to scroll again.
  useEffect(() => {
    const field = document.activeElement;
    if (isFixed) window.scrollTo(0, 0);
    else if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'center' });
  }, [left, isFixed]);
  return <View style={{ height: covered }} />;
}
