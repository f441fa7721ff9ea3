/*
 * Works out what a traveller still has to do after paying, and turns that into the two actions of
 * the receipt. The invoice is fetched by its key, while the traveller and the entry day come with
 * the route. The draft has three states that must stay apart: undefined is not known yet, null is
 * none, and a record is unfinished.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { declareWith, useOpening } from '@/app/modules/visa';
import { useFetchInvoice } from '@/services/queries';
import { holdEdition } from '@/shared/edition';
import { type Navigation, openFromStart, type RouteParameters } from '@/shared/routes';
import { TransactionScreen } from './TransactionScreen';
import { useUnfinished } from './useUnfinished';

/** The route "TRANSACTION": the receipt of a payment. */
export function TransactionContainer() {
  const { params: bill } = useRoute<RouteProp<RouteParameters, 'TRANSACTION'>>();
  const { invoiceKey, formKey, detailKey, profileKey, profile, entry } = bill;
  const navigation = useNavigation<Navigation>();
  useEffect(holdEdition, []);
  const { data: invoice, isLoading } = useFetchInvoice(invoiceKey);
  const draft = useUnfinished(bill);
  // While the draft is undefined this is already true for a bill with a form key. The value is
  // provisional then, which is why the screen also gets `isNextUnknown`.
  const isDeclared = Boolean(formKey) && !draft;
  // Without a declaration, the traveller still has to make it, a few days before the entry.
  const opening = useOpening(isDeclared ? null : entry);
  // A declaration that can't be made yet counts as done too, since nothing can be done today.
  const isDone = isDeclared || opening !== null;

  const showDetail = () => {
    if (formKey && isDeclared) openFromStart(navigation, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: formKey });
    else openFromStart(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: detailKey ?? '' });
  };

  const goOn = () => {
    if (isDone) navigation.dispatch({ type: 'POP_TO_TOP' });
    else declareWith({ visaKey: detailKey, selectedProfileKey: profileKey }, draft, navigation);
  };

  return (
    <TransactionScreen
      invoice={invoice}
      isLoading={isLoading}
      traveller={profile}
      isDone={isDone}
      isNextUnknown={draft === undefined}
      opening={opening}
      goBack={navigation.goBack}
      onDetail={showDetail}
      onNext={goOn}
    />
  );
}
