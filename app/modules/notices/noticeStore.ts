import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clientStorage } from '@/services/keyValue';
import { onSessionReset } from '@/services/session/events';
import type { Notice } from './notices';

interface NoticeState {
  /** The key of the account to which the notices belong; empty until notices were read. */
  account: string;
  notices: readonly Notice[];
}

const NOTHING: NoticeState = { account: '', notices: [] };

/** The notices as they were last read. They show at once, even without a connection. */
export const useNoticeStore = create<NoticeState>()(
  persist(() => NOTHING, { name: 'zustand-notice-storage', storage: createJSONStorage(() => clientStorage) }),
);

onSessionReset(() => useNoticeStore.setState(NOTHING));
