import { settings } from '@/platform/settings';
import { ArrivalApi } from './ArrivalApi';

export const BASE_URL = settings.restUrl;

/** The services behind the mainland edition. The other edition keeps its tokens too, for a traveller who comes from there. */
export const arrivalApiService = new ArrivalApi('e-arrival', { baseUrl: BASE_URL, baseFileUrl: BASE_URL });

/** Keeps where the signed-in officer's back office is. */
export const tarkelApiService = new ArrivalApi('tarkel', { baseUrl: settings.backOfficeUrl, baseFileUrl: settings.backOfficeFileUrl });
