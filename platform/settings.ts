import { origin } from './origin';

/**
 * Addresses and values that a build may set. Each has a default that works
 * against the local server; a release sets the EXPO_PUBLIC_ variables.
 */
const list = (text: string | undefined, standard: string[]) => (text ? text.split(',').map((part) => part.trim()) : standard);

export const settings = {
  /** The address of the operator's services. */
  origin,
  firebase: {
    projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT ?? 'demo-orvanta',
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ?? 'local',
    appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID ?? 'local',
    storageBucket: process.env.EXPO_PUBLIC_FIREBASE_BUCKET ?? 'demo-orvanta.appspot.com',
    databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE ?? `${origin}/?ns=demo-orvanta`,
    /** The local server stands in for the cloud unless a build names a real project. */
    local: !process.env.EXPO_PUBLIC_FIREBASE_PROJECT,
    functionsRegion: 'asia-east2',
  },
  signIn: {
    googleClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID,
    /** For Android, where people sign in with Apple on Apple's web page. */
    appleServicesId: process.env.EXPO_PUBLIC_APPLE_SERVICES_ID ?? '',
    appleRedirect: process.env.EXPO_PUBLIC_APPLE_REDIRECT ?? `${origin}/__/auth/handler`,
  },
  /** Services that answer "/cdn-cgi/trace" with key=value lines. */
  traceServices: list(process.env.EXPO_PUBLIC_TRACE_SERVICES, [origin]),
  /** Services that answer their root path with the caller's public address. */
  addressServices: list(process.env.EXPO_PUBLIC_ADDRESS_SERVICES, [`${origin}/address`]),
  reachabilityUrl: process.env.EXPO_PUBLIC_REACHABILITY_URL ?? `${origin}/generate_204`,
  geocodingUrl: process.env.EXPO_PUBLIC_GEOCODING_URL ?? `${origin}/reverse`,
  /** A service that answers like Google's directions service, which doesn't answer browsers. */
  directionsUrl: process.env.EXPO_PUBLIC_DIRECTIONS_URL ?? `${origin}/directions`,
  /** The site whose address "/maps" leads to a place. */
  mapsSite: process.env.EXPO_PUBLIC_MAPS_SITE ?? origin,
  /** The pictures from which the browser's map is drawn; phones use the map of their system. */
  mapTiles: {
    url: process.env.EXPO_PUBLIC_MAP_TILES ?? `${origin}/ground/{z}/{x}/{y}.svg`,
    credit: process.env.EXPO_PUBLIC_MAP_CREDIT ?? 'Natural Earth',
  },
  /** Base address of the mainland REST API, without a trailing slash. */
  restUrl: process.env.EXPO_PUBLIC_REST_URL ?? `${origin}/api`,
  /** Base addresses of the officers' back office, with a slash at the end. */
  backOfficeUrl: process.env.EXPO_PUBLIC_BACK_OFFICE_URL ?? `${origin}/tarkel-v2/`,
  backOfficeFileUrl: process.env.EXPO_PUBLIC_BACK_OFFICE_FILE_URL ?? `${origin}/`,
  /** The checkout page and the payment check; addresses in the remote configuration replace them. */
  paymentUrl: process.env.EXPO_PUBLIC_PAYMENT_URL ?? `${origin}/e-payment`,
  checkPaymentUrl: process.env.EXPO_PUBLIC_CHECK_PAYMENT_URL ?? `${origin}/demo-orvanta/asia-east2/onRequestCheckPaymentStatus`,
  /** The portal's host name. It stands in the QR codes that a phone scans to sign somebody in to the portal. */
  portalLoginHost: process.env.EXPO_PUBLIC_PORTAL_LOGIN_HOST ?? 'portal.orvanta.example',
  /** The operator's web pages. */
  pages: {
    visaTerms: process.env.EXPO_PUBLIC_VISA_TERMS_URL ?? `${origin}/visa-terms`,
    portal: process.env.EXPO_PUBLIC_PORTAL_URL ?? `${origin}/portal`,
    facebook: process.env.EXPO_PUBLIC_FACEBOOK_URL ?? `${origin}/facebook`,
    youtube: process.env.EXPO_PUBLIC_YOUTUBE_URL ?? `${origin}/youtube`,
  },
  /** The operator's hotline: a web page that is told who calls, and telephone numbers. */
  hotline: {
    site: process.env.EXPO_PUBLIC_HOTLINE_URL ?? origin,
    /** Used when the remote configuration has no passphrase. */
    passphrase: process.env.EXPO_PUBLIC_HOTLINE_KEY ?? '@vesper_mint',
    /** Identifies this app to the hotline's web page. */
    clientId: process.env.EXPO_PUBLIC_HOTLINE_CLIENT ?? 'k7Tq2mZ9xW4bN8rL5vCd',
    /** One number for each telephone network, with the country code. The default numbers reach nobody. */
    phones: list(process.env.EXPO_PUBLIC_HOTLINE_PHONES, ['+85520100200', '+85520100201', '+85520100202']),
    email: process.env.EXPO_PUBLIC_HOTLINE_EMAIL ?? 'hotline@orvanta.example',
  },
  /** The page to which the support screen leads. */
  supportPage: { address: process.env.EXPO_PUBLIC_SUPPORT_URL ?? `${origin}/portal`, title: process.env.EXPO_PUBLIC_SUPPORT_TITLE ?? 'Orvanta' },
  /** The site whose address "/embed/<id>" plays a film. */
  filmSite: process.env.EXPO_PUBLIC_FILM_SITE ?? origin,
  /** Officers sign in with their police ID, which becomes a mail address with this domain. */
  policeMailDomain: process.env.EXPO_PUBLIC_POLICE_MAIL_DOMAIN ?? 'police.orvanta.example',
  /** The account that receives the officers' notices. */
  officersAccount: process.env.EXPO_PUBLIC_OFFICERS_ACCOUNT ?? 'officers',
  /** The key that encrypts the store with the installation's identifier. */
  identityStoreKey: process.env.EXPO_PUBLIC_IDENTITY_STORE_KEY ?? 'qampLorvex',
  /** Doreduru's time zone. It decides the days of a journey, and the months in application numbers. */
  timeZone: process.env.EXPO_PUBLIC_TIME_ZONE ?? 'Asia/Phnom_Penh',
};
