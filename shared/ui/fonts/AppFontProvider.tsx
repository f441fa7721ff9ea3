/*
 * Keeps the text size of the app: the provider reads it from the store at its first render, gives
 * it and its setter to the components below through a context, and an effect writes each new size
 * back. Components outside the provider get a setter that does nothing.
 */
import { createContext, type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { openStore } from '@/platform/kv';
import { FONT_SIZES, type FontSize } from '@/shared/domain/fontSizes';

const STORED_SIZE = 'appFontSize';

function getAppFontSize(): FontSize {
  try {
    // An empty text is parsed as 'null' and so gives the normal size; text that isn't JSON throws
    // and gives it too.
    return (JSON.parse(openStore().getText(STORED_SIZE) || 'null') as FontSize | null) || FONT_SIZES.normal;
  } catch {
    return FONT_SIZES.normal;
  }
}

const saveAppFontSize = (size: FontSize) => openStore().set(STORED_SIZE, JSON.stringify(size));

interface AppFontContextValue {
  appFontSize: FontSize;
  onAppFontSize(size: FontSize): void;
}

/** The text size that the traveller has chosen for the whole app. */
const AppFontContext = createContext<AppFontContextValue>({
  appFontSize: getAppFontSize(),
  onAppFontSize: () => {},
});

export function AppFontProvider({ children }: PropsWithChildren) {
  const [appFontSize, onAppFontSize] = useState(getAppFontSize);
  // Also stores the default size at the first start.
  useEffect(() => saveAppFontSize(appFontSize), [appFontSize]);

  const value = useMemo(() => ({ appFontSize, onAppFontSize }), [appFontSize]);
  return <AppFontContext value={value}>{children}</AppFontContext>;
}
