/*
 * Joins the written questions and the video lessons into one list of help records, told apart by
 * `type`. Both kinds land in the same collection under their `key`, so a question and a lesson may
 * not share one.
 */
import { published, textFields, type SeedRecord } from '../records';
import { lessons } from './lessons';
import { questions } from './questions';

const QUESTION = { key: 1, name_en: 'Frequently Asked Questions' };
/**
 * A record of this type has a title, a page address and a cover in place of a question and an
 * answer.
 */
const VIDEO = { key: 3, name_en: 'Video' };

/** The help centre's questions and videos. The plain fields hold the Khmer texts. */
export const tutorials = published<SeedRecord>([
  ...Object.entries(questions).map(([key, { question, answer }]) => ({
    key,
    type: QUESTION,
    question: question.kh,
    ...textFields('question', question),
    answer: answer.kh,
    ...textFields('answer', answer),
  })),
  ...lessons.map(({ key, en, kh }) => ({
    key,
    type: VIDEO,
    title: kh,
    title_en: en,
    url: `/embed/${key}`,
    cover: { downloadUrl: `/seed-files/lesson-${key}.svg` },
  })),
]);
