/*
 * Finds the exemption for a nationality and passport type, with one way of asking for each
 * edition, and wraps the lookup in a cached query for components.
 */
import { useQuery } from '@/services/queryCache';
import { askServer } from '@/services/backend/askServer';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import type { VisaExemption } from '@/shared/domain/records/references';

export const fetchVisaExceptions = askServer({
  global: async ({ countryExemptionRef, limit, matching, readRows }, nationalityKey: string, passportTypeKey: string) => {
    const wanted = matching({ 'nationality.key': nationalityKey, 'type.key': passportTypeKey });
    // One match is enough, and an empty result becomes null rather than undefined.
    return (await readRows<VisaExemption>(countryExemptionRef(), ...wanted, limit(1)))[0] ?? null;
  },
  mainland: async ({ readList }, nationalityKey: string, passportTypeKey: string) =>
    (await readList<VisaExemption>(API_ENDPOINT.COUNTRY_EXEMPTION, { nationalityKey, passportTypeKey }))[0] ?? null,
});

/**
 * Both arguments belong to the query key, so results for different passports are cached apart.
 */
export const useVisaExceptions = (nationalityKey = '', passportTypeKey = '') =>
  useQuery({ queryKey: ['useVisaExceptions', nationalityKey, passportTypeKey], queryFn: () => fetchVisaExceptions(nationalityKey, passportTypeKey) });
