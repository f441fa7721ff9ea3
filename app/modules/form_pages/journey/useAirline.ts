/*
 * Derives a short code from the flight number in the form, looks up the matching airline through
 * the query cache and writes it back to the form as the carrier.
 */
import { useFormActions, useFormState } from '@/app/modules/form';
import { useQuery } from '@/services/queryCache';
import { useEffect } from 'react';
import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { AirlineObj } from '@/shared/domain/records/references';
import { toCarrierCode } from '@/shared/domain/forms/optionShapes';

/** Finds an airline by the two characters at the start of its flight numbers. */
const getFlight = askServer({
  global: async ({ airLineRef, limit, matching, readRows }, iata: string) =>
    (await readRows<AirlineObj>(airLineRef(), ...matching({ iata }), limit(1)))[0] ?? null,
  mainland: ({ readOne }, iata: string) => readOne<AirlineObj>(API_ENDPOINT.AIRLINE_BY_CODE, { iata }),
});

/** Stores the airline of the flight number in the form. */
export function useAirline(): void {
  const { store, set } = useFormActions();
  // "tg 102 " becomes "TG"; an empty result disables the query below.
  const code = useFormState(({ values }) => (values.flightNumber ?? '').trim().slice(0, 2).toUpperCase());
  const { data } = useQuery({
    queryKey: ['getFlight', code],
    queryFn: () => getFlight(code),
    enabled: code !== '',
  });
  useEffect(() => {
    // Undefined means no answer yet, whereas null, a finished search without a match, goes on to
    // the comparison.
    if (data === undefined) return;
    const airline = toCarrierCode(data);
    // Comparing ids avoids writing the same airline again.
    if (airline?.id !== store.getState().values.carrierCode?.id) set('carrierCode', airline);
  }, [data, store, set]);
}
