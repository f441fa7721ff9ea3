/*
 * Looks up the airline by the start of the flight number, so "k6 123" asks for "K6", and writes it
 * to the form.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { getBackend } from '@/services/backend';
import { toCarrierCode } from '@/shared/domain/storedShapes';
import { useFormActions, useFormState } from '../steps/useStepForm';

/** Keeps the airline that the first two characters of the flight number name. */
export function useAirline(): void {
  const { store, set } = useFormActions();
  const code = useFormState(({ values }) => (values.flightNumber ?? '').trim().slice(0, 2).toUpperCase());
  const { data } = useQuery({
    queryKey: ['getFlight', code],
    queryFn: async () => (await getBackend()).getFlight(code),
    enabled: code !== '',
  });
  useEffect(() => {
    if (data === undefined) return;
    const airline = toCarrierCode(data);
    // Writes only when the airline differs. The store is read here rather than subscribed to, so a
    // change of `carrierCode` alone doesn't run this again.
    if (airline?.id !== store.getState().values.carrierCode?.id) set('carrierCode', airline);
  }, [data, store, set]);
}
