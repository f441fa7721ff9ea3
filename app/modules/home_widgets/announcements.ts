import { useEffect } from 'react';
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { logFailure } from '@/platform/logFailure';
import { followServer } from '@/services/backend/askServer';
import { clientStorage } from '@/services/keyValue';
import { useAuthStore } from '@/services/session/store';
import type { LanguageCode } from '@/shared/i18n/catalogue';

/** A notice of the operator in the languages that it was written in. */
export type Announcement = { id: string } & Partial<Record<`${'title' | 'description'}_${LanguageCode}`, string>>;

type Kind = 'home_announcement' | 'visa_announcement';

/** The notices as they were read last: they are there at once, and without a connection. */
const useAnnouncementStore = create<Partial<Record<Kind, Announcement | null>>>()(
  persist(() => ({}), { name: 'zustand-announcement-storage', storage: createJSONStorage(() => clientStorage) }),
);

/** Both editions publish theirs in the cloud. */
const watchAnnouncement = followServer({
  global: ({ doc, liveRow, settingRef }, setting: string, kind: Kind) => liveRow<Announcement>(doc(settingRef(), setting, 'announcements', kind)),
});

/** A notice while somebody looks at it; a deleted one goes at once. */
export function useSubscribeAnnouncement(kind: Kind): Announcement | null | undefined {
  const setting = useAuthStore(({ user }) => user?.setting) || 'eform';
  useEffect(
    () =>
      watchAnnouncement(setting, kind)(
        (announcement) => useAnnouncementStore.setState({ [kind]: announcement }),
        (error) => {
          logFailure('The notice could not be followed', error);
          useAnnouncementStore.setState({ [kind]: null });
        },
      ),
    [setting, kind],
  );
  return useAnnouncementStore((state) => state[kind]);
}
