import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';

interface Selection {
  /** A touch ticks a profile in place of choosing it. */
  isEdit: boolean;
  /** In the order in which they were ticked. */
  selectedItemKeys: readonly string[];
}

const RESTING: Selection = { isEdit: false, selectedItemKeys: [] };

const createSelection = () => createStore<Selection>(() => RESTING);

const SelectProfileContext = createContext<StoreApi<Selection>>(createSelection());

/** Gives each opened list a selection of its own. Cards follow it by themselves: the list isn't drawn again. */
export function SelectProfileProvider({ children }: PropsWithChildren) {
  const [selection] = useState(createSelection);
  return <SelectProfileContext value={selection}>{children}</SelectProfileContext>;
}

export function useSelectProfileContext() {
  const { getState, setState } = useContext(SelectProfileContext);
  return {
    selectedItemKeys: () => getState().selectedItemKeys,
    /** Ticks a profile, or takes the tick away. */
    onSelectedItem: (key: string) =>
      setState(({ selectedItemKeys: keys }) => ({ selectedItemKeys: keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key] })),
    /** Begins with nothing ticked. */
    beginEdit: () => setState({ ...RESTING, isEdit: true }),
    endEdit: () => setState(RESTING),
  };
}

export const useSelection = <Part,>(select: (selection: Selection) => Part): Part => useStore(useContext(SelectProfileContext), select);
