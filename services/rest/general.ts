import { logFailure } from '@/platform/logFailure';
import { arrivalApiService } from './clients';
import { API_ENDPOINT } from './endpoints';

/** What the service has at an address without parameters; null when it can't be had. */
export async function ask<Data>(path: string): Promise<Data | null> {
  try {
    return (await arrivalApiService.getData<Data>(path))?.data ?? null;
  } catch (error) {
    logFailure(`${path} could not be read`, error);
    return null;
  }
}

/** The service's own time, in one of the shapes that `formatFormDate` reads. */
export const getApiServerTime = () => ask<string | { _seconds: number }>(API_ENDPOINT.GET_SERVER_TIME);

export interface GeneralSetting {
  payment_application_month_key?: string;
  payment_application_number?: number;
}
