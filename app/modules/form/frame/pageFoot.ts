import { type ComponentType, createContext, useContext, useLayoutEffect } from 'react';

export const PageFoot = createContext<(foot: { Foot: ComponentType } | undefined) => void>(() => {});

/** Keeps a part of a page in sight at its foot while the rest scrolls. A part that is too high for that stands at the end of the page. */
export function usePageFoot(Foot: ComponentType): void {
  const setFoot = useContext(PageFoot);
  useLayoutEffect(() => {
    setFoot({ Foot });
    return () => setFoot(undefined);
  }, [setFoot, Foot]);
}
