import { type ComponentType, createContext, useContext, useLayoutEffect } from 'react';

export const PageFoot = createContext<(foot: { Foot: ComponentType } | undefined) => void>(() => {});

/** Keeps a part of a page in sight below it, while the rest scrolls. It stands at the end of the page when it is too high for that. */
export function usePageFoot(Foot: ComponentType): void {
  const setFoot = useContext(PageFoot);
  useLayoutEffect(() => {
    setFoot({ Foot });
    return () => setFoot(undefined);
  }, [setFoot, Foot]);
}
