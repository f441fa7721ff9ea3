import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { isFixed } from '@/shared/domain/applications/fixedVisa';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import { VisaOnlineMovementDAO } from '@/storage/DBLocal';
import { useRows } from '@/storage/useRows';
import type { StepForm } from './stepForm.types';

/**
 * Tells an open form which of its visa applications are paid for or with the officers, since that can happen on another device. `keys` are the
 * travellers' rows, or with another `field` the rows of the declarations for which they apply. `onBought` gets these first, and then all rows that were
 * found. It may be called several times with the same applications.
 */
export function useBoughtVisas(
  { store }: StepForm,
  keys: readonly string[],
  onBought: (bought: readonly VisaMovement[], all: readonly VisaMovement[]) => void,
  field: 'key' | 'arrival_movement_key' = 'key',
): void {
  const isIdle = useStore(store, ({ isLoading, isSaving }) => !isLoading && !isSaving);
  // What is paid in the form's own checkout, which lies in front, changes nothing here: the checkout leads on.
  const isReady = useIsInFront() && isIdle;
  const visas = useRows(VisaOnlineMovementDAO, keys.length > 0 ? { where: [[field, 'in', keys]] } : null);
  const tell = useEffectEvent(onBought);
  useEffect(() => {
    const bought = visas?.filter((visa) => isFixed(visa)) ?? [];
    if (visas && isReady && bought.length > 0) tell(bought, visas);
  }, [visas, isReady]);
}
