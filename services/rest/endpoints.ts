/** The paths of the mainland's services. A path that ends in a slash needs a key, see `pathTo`. */
export const API_ENDPOINT = {
  LOGIN_GUEST: '/auth/guest_login',
  LOGOUT: '/auth/logout',
  REFRESH_TOKEN: '/auth/refresh-token',
  GET_SERVER_TIME: '/auth/get-server-timestamp',
  BATCH_SET_NOTIFICATION: '/auth/batch-set-notification',

  TUTORIAL: '/home-page/tutorials',
  VIDEO_TUTORIAL: '/home-page/video-tutorials',

  EFORM_SETTING: '/setting/eform',
  GENERAL_SETTING: '/setting/general',
  UPDATE_GENERAL_SETTING: '/setting/update-general',
  FETCH_SETTINGS: '/setting/fetch-settings/',

  EFORM_PROFILE_BY_KEY: '/eform/profile/',
  CREATE_USER_PROFILE: '/eform/create-user-profile',
  ARRIVAL_MOVEMENT_BY_HEADER: '/eform/fetch-arrival-movement/',
  BATCH_SET_ARRIVAL_MOVEMENT: '/eform/batch-set-arrival-movement',
  VISA_MOVEMENT_BY_HEADER: '/eform/fetch-visa-movement-by-header/',
  VISA_ONLINE_MOVEMENT_BY_KEY: '/eform/get-visa-online-movement/',
  VISA_ONLINE_STATUS: '/eform/get-visa-online-by-status',
  BATCH_SET_VISA_ONLINE_MOVEMENT: '/eform/batch-set-visa-online-movement',
  INVOICE: '/eform/invoice/',
  SET_INVOICE: '/eform/set-invoice/',

  COUNTRY_EXEMPTION: '/eform/fetch-country-exemption',
  COUNTRY_BY_CODE: '/eform/fetch-country-by-code',
  AIRLINE_BY_CODE: '/eform/fetch-airline-by-code',
  VISA_TYPE: '/eform/fetch-visa-type',
  DECLARATION_QUESTION: '/eform/fetch-declaration-question',

  PASSPORT_TYPE: '/eform/fetch-passport-type',
  AIRLINE: '/eform/fetch-airline',
  COUNTRY: '/eform/fetch-country',
  CITY: '/eform/fetch-city',
  OCCUPATION: '/eform/fetch-occupation',
  PORT_OF_ENTRY: '/eform/fetch-port-of-entry',
  TRAVEL_PURPOSE: '/eform/fetch-travel-purpose',
  PROVINCE: '/setting/fetch-provinces',
  DISTRICT: '/setting/fetch-districts/',
  COMMUNE: '/setting/fetch-communes/',
  VILLAGE: '/setting/fetch-villages/',
  GOODS_UNIT: '/setting/fetch-good-units',
  GOODS_CURRENCY: '/setting/fetch-good-currencies',

  UPLOAD_FILE: '/storage/upload',
} as const;

/** Adds the key of a record to a path that ends in a slash. */
export const pathTo = (path: string, key: string): string => path + encodeURIComponent(key);
