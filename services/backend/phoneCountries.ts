import { COUNTRY_LISTING } from '@/shared/domain/travellers/phoneCountries';
import type { ListPage } from './types';

/** The calling codes come with the app. */
export const phoneCountries: ListPage = { results: [...COUNTRY_LISTING], next: null };
