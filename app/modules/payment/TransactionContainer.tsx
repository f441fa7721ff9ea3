import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useOpening } from '@/app/modules/visa';
import { useFetchInvoice } from '@/services/queries';
import { holdEdition } from '@/shared/edition';
import { type Navigation, openFromStart, type RouteParameters } from '@/shared/routes';
import { TransactionScreen } from './TransactionScreen';

/** The route "TRANSACTION": the receipt of a payment. */
export function TransactionContainer() {
  const { invoiceKey, formKey, detailKey, profileKey, profile, entry } = useRoute<RouteProp<RouteParameters, 'TRANSACTION'>>().params;
  const navigation = useNavigation<Navigation>();
  useEffect(holdEdition, []);
  const { data: invoice, isLoading } = useFetchInvoice(invoiceKey);

  const opening = useOpening(entry);
  // After a visa application without a declaration, the traveller still has to make the declaration, a few days before the entry.
  const isDone = Boolean(formKey) || opening !== null;

  const showDetail = () => {
    if (formKey) openFromStart(navigation, 'DETAIL_SUMMIT_INFO', { selectedSubmissionKey: formKey });
    else openFromStart(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: detailKey ?? '' });
  };
  const goOn = () => {
    if (isDone) navigation.dispatch({ type: 'POP_TO_TOP' });
    else openFromStart(navigation, 'APPLY_ARRIVAL_FORM', { visaKey: detailKey, selectedProfileKey: profileKey });
  };

  return (
    <TransactionScreen
      invoice={invoice}
      isLoading={isLoading}
      traveller={profile}
      isDone={isDone}
      opening={formKey ? null : opening}
      goBack={navigation.goBack}
      onDetail={showDetail}
      onNext={goOn}
    />
  );
}
