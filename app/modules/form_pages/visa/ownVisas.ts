import { useForm, useFormValues } from '@/app/modules/form';
import { askServer } from '@/services/backend/askServer';
import { useQuery } from '@/services/queryCache';
import { useAuthStore } from '@/services/session/store';
import { today, useToday } from '@/services/today';
import { type NamedVisa, servingVisas } from '@/shared/domain/declarations/servingVisas';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { DayKey, Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { readTime, toDateKey } from '@/shared/utilities/dates';
import { outdatedRecords } from '@/storage/outdatedRecords';

/** The visas that a traveller has or has applied for, with the passport that they have now. The reads reject when the server refuses or doesn't answer. */

const fetchApplications = askServer({
  global: ({ cam_visa_online_movement_ref, matching, readRows, where }, unique_ref_id: string | null) =>
    readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, unique_ref_id }),
      where('status.key', 'in', statusKeysOf('inReview', 'granted')),
    ),
});

/**
 * The declaration that an application names. The one of another account can't be read, which gives undefined. It can't hold a visa against the account that
 * applied for it: whoever knows a passport could name the visa in a declaration, and its owner would have to pay for another one.
 */
const fetchDeclaration = askServer({
  global: async (
    { account, cam_arrival_movement_ref, doc, readRow },
    { arrival_movement_key, created_by }: VisaMovement,
  ): Promise<ArrivalMovement | Nothing> => {
    if (!arrival_movement_key) return null;
    return readRow<ArrivalMovement>(doc(cam_arrival_movement_ref(), arrival_movement_key)).catch((error: { code?: string }) => {
      if (error.code !== 'permission-denied') throw error;
      return created_by === account ? null : undefined;
    });
  },
});

const isNamed = ({ arrival_movement_key }: VisaMovement) => Number(Boolean(arrival_movement_key));
const dayOf = ({ intendedDateOfEntryKey }: VisaMovement) => intendedDateOfEntryKey ?? Number.MAX_SAFE_INTEGER;
const changedAt = ({ updated_at }: VisaMovement) => Number(readTime(updated_at));

/** First come those without a declaration, and of these the one for the earliest journey. */
async function fetchOwnVisas(traveller: TravellerDetail): Promise<NamedVisa[]> {
  const applications = await fetchApplications(getUniqueRefId(traveller));
  const named = applications.map(async (visa): Promise<NamedVisa> => ({ visa, declaration: await fetchDeclaration(visa) }));
  return (await Promise.all(named)).toSorted(
    ({ visa: one }, { visa: other }) => isNamed(one) - isNamed(other) || dayOf(one) - dayOf(other) || changedAt(other) - changedAt(one),
  );
}

/** The day for which the travellers of a form need their visas. */
export const journeyDay = ({ dateOfArrival, intendedDateOfEntry }: FormValues): DayKey | null => toDateKey(dateOfArrival) ?? toDateKey(intendedDateOfEntry);

/** Asks the server for the traveller's visas that serve an arrival on this day, or the next journey if there is no day yet. */
export const fetchServingVisas = async (traveller: TravellerDetail, day: DayKey | null = null) =>
  servingVisas(await fetchOwnVisas(traveller), { day, today: today(), config: useAuthStore.getState().config });

/** Whether a traveller has a visa or has applied for one, also with an earlier passport or before their name was corrected. */
export async function hasVisa(traveller: TravellerDetail): Promise<boolean> {
  const { free, declared } = await fetchServingVisas(traveller);
  return free.length + declared.length > 0 || (await outdatedRecords(traveller)).visas.length > 0;
}

/** The visas of the form's traveller that serve the form's journey. */
export function useServingVisas() {
  const { profile } = useForm();
  const day = journeyDay(useFormValues('dateOfArrival', 'intendedDateOfEntry'));
  const config = useAuthStore((state) => state.config);
  const journey = { day, today: useToday(), config };
  const visas = useQuery({ queryKey: ['useServingVisas', getUniqueRefId(profile)], queryFn: () => fetchOwnVisas(profile!), enabled: Boolean(profile) });
  return {
    ...servingVisas(visas.data ?? [], journey),
    isLoading: visas.isLoading,
    failureCount: visas.failureCount,
    /** The server has refused the search or can't be reached, so the traveller may have other visas than these. */
    isUnknown: visas.failureCount > 0 || visas.fetchStatus === 'paused',
    refetch: () => void visas.refetch(),
  };
}
