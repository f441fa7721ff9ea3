import { isNo } from '@/shared/domain/forms/formChoices';
import { toAnswerObj } from '@/shared/domain/forms/optionShapes';
import type { AnswerObj, DeclarationQuestion } from '@/shared/domain/records/references';

/**
 * The answers of the health declaration as records keep them: an entry for each
 * question, which names it as `questionKey` once it is answered.
 */

/** What is asked after one of the answers. It may hold its own. */
export type FollowUp = DeclarationQuestion & { answer?: unknown };

const isAnswerTo = ({ key }: DeclarationQuestion, entry: AnswerObj) => entry.questionKey === key || entry.key === key;

/** The entry of a question that was answered. */
export const answerTo = (question: DeclarationQuestion, answers: readonly AnswerObj[]): AnswerObj | undefined =>
  answers.find(({ questionKey }) => questionKey === question.key);

/**
 * Adds the questions that still wait for an answer, so that none is forgotten.
 * Null when the answers are as they should be.
 */
export function withOpenQuestions(answers: readonly AnswerObj[], questions: readonly DeclarationQuestion[]): AnswerObj[] | null {
  const kept = answers.filter((entry) => entry.answer || questions.some((question) => isAnswerTo(question, entry)));
  const open = questions.filter((question) => !kept.some((entry) => isAnswerTo(question, entry)));
  return open.length > 0 || kept.length < answers.length ? [...kept, ...open.map((question) => toAnswerObj(question as AnswerObj))] : null;
}

const replace = (question: DeclarationQuestion, entry: AnswerObj, answers: readonly AnswerObj[]) => [
  ...answers.filter((other) => !isAnswerTo(question, other)),
  entry,
];

/** A new answer drops what was said after the former one. */
export const answerQuestion = (question: DeclarationQuestion, answer: unknown, answers: readonly AnswerObj[]): AnswerObj[] =>
  replace(
    question,
    {
      ...toAnswerObj(question as AnswerObj),
      questionKey: question.key,
      answer,
      yes: isNo(answer) ? null : (question.yes ?? null),
      no: isNo(answer) ? (question.no ?? null) : null,
    },
    answers,
  );

export const answerFollowUp = (question: DeclarationQuestion, branch: 'yes' | 'no', answer: unknown, answers: readonly AnswerObj[]): AnswerObj[] =>
  replace(question, { ...answerTo(question, answers), yes: null, no: null, [branch]: { ...(question[branch] as FollowUp), answer } }, answers);
