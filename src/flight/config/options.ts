import { classOptions } from '../../common/tables/cabins';
import * as carOptions from '../../common/tables/carOptions';
import * as countries from '../../common/tables/countries';
import * as dateOptions from '../../common/tables/dateOptions';
import { mealOptions } from '../../common/tables/meals';
import * as patterns from '../../common/tables/patterns';
import * as searchOptions from '../../common/tables/searchOptions';
import * as seatCodes from '../../common/tables/seatCodes';
import * as siteOptions from '../../common/tables/siteOptions';
import { BILLING_STATE } from '../../common/tables/states';
import * as travellerOptions from '../../common/tables/travellerOptions';
import { AXIOS_DEFAULT_CONFIG, SERVICE_BASE_URL } from './requestDefaults';

export * from '../../common/tables/carOptions';
export * from '../../common/tables/countries';
export * from '../../common/tables/dateOptions';
export * from '../../common/tables/patterns';
export * from '../../common/tables/searchOptions';
export * from '../../common/tables/seatCodes';
export * from '../../common/tables/siteOptions';
export * from '../../common/tables/travellerOptions';
export { AXIOS_DEFAULT_CONFIG, BILLING_STATE, classOptions, SERVICE_BASE_URL };

export const MEAL_OPTIONS = mealOptions('full');

export const isIOSMobileDevice = /ipad|iphone/i.test(globalThis.navigator?.userAgent ?? '');

export const airConstants = {
  ...carOptions,
  ...countries,
  ...dateOptions,
  ...patterns,
  ...searchOptions,
  ...seatCodes,
  ...siteOptions,
  ...travellerOptions,
  AXIOS_DEFAULT_CONFIG,
  BILLING_STATE,
  MEAL_OPTIONS,
  SERVICE_BASE_URL,
  classOptions,
  isIOSMobileDevice,
};

export default airConstants;
