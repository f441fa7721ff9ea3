import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStepForm, useTravellerChanges } from '@/app/modules/form';
import { openCheckout } from '@/app/modules/payment';
import { useEdition } from '@/shared/edition';
import type { VisaRecordSet } from '@/shared/domain/builders/visaBuild';
import type { FormErrors } from '@/shared/domain/formValues';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import { type Navigation, openFromStart } from '@/shared/routes';
import { showAlert } from '@/shared/ui/alerts';
import { withPages } from './pages';
import { followVisa, visaSteps } from './state/steps';
import { createVisaSession } from './state/visaSession';

const refusal = ({ profile_key }: FormErrors): { title: string; text: TextKey } | undefined =>
  profile_key ? { title: `${strings('invalid')} ${strings('Profile').toLowerCase()}`, text: 'cahesErrorDescription' } : undefined;

/** The form, and what follows its last page. `now` is the server's time. */
export function useVisaForm(params: ApplyVisaParams, now: Date) {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  const [session] = useState(() => createVisaSession(params));
  const [steps] = useState(() => withPages(visaSteps(edition, session.now)));
  useEffect(() => session.followClock(now), [session, now]);
  const [visaDetail, setVisaDetail] = useState<VisaMovement | null>();

  const leave = () => {
    if (params.isGroup || !navigation.canGoBack()) navigation.dispatch({ type: 'POP_TO_TOP' });
    else navigation.goBack();
  };
  const showApplication = (row: VisaMovement | null | undefined) => openFromStart(navigation, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: row?.key ?? '' });

  const form = useStepForm<VisaRecordSet>({
    steps,
    load: async () => {
      const values = await session.load((head) => form.fill(head));
      const row = session.rows().visaDetail;
      setVisaDetail(row);
      if (session.isHandedIn()) showApplication(row);
      else if (edition === 'global' && values.nationality?.alpha_3_code === 'KHM') {
        showAlert(strings('invalid'), strings('canNotApplyVisa'), [{ text: strings('ok'), onPress: leave }]);
      }
      return values;
    },
    follow: followVisa,
    save: session.save,
    onSaved(records, _step, fill) {
      fill(records.values);
      setVisaDetail(records.visaDetail);
    },
    onFinish({ invoiceMovement, visaDetail: row }) {
      const formKey = row?.arrival_header_key ?? params.arrivalHeaderKey;
      if (!openCheckout(navigation, invoiceMovement, row && { ...row, arrival_header_key: formKey })) showApplication(row);
    },
    onLeave: leave,
    refusal,
    label: (step) => (step === 'payment' ? 'Paynow' : undefined),
    draftKey: session.draftKey,
  });
  useTravellerChanges(form, params.selectedProfileKey, session.isHandedIn);

  return { form, steps, visaDetail };
}
