import { classOptions } from '../../common/tables/cabins';
import * as carOptions from '../../common/tables/carOptions';
import * as countries from '../../common/tables/countries';
import * as dateOptions from '../../common/tables/dateOptions';
import { mealOptions } from '../../common/tables/meals';
import * as patterns from '../../common/tables/patterns';
import * as searchOptions from '../../common/tables/searchOptions';
import * as seatCodes from '../../common/tables/seatCodes';
import { BILLING_STATE } from '../../common/tables/states';
import * as travellerOptions from '../../common/tables/travellerOptions';

export * from '../../common/tables/carOptions';
export * from '../../common/tables/countries';
export * from '../../common/tables/dateOptions';
export * from '../../common/tables/patterns';
export * from '../../common/tables/searchOptions';
export * from '../../common/tables/seatCodes';
export * from '../../common/tables/travellerOptions';
export { BILLING_STATE, classOptions };

export const AXIOS_DEFAULT_CONFIG = {
  headers: { 'Content-Type': 'application/json;charset=UTF-8', 'Access-Control-Allow-Origin': '*' },
  responseType: 'json' as const,
};

export const MEAL_OPTIONS = mealOptions('full');

/** Path prefix of the flight services. Keeps its first value when the settings change later. */
export const SERVICE_BASE_URL: string =
  globalThis.torvikSetting?.ApplicationSettings?.ServiceBaseUrl || '/api/';

export const isIOSMobileDevice = /ipad|iphone/i.test(globalThis.navigator?.userAgent ?? '');

export const airConstants = {
  ...carOptions,
  ...countries,
  ...dateOptions,
  ...patterns,
  ...searchOptions,
  ...seatCodes,
  ...travellerOptions,
  AXIOS_DEFAULT_CONFIG,
  BILLING_STATE,
  MEAL_OPTIONS,
  SERVICE_BASE_URL,
  classOptions,
  isIOSMobileDevice,
};

export default airConstants;
