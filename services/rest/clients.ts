import { settings } from '@/platform/settings';
import { ArrivalApi } from './ArrivalApi';

export const BASE_URL = settings.restUrl;

/** The services of the mainland edition. The global edition keeps their tokens too, for travellers who come from the mainland. */
export const arrivalApiService = new ArrivalApi('e-arrival', { baseUrl: BASE_URL, baseFileUrl: BASE_URL });

/** The back office of the signed-in officer. Only its address is used. */
export const tarkelApiService = new ArrivalApi('tarkel', { baseUrl: settings.backOfficeUrl, baseFileUrl: settings.backOfficeFileUrl });
