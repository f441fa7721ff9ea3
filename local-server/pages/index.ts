import type { RequestHandler, ServiceFactory } from '../context';
import { checkout } from './checkout';
import { film } from './film';
import { GROUND, ground } from './ground';
import { hotline } from './hotline';
import { operatorPage, terms, tickets, visaTerms } from './information';
import { maps } from './maps';
import { directions, reverseGeocode } from './places';
import { portal } from './portal';
import { accountPhoto } from './portrait';
import { address, reachable, trace } from './trace';

/**
 * For paths with a variable part. They are tried in order, after the exact addresses.
 */
const pagesByPattern: [RegExp, RequestHandler][] = [
  [/^\/embed\/[\w-]+$/, film],
  [GROUND, ground],
];

/** Takes the place of other sites: the pages that the app opens, and the small services that it asks. */
export const createPages: ServiceFactory = (context) => {
  const pages: Record<string, RequestHandler> = {
    '/cdn-cgi/trace': trace(context),
    '/address': address(context),
    '/generate_204': reachable,
    '/reverse': reverseGeocode(context),
    '/directions': directions(context),
    '/maps': maps(context),
    '/e-payment': checkout(context),
    '/user-dashboard/': hotline(context),
    '/terms': terms,
    '/portal': portal(context),
    '/facebook': operatorPage('Facebook'),
    '/youtube': operatorPage('YouTube'),
    '/visa-terms': visaTerms(context),
    '/tickets': tickets(context),
    '/account-photo': accountPhoto,
  };
  return {
    handle: (request, response, url) => {
      // Query parameters play no part in the choice. Where neither an exact path nor a pattern
      // fits, the result is false: the request wasn't handled here.
      const page = Object.hasOwn(pages, url.pathname) ? pages[url.pathname] : pagesByPattern.find(([pattern]) => pattern.test(url.pathname))?.[1];
      return page ? page(request, response, url) : false;
    },
  };
};
