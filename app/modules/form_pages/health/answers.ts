import { isNo } from '@/shared/domain/forms/formChoices';
import { toAnswerObj } from '@/shared/domain/forms/optionShapes';
import type { AnswerObj, DeclarationQuestion } from '@/shared/domain/records/references';

/**
 * The answers of the health declaration as records keep them, with one entry for each question. Once the question is answered, the entry names it as
 * `questionKey`.
 */

/** The question that follows one of the answers. It may already have an answer. */
export type FollowUp = DeclarationQuestion & { answer?: unknown };

const isAnswerTo = ({ key }: DeclarationQuestion, entry: AnswerObj) => entry.questionKey === key || entry.key === key;

/** The entry for a question, if the question was answered. */
export const answerTo = (question: DeclarationQuestion, answers: readonly AnswerObj[]): AnswerObj | undefined =>
  answers.find(({ questionKey }) => questionKey === question.key);

/** Adds the questions that have no answer yet, so that none is forgotten. Null when nothing has to be changed. */
export function withOpenQuestions(answers: readonly AnswerObj[], questions: readonly DeclarationQuestion[]): AnswerObj[] | null {
  const kept = answers.filter((entry) => entry.answer || questions.some((question) => isAnswerTo(question, entry)));
  const open = questions.filter((question) => !kept.some((entry) => isAnswerTo(question, entry)));
  return open.length > 0 || kept.length < answers.length ? [...kept, ...open.map((question) => toAnswerObj(question as AnswerObj))] : null;
}

const replace = (question: DeclarationQuestion, entry: AnswerObj, answers: readonly AnswerObj[]) => [
  ...answers.filter((other) => !isAnswerTo(question, other)),
  entry,
];

/** A new answer removes the answers to the questions that followed the earlier one. */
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
