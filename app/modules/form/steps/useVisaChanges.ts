import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import type { Condition } from '@/storage/query';
import type { VisaRow } from '@/storage/tables/camVisaOnlineMovement';
import { useRows } from '@/storage/useRows';
import type { StepForm } from './stepForm.types';

/**
 * Tells an open form how far its visa applications have come, since they can be paid for on another device. `onChange` may be called several times with
 * the same rows. They are the device's rows, which can be older than what the form has read from the server.
 */
export function useVisaChanges({ store }: StepForm, wanted: Condition<VisaRow> | null, onChange: (visas: readonly VisaMovement[]) => void): void {
  const isIdle = useStore(store, ({ isLoading, isSaving }) => !isLoading && !isSaving);
  // What is paid in the form's own checkout, which lies in front, changes nothing here: the checkout leads on.
  const isReady = useIsInFront() && isIdle;
  const visas = useRows(VisaOnlineMovementDAO, wanted && { where: [wanted] });
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    if (visas && isReady) tell(visas);
  }, [visas, isReady]);
}
