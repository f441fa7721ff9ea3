import { create } from 'zustand';

/** The number of pickers that are still making the chosen pictures smaller. */
export const usePreparing = create(() => 0);

/** Runs a picker, and counts it from the moment when the person has chosen the pictures. */
export async function whilePreparing<Picked>(pick: (onChosen: () => void) => Promise<Picked>): Promise<Picked> {
  let counted = 0;
  const onChosen = () => {
    counted = 1;
    usePreparing.setState((count) => count + 1, true);
  };
  try {
    return await pick(onChosen);
  } finally {
    usePreparing.setState((count) => count - counted, true);
  }
}
