import { create } from 'zustand';
import type { Edition } from '@/shared/domain/edition';
import { showEdition } from '@/shared/ui/edition';

/** The edition that runs now; undefined until the first answer. */
export const useEditionStore = create<{ edition: Edition | undefined }>(() => ({ edition: undefined }));

export function setEdition(edition: Edition) {
  showEdition(edition);
  useEditionStore.setState({ edition });
}

export const getEdition = (): Edition => useEditionStore.getState().edition ?? 'mainland';

/** For the containers of screens, which hand it on as a value. */
export const useEdition = (): Edition => useEditionStore(({ edition }) => edition ?? 'mainland');
