/*
 * Builds the steps of four forms in each edition, changes the hidden payment methods in the
 * session store, and collects the ids of the steps whose `pause` then answers.
 */
import { expect, test, vi } from 'vitest';
import { arrivalSteps } from '@/app/modules/declaration_form/state/steps';
import { groupArrivalSteps } from '@/app/modules/group_declaration/state/steps';
import { groupVisaSteps, visaSteps } from '@/app/modules/visa_form/state/steps';
import { useAuthStore } from '@/services/session/store';
import { PAYMENT_OPTIONS_ARRAY } from '@/shared/domain/visas/paymentOptions';
import { setEdition } from '@/shared/edition';

// The `index.ts` of these features would load their pages, which aren't needed here.
vi.mock('@/app/modules/form', () => import('@/app/modules/form/steps/stepForm'));
vi.mock('@/app/modules/group_members', () => import('@/app/modules/group_members/memberList'));

test.each(['global', 'mainland'] as const)('while all ways to pay are hidden, every form pauses where people pay, and only there: %s', (edition) => {
  setEdition(edition);
  const forms = [visaSteps(edition), groupVisaSteps, arrivalSteps(edition, { isLocked: false }), groupArrivalSteps(edition)];
  // The steps exist before the config is set, so a `pause` must read the store when it is called.
  // A step without `pause` counts as open.
  const paused = (hide_payment_options: string[]) => {
    useAuthStore.setState({ config: { hide_payment_options } });
    return forms.map((steps) => steps.flatMap(({ id, pause }) => (pause?.({}) ? id : [])));
  };
  expect(paused(PAYMENT_OPTIONS_ARRAY.map(({ key }) => key))).toEqual(forms.map(() => ['payment']));
  // With just one method hidden, another one remains, and no step may pause.
  expect(paused(['CASH'])).toEqual(forms.map(() => []));
});
