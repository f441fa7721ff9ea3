import { useQuery } from '@/services/queryCache';
import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { AnswerObj, DeclarationQuestion } from '@/shared/domain/records/references';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import type { LanguageCode } from '@/shared/i18n/languages';

const fetchDeclarationQuestion = askServer({
  global: ({ declarationQuestionsRef, matching, orderBy, readRows }) =>
    readRows<DeclarationQuestion>(declarationQuestionsRef(), ...matching({ 'status.key': STATUS_OBJ_V2.ACTIVE.key }), orderBy('order')),
  mainland: ({ readList }) => readList<DeclarationQuestion>(API_ENDPOINT.DECLARATION_QUESTION),
});

export const useFetchDeclarationQuestion = () => useQuery({ queryKey: ['FETCH_DECLARATION_QUESTION'], queryFn: () => fetchDeclarationQuestion() });

/** The question as HTML, in English where the language is missing. */
export const questionText = (question: DeclarationQuestion | AnswerObj, language: LanguageCode): string =>
  (question as DeclarationQuestion)[`question_${language}`] || question.question || '';

/**
 * The question of a stored answer. Answers keep the English and the Khmer words; the list has all languages,
 * and speaks for an answer as long as the question has the words that the traveller read.
 */
export function answeredQuestion(entry: AnswerObj, questions: readonly DeclarationQuestion[] = []): DeclarationQuestion | AnswerObj {
  const question = questions.find(({ key }) => key === entry.questionKey);
  return question && (!entry.question || entry.question === question.question) ? question : entry;
}
