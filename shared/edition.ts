import { create } from 'zustand';
import type { Edition } from './domain/edition';

/** The edition that runs now; undefined until the first answer. A change draws the whole application anew. */
export const useEditionStore = create<{ edition: Edition | undefined }>(() => ({ edition: undefined }));

export const setEdition = (edition: Edition) => useEditionStore.setState({ edition });

export const getEdition = (): Edition => useEditionStore.getState().edition ?? 'mainland';

/** For the containers of screens, which hand it on as a value. */
export const useEdition = (): Edition => useEditionStore(({ edition }) => edition ?? 'mainland');
