import { create } from 'zustand';
import type { Edition } from './domain/edition';

const NEXT_SCREEN = 500;

/** The edition that is running; undefined until the first answer. A change draws the whole app anew. */
export const useEditionStore = create<{ edition: Edition | undefined }>(() => ({ edition: undefined }));

let holds = 0;
let waiting: Edition | undefined;

export function setEdition(edition: Edition) {
  waiting = edition;
  if (holds > 0) return;
  useEditionStore.setState({ edition });
}

/** For a screen that must stay open. The edition can't change until the returned function is called. */
export function holdEdition(): () => void {
  holds += 1;
  return () => {
    holds -= 1;
    // The next screen may hold the edition too, so this waits until that screen is there.
    setTimeout(() => waiting && setEdition(waiting), NEXT_SCREEN);
  };
}

export const getEdition = (): Edition => useEditionStore.getState().edition ?? 'mainland';

/** For the containers of screens, which pass the edition on as a value. */
export const useEdition = (): Edition => useEditionStore(({ edition }) => edition ?? 'mainland');
