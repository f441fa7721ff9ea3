import { Fragment, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';

// The browser scrolls to the focused field by itself. The animation library,
// which the phones' form needs, stays out of the page.
export const KeyboardProvider = Fragment;
export const KeyboardScrollView = ScrollView;

/** A phone's keyboard covers the foot of the page without making it smaller. */
export function KeyboardSpace() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const viewport = window.visualViewport;
    const follow = () => {
      if (viewport && viewport.scale === 1) setHeight(Math.max(0, window.innerHeight - viewport.height));
    };
    viewport?.addEventListener('resize', follow);
    return () => viewport?.removeEventListener('resize', follow);
  }, []);
  return <View style={{ height }} />;
}
