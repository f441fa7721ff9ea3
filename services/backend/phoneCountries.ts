import { COUNTRY_LISTING } from '@/shared/domain/travellers/phoneCountries';
import type { ListPage } from './types';

/** The calling codes are part of the app, so no server is asked. */
export const phoneCountries: ListPage = { results: [...COUNTRY_LISTING], next: null };
