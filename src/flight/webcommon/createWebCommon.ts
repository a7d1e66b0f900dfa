import * as cardValidatorModule from '../../common/cards/creditCardValidator';
import { cookieManager } from './cookieManager';
import type { createConstants } from './createConstants';
import { createFlightValidation } from './createFlightValidation';
import type { createGtmSnippets } from './createGtmSnippets';
import { createSearchParamsValidation, type SearchParamsRules } from './createHotelCarValidation';
import type { createLoginHelpers } from './createLoginHelpers';
import { dateExtensions } from './dateExtensions';
import { elasticScroll } from './elasticScroll';
import { eventNames } from './eventNames';
import { fraudValidation } from './fraudValidation';
import { deals } from './geoDeals';
import type { helpers } from './helpers';
import { recentSearches } from './locationDetails';
import { createPaymentMessages } from './paymentValidation/createPaymentMessages';
import { createPaymentValidation } from './paymentValidation/createPaymentValidation';
import { queryStringHelper } from './queryStringHelper';
import { flightSearch } from './siteFlightSearch';
import { userJourney } from './userJourney';

type Helpers = Omit<typeof helpers, 'getZoomBasedOnPointCount'>;
type Constants = Pick<ReturnType<typeof createConstants>, 'EMAIL_REGEX'>;

/** What differs between the instances of the library. */
export type Edition<C extends Constants, H extends Helpers> = {
  constants: C;
  helpers: H;
  searchRules: SearchParamsRules;
  gtmSnippets: ReturnType<typeof createGtmSnippets>;
  loginHelpers: ReturnType<typeof createLoginHelpers>;
  /** Flight validation shared with other instances. By default, the instance creates its own. */
  flightValidation?: ReturnType<typeof createFlightValidation>;
};

/**
 * Creates one instance of the library. Only `internalIndex` contains the constants, the date helpers and the hotel and
 * car validation, and only `index` contains the payment validation. Each instance has its own message tables, except
 * for a shared `flightValidation`.
 */
export function createWebCommon<C extends Constants, H extends Helpers>(edition: Edition<C, H>) {
  const { constants, helpers, gtmSnippets } = edition;
  const paymentValidationMessages = createPaymentMessages();
  const searchParams = createSearchParamsValidation(edition.searchRules);
  const shared = {
    cookieManager,
    deals,
    eventNames,
    flightSearch,
    fraudValidation,
    gtmSnippets,
    helpers,
    loginHelpers: edition.loginHelpers,
    paymentValidationMessages,
    queryStringHelper,
    recentSearches,
    userJourney,
    validateFlightSearchDetails: edition.flightValidation ?? createFlightValidation(),
  };
  const index = Object.freeze({
    ...shared,
    creditCardValidator: cardValidatorModule.default,
    elasticScroll,
    paymentValidation: createPaymentValidation({
      messages: paymentValidationMessages,
      emailRegex: constants.EMAIL_REGEX,
    }),
  });
  const internalIndex = Object.freeze({
    ...shared,
    constants,
    creditCardValidator: cardValidatorModule.creditCardValidator,
    dateExtensions,
    elasticScroll: { elasticScroll, default: elasticScroll },
    validateSearchParams: { ...searchParams, default: searchParams },
  });
  return { index, internalIndex };
}
