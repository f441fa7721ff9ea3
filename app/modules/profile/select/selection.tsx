import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';

interface Selection {
  /** Whether a touch ticks a profile instead of choosing it. */
  isEdit: boolean;
  /** The keys in the order in which the profiles were ticked. */
  selectedItemKeys: readonly string[];
}

const RESTING: Selection = { isEdit: false, selectedItemKeys: [] };

const createSelection = () => createStore<Selection>(() => RESTING);

const SelectProfileContext = createContext<StoreApi<Selection>>(createSelection());

/** Gives each opened list its own selection. The cards follow the selection themselves, so the list isn't drawn again. */
export function SelectProfileProvider({ children }: PropsWithChildren) {
  const [selection] = useState(createSelection);
  return <SelectProfileContext value={selection}>{children}</SelectProfileContext>;
}

export function useSelectProfileContext() {
  const { getState, setState } = useContext(SelectProfileContext);
  return {
    selectedItemKeys: () => getState().selectedItemKeys,
    /** Ticks a profile, or removes its tick. */
    onSelectedItem: (key: string) =>
      setState(({ selectedItemKeys: keys }) => ({ selectedItemKeys: keys.includes(key) ? keys.filter((each) => each !== key) : [...keys, key] })),
    /** Starts without any ticks. */
    beginEdit: () => setState({ ...RESTING, isEdit: true }),
    endEdit: () => setState(RESTING),
  };
}

export const useSelection = <Part,>(select: (selection: Selection) => Part): Part => useStore(useContext(SelectProfileContext), select);
