import { createContext, type PropsWithChildren, useCallback, useEffect, useMemo, useState } from 'react';
import { openStore } from '@/platform/kv';
import { FONT_SIZES, type FontSize } from '@/shared/domain/fontSizes';

const STORED_SIZE = 'appFontSize';

function storedSize(): FontSize {
  try {
    return (JSON.parse(openStore().getText(STORED_SIZE) || 'null') as FontSize | null) || FONT_SIZES.normal;
  } catch {
    return FONT_SIZES.normal;
  }
}

/** The text size that the traveller chose for the whole application. */
export const AppFontContext = createContext<{ appFontSize: FontSize; onAppFontSize(size: FontSize): void }>({
  appFontSize: FONT_SIZES.normal,
  onAppFontSize: () => {},
});

export function AppFontProvider({ children }: PropsWithChildren) {
  const [appFontSize, setSize] = useState(storedSize);
  const onAppFontSize = useCallback((size: FontSize) => {
    openStore().set(STORED_SIZE, JSON.stringify(size));
    setSize(size);
  }, []);
  // The device keeps a choice from the first start on.
  useEffect(() => onAppFontSize(storedSize()), [onAppFontSize]);

  const value = useMemo(() => ({ appFontSize, onAppFontSize }), [appFontSize, onAppFontSize]);
  return <AppFontContext value={value}>{children}</AppFontContext>;
}
