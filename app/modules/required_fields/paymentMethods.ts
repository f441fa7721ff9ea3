import { isAtCounter, isCountersForm } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { FormValues } from '@/shared/domain/forms/formValues';
import { offeredPaymentOptions, type PaymentOption } from '@/shared/domain/visas/paymentOptions';
import { getEdition } from '@/shared/edition';
import type { TextKey } from '@/shared/i18n/texts/en';

type Payment = Pick<FormValues, 'nationality' | 'portOfEntry' | 'headerKey'>;

/** The methods with which a form can be paid now. */
export const paymentMethods = ({ nationality, portOfEntry, headerKey }: Payment, state = useAuthStore.getState()): readonly PaymentOption[] =>
  offeredPaymentOptions(
    { edition: getEdition(), isCounter: isCountersForm({ headerKey }, state), isNearCounter: isAtCounter(state), portOfEntry, nationality },
    state.config,
  );

/** The operator hides all methods while the bank can't be reached. Then nobody can continue from the page where people pay. */
export const paymentPause = (values: Payment): TextKey | undefined => (paymentMethods(values).length === 0 ? 'payingPaused' : undefined);
