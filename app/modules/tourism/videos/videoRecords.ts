import { askServer } from '@/services/backend/askServer';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Stored, TimeValue } from '@/shared/domain/records/values';
import { STATUS_OBJ } from '@/shared/domain/statuses/statuses';

/** A short film of the tourism pages, `video/<key>`. */
export type Video = Stored<{
  name: string;
  video: AttachmentFile;
  /** The text that is sent with the film when somebody shares it. */
  video_resource: string;
  totalViews: number;
  /** The server spells the name like this. */
  auther: Stored<{ name: string; profile: AttachmentFile }>;
  category: Stored<{ name: string }>;
  updated_at: TimeValue;
}> & { key: string };

interface VideoPage {
  results: Video[];
  /** The last film of this page in the server's order, after which the next page begins; null if there is no next page. */
  next: Video | null;
}

const PAGE_SIZE = 10;

/** A copy of the list in random order. */
function shuffle<Entry>(list: readonly Entry[]): Entry[] {
  const mixed = [...list];
  for (let last = mixed.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1));
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}

/** The films that follow the given film. The pages go from new to old, but the films of each page are in random order. */
export const fetchVideo = askServer({
  global: async ({ limit, matching, orderBy, readRows, startAfter, video_ref }, after: Video | null): Promise<VideoPage> => {
    const found = await readRows<Video>(
      video_ref(),
      ...matching({ 'status.key': STATUS_OBJ.ACTIVE.key }),
      orderBy('updated_at', 'desc'),
      ...(after ? [startAfter(after.updated_at ?? null)] : []),
      limit(PAGE_SIZE),
    );
    return { results: shuffle(found), next: found.length === PAGE_SIZE ? found.at(-1)! : null };
  },
});

/** All films, newest first. */
export const fetchVideos = askServer({
  global: ({ matching, orderBy, readRows, video_ref }) =>
    readRows<Video>(video_ref(), ...matching({ 'status.key': STATUS_OBJ.ACTIVE.key }), orderBy('updated_at', 'desc')),
});

/** Adds one to the number of times that a film was shown. */
export const increaseVisaOnlineView = askServer({
  global: ({ doc, increment, setDoc, video_ref }, videoKey: string) => setDoc(doc(video_ref(), videoKey), { totalViews: increment(1) }, { merge: true }),
});
