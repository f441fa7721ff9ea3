import { createContext, type PropsWithChildren, useEffect, useMemo, useState } from 'react';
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
  const [appFontSize, onAppFontSize] = useState(storedSize);
  // The device keeps a choice from the first start on.
  useEffect(() => openStore().set(STORED_SIZE, JSON.stringify(appFontSize)), [appFontSize]);

  const value = useMemo(() => ({ appFontSize, onAppFontSize }), [appFontSize]);
  return <AppFontContext value={value}>{children}</AppFontContext>;
}
