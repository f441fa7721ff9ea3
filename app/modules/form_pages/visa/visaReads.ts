import { useQuery } from '@/services/queryCache';
import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import { todayKey } from '@/services/today';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import type { VisaExemption } from '@/shared/domain/records/references';
import type { TravellerDetail } from '@/shared/domain/records/traveller';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { endsBefore, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { fetchApplications, fetchUnusedApplications } from './unusedApplications';

/** What the server knows about exemptions and earlier applications, on which the choice of a visa depends. */

export const fetchVisaExceptions = askServer({
  global: async ({ countryExemptionRef, limit, matching, readRows }, nationalityKey: string, passportTypeKey: string) => {
    const wanted = matching({ 'nationality.key': nationalityKey, 'type.key': passportTypeKey });
    return (await readRows<VisaExemption>(countryExemptionRef(), ...wanted, limit(1)))[0] ?? null;
  },
  mainland: async ({ readList }, nationalityKey: string, passportTypeKey: string) =>
    (await readList<VisaExemption>(API_ENDPOINT.COUNTRY_EXEMPTION, { nationalityKey, passportTypeKey }))[0] ?? null,
});

export const useVisaExceptions = (nationalityKey = '', passportTypeKey = '') =>
  useQuery({ queryKey: ['useVisaExceptions', nationalityKey, passportTypeKey], queryFn: () => fetchVisaExceptions(nationalityKey, passportTypeKey) });

/** A traveller's applications, in review or granted, that belong to no declaration. The newest comes first. */
const fetchFreeApplications = askServer({
  global: ({ cam_visa_online_movement_ref, matching, orderBy, readRows, where }, unique_ref_id: string) =>
    readRows<VisaMovement>(
      cam_visa_online_movement_ref(),
      ...matching({ isHeader: false, unique_ref_id }),
      where('arrival_movement_key', '==', null),
      where('status.key', 'in', statusKeysOf('inReview', 'granted')),
      orderBy('updated_at', 'desc'),
    ),
});

/** All applications that a traveller can use for a new declaration: first those without a declaration, then those that their declaration doesn't use. */
export const fetchVisaOnlineDetail = async (unique_ref_id: string): Promise<VisaMovement[]> =>
  (await Promise.all([fetchFreeApplications(unique_ref_id), fetchUnusedApplications(unique_ref_id)])).flat().filter(isApplication);

/** The visas of a traveller that are still valid, and those that the officers are reviewing. They may belong to a declaration. */
export const fetchValidApplications = async (traveller: TravellerDetail): Promise<VisaMovement[]> =>
  (await fetchApplications(getUniqueRefId(traveller) ?? '')).filter((visa) => isApplication(visa) && !endsBefore(visa, todayKey()));

export const hasApplication = async (traveller: TravellerDetail): Promise<boolean> => (await fetchValidApplications(traveller)).length > 0;

export const useValidApplications = (traveller: TravellerDetail | Nothing) =>
  useQuery({
    queryKey: ['useValidApplications', getUniqueRefId(traveller)],
    queryFn: () => fetchValidApplications(traveller!),
    enabled: Boolean(traveller),
  });

/** The traveller's applications. With another `extraKey`, such as a new day, the server is asked again. */
export const useFetchVisaOnlineDetail = (uniqueRefId: string | null, extraKey?: unknown, enabled = true) =>
  useQuery({
    queryKey: ['useFetchVisaOnlineDetail', uniqueRefId, extraKey],
    queryFn: () => fetchVisaOnlineDetail(uniqueRefId ?? ''),
    enabled: enabled && Boolean(uniqueRefId),
  });
