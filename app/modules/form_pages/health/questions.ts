import { useQuery } from '@/services/queryCache';
import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { DeclarationQuestion } from '@/shared/domain/records/references';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';

const fetchDeclarationQuestion = askServer({
  global: ({ declarationQuestionsRef, matching, orderBy, readRows }) =>
    readRows<DeclarationQuestion>(declarationQuestionsRef(), ...matching({ 'status.key': STATUS_OBJ_V2.ACTIVE.key }), orderBy('order')),
  mainland: ({ readList }) => readList<DeclarationQuestion>(API_ENDPOINT.DECLARATION_QUESTION),
});

export const useFetchDeclarationQuestion = () => useQuery({ queryKey: ['FETCH_DECLARATION_QUESTION'], queryFn: () => fetchDeclarationQuestion() });
