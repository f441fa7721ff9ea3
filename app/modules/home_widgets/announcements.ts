import { useEffect } from 'react';
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { logFailure } from '@/platform/logFailure';
import { followServer } from '@/services/backend/askServer';
import { clientStorage } from '@/services/keyValue';
import { useAuthStore } from '@/services/session/store';
import type { LanguageCode } from '@/shared/i18n/catalogue';

/** An announcement of the operator. It has texts only in some languages. */
export type Announcement = { id: string } & Partial<Record<`${'title' | 'description'}_${LanguageCode}`, string>>;

type Kind = 'home_announcement' | 'visa_announcement';

/** The announcements as they were last read. They show at once, even without a connection. */
const useAnnouncementStore = create<Partial<Record<Kind, Announcement | null>>>()(
  persist(() => ({}), { name: 'zustand-announcement-storage', storage: createJSONStorage(() => clientStorage) }),
);

/** For both editions the announcements are in the cloud. */
const watchAnnouncement = followServer({
  global: ({ doc, liveRow, settingRef }, setting: string, kind: Kind) => liveRow<Announcement>(doc(settingRef(), setting, 'announcements', kind)),
});

/** Follows an announcement while it is on the screen. When the operator deletes it, it disappears at once. */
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
