/*
 * Supplies a stable callback that writes a visa's option and type together, so that neither is
 * left from an earlier choice.
 */
import { useCallback } from 'react';
import { useFormActions } from '@/app/modules/form';
import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';

/** Writes a choice into the form. */
export function useVisaChoice() {
  const { set } = useFormActions();
  return useCallback(
    ({ visaOption, visaType }: VisaChoice) => {
      set('visaOption', visaOption);
      set('visaType', visaType);
    },
    [set],
  );
}
