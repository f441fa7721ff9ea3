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

/** The question as HTML. In English if the text is missing in the language. */
export const questionText = (question: DeclarationQuestion | AnswerObj, language: LanguageCode): string =>
  (question as DeclarationQuestion)[`question_${language}`] || question.question || '';

/**
 * The question for a stored answer. The answer keeps only the English and the Khmer text, while the server's list has all languages. The list's text
 * is used as long as the question is still the one that the traveller read.
 */
export function answeredQuestion(entry: AnswerObj, questions: readonly DeclarationQuestion[] = []): DeclarationQuestion | AnswerObj {
  const question = questions.find(({ key }) => key === entry.questionKey);
  return question && (!entry.question || entry.question === question.question) ? question : entry;
}
