import { logFailure } from '@/platform/logFailure';
import { arrivalApiService } from './clients';
import { API_ENDPOINT } from './endpoints';

/** Reads what the service has at a path; null when the request fails. */
export async function readOrNull<Data>(path: string): Promise<Data | null> {
  try {
    return (await arrivalApiService.getData<Data>(path))?.data ?? null;
  } catch (error) {
    logFailure(`${path} could not be read`, error);
    return null;
  }
}

/** The service's time, in one of the forms that `formatFormDate` reads. */
export const getApiServerTime = () => readOrNull<string | { _seconds: number }>(API_ENDPOINT.GET_SERVER_TIME);

export interface GeneralSetting {
  payment_application_month_key?: string;
  payment_application_number?: number;
}
