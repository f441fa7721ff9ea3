/*
 * Checks how the list of answers grows, shrinks and is replaced, and which wording is shown for a
 * stored answer. The tests feed the result of one function into the next, as the form does.
 */
import { expect, test } from 'vitest';
import { YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import type { DeclarationQuestion } from '@/shared/domain/records/references';
import { answerFollowUp, answerQuestion, answerTo, withOpenQuestions } from './answers';
import { answeredQuestion, questionText } from './questions';

const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;
const kind = { key: 1, text: 'Yes or no' } as never;
/**
 * This question has a follow-up after yes but none after no, so both branches can be tested with
 * it.
 */
const fever: DeclarationQuestion = { key: 'fever', question: 'Fever?', question_type: kind, yes: { key: 'since', question: 'Since when?' }, no: null };
const contact: DeclarationQuestion = { key: 'contact', question: 'Contact?', question_type: kind, yes: null, no: null };

test('every question waits for its answer, also one that arrives later', () => {
  const open = withOpenQuestions([], [fever]);
  expect(open).toMatchObject([{ key: 'fever', answer: null }]);
  // The answered entry takes the place of the open one with the same key, so the list doesn't
  // grow.
  const answered = answerQuestion(fever, NO, open!);
  expect(withOpenQuestions(answered, [fever])).toBeNull();
  expect(withOpenQuestions(answered, [fever, contact])).toMatchObject([
    { questionKey: 'fever', answer: NO },
    { key: 'contact', answer: null },
  ]);
  // An unanswered question is dropped when the authority no longer asks it.
  expect(withOpenQuestions(open!, [contact])).toMatchObject([{ key: 'contact' }]);
  // The answer to fever stays although it is no longer asked, and the open entry for contact makes
  // two.
  expect(withOpenQuestions(answered, [contact])).toHaveLength(2);
});

test('another answer drops what was said after the former one', () => {
  // The inner call runs first: YES must be stored before 'Monday' can be put on its branch.
  const yes = answerFollowUp(fever, 'yes', 'Monday', answerQuestion(fever, YES, []));
  expect(yes).toMatchObject([{ answer: YES, yes: { key: 'since', answer: 'Monday' }, no: null }]);
  expect(answerQuestion(fever, NO, yes)).toMatchObject([{ answer: NO, yes: null }]);
  // Even the same answer given again takes the follow-up afresh from the question, so 'Monday' is
  // gone.
  expect(answerTo(fever, answerQuestion(fever, YES, yes))?.yes).toEqual(fever.yes);
});

test('an answer is read back in every language, with the words to which it was given', () => {
  const asked: DeclarationQuestion = { ...fever, question_type: kind, question_fr: 'De la fièvre ?' };
  const [entry] = answerQuestion(asked, NO, []);
  const read = (questions?: DeclarationQuestion[]) => questionText(answeredQuestion(entry!, questions), 'fr');
  expect(read([contact, asked])).toBe('De la fièvre ?');
  expect(read()).toBe('Fever?');
  // The English wording has changed since the answer was given, so the stored entry is used. It
  // has no French text and falls back to its English one.
  expect(read([{ ...asked, question_type: kind, question: 'Fever or a cough?', question_fr: 'De la fièvre ou de la toux ?' }])).toBe('Fever?');
});
