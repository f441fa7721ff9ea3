import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { askServer } from '@/services/backend/askServer';
import { clientStorage } from '@/services/keyValue';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { Stored } from '@/shared/domain/records/values';
import { orderByAsc } from '@/shared/utilities/lists';
import { TUTORIAL_TYPE } from './tutorialTypes';

/** A question with its answer as HTML, or a film. `question` and `answer` are in Khmer; each other language has its own fields. */
export type Tutorial = Stored<{
  order: number;
  question: string;
  answer: string;
  title: string;
  title_en: string;
  /** The film's address on the video site. */
  url: string;
  cover: AttachmentFile;
}> & { key: string };

const readTutorials = (type: { key: number }, path: string) =>
  askServer({
    global: async ({ matching, readRows, tutorialsRef }) =>
      orderByAsc(await readRows<Tutorial>(tutorialsRef(), ...matching({ 'type.key': type.key })), 'order'),
    mainland: ({ readList }) => readList<Tutorial>(path),
  });

const fetchQuestions = readTutorials(TUTORIAL_TYPE.FAQS, API_ENDPOINT.TUTORIAL);
const fetchVideos = readTutorials(TUTORIAL_TYPE.VIDEOS, API_ENDPOINT.VIDEO_TUTORIAL);

interface TutorialState {
  /** Null until the questions were read for the first time. */
  faqs: Tutorial[] | null;
  videos: Tutorial[] | null;
}

/** The help centre's content as it was last read. It shows at once, even without a connection. */
export const useTutorialStore = create<TutorialState>()(
  persist((): TutorialState => ({ faqs: null, videos: null }), { name: 'zustand-tutorial-storage', storage: createJSONStorage(() => clientStorage) }),
);

/** Reads both lists again. Each list is stored as soon as it arrives; the result fails if one of them doesn't. */
export const refreshTutorials = () =>
  Promise.all([fetchQuestions().then((faqs) => useTutorialStore.setState({ faqs })), fetchVideos().then((videos) => useTutorialStore.setState({ videos }))]);
