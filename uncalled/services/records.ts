/*
 * Ready-made reads of settings, passport types and single profiles, and one deletion. The hooks
 * hand `useRead` a list that names the read and a function that picks the fetcher they need.
 */
import { useRead } from '@/services/queries';
import { markDeleted } from '@/services/records/deletions';
import { API_ENDPOINT } from '@/services/rest/endpoints';
import { type GeneralSetting, readOrNull } from '@/services/rest/general';

export const getGeneralSetting = () => readOrNull<GeneralSetting>(API_ENDPOINT.GENERAL_SETTING);

export const usePassportType = () => useRead(['usePassportType'], ({ fetchPassportType }) => fetchPassportType());

/**
 * The profile's key is part of the read's name, which keeps two profiles apart. Without a key the
 * last argument is false.
 */
export const useSelectedProfile = (profileKey = '') =>
  useRead(['useSelectedProfile', profileKey], ({ fetchProfileByKey }) => fetchProfileByKey(profileKey), profileKey !== '');

/** Deletes only the header of a declaration. The rows of its travellers stay as they are. */
export const deleteSubmission = (headerKey: string) => markDeleted('cam_arrival_movement', () => ({ keys: [headerKey] }));

export { useDataStore as useListArrival, useDataStore as useListVisa } from '@/services/records/listStore';

export const useSelectedVisaProfile = (visaKey = '') =>
  useRead(['useSelectedVisaProfile', visaKey], ({ getVisaByKey }) => getVisaByKey(visaKey), visaKey !== '');
