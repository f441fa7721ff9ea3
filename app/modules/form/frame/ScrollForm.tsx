import { type PropsWithChildren, type RefObject, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { DISMISS_KEYBOARD } from '@/shared/ui/screen/dismissKeyboard';
import { focusNext } from '@/shared/ui/overlay/focus';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { ErrorPlaces } from '../fields/errorPlaces';
import { KeyboardScrollView } from './keyboard';

/** The space between the focused field and the keyboard, where the form's buttons stand. */
const ABOVE_KEYBOARD = 180;

const ABOVE_ERROR = 56;

interface ScrollFormProps {
  refusals?: number;
  /** The ref of a page that also scrolls by itself. */
  scrollRef?: RefObject<ScrollView | null>;
}

/** The fields of a page. Each time `refusals` grows, the page scrolls to the first field with an error and moves the keyboard focus there. */
export function ScrollForm({ refusals = 0, scrollRef, children }: PropsWithChildren<ScrollFormProps>) {
  const own = useRef<ScrollView>(null);
  const scroll = scrollRef ?? own;
  const content = useRef<View>(null);
  const [places] = useState(() => new Set<React.RefObject<View | null>>());
  const paddingHorizontal = usePagePadding();

  useEffect(() => {
    let first = Infinity;
    const measured = (place: View) => (_left: number, top: number) => {
      if (top >= first) return;
      first = top;
      focusNext(place);
      scroll.current?.scrollTo({ y: Math.max(0, top - ABOVE_ERROR) });
    };
    for (const place of places) if (content.current) place.current?.measureLayout(content.current, measured(place.current));
  }, [refusals, places, scroll]);

  return (
    <ErrorPlaces value={places}>
      <KeyboardScrollView
        ref={scroll as never}
        bottomOffset={ABOVE_KEYBOARD}
        keyboardDismissMode={DISMISS_KEYBOARD}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={STYLES.containerNewBg}
        contentContainerStyle={{ paddingHorizontal }}
      >
        <View ref={content} style={styles.content}>
          {children}
        </View>
      </KeyboardScrollView>
    </ErrorPlaces>
  );
}

const styles = StyleSheet.create({
  // Keeps lines short enough to read in a wide window.
  content: { width: '100%', maxWidth: 760, alignSelf: 'center', paddingBottom: 80 },
});
