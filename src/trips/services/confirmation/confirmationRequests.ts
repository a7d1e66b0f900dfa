import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import type { Currency } from '../../../platform/globals';
import { getCopyString } from '../../domain/booking/copies';
import { putFlightsInOrder } from '../../domain/booking/tripFlights';
import { guidInAddress } from '../frame/addressValues';
import {
  createRequestEffect,
  hasErrorStatus,
  isError,
  RequestFailure,
  type RequestRow,
} from '../frame/createRequestEffect';
import { XClientID } from '../frame/requestSources';
import { withPaidGoods } from '../purchase/paidInBooking';
import {
  type ConfirmationAnswer,
  type ConfirmationRequest,
  ConfirmationActionTypes as types,
} from './confirmationActions';

const NO_ANSWER = 'Not getting response from Confirmation API.';

/** Fields in which numbers are converted to strings. A number would crash the whole tab that shows the field. */
const TEXTS = [
  'layoverTime',
  'operatedByText',
  'dbBrandMessage',
  'flightClass',
  'brandName',
  'freqFlightNo',
  'mealPreference',
  'specialRequest',
  'seatType',
  'seatStatus',
  'purchasedLounge',
  'cardNumber',
  'type',
  'roomGuestName',
  'mainImageURL',
  'vehicleImageUrl',
  'carCompanyImage',
];

/** The action types decide which slice stores the response. */
const confirmation = (
  start: string,
  updated: string,
  failed: string,
): RequestRow<ConfirmationRequest, ConfirmationAnswer> => ({
  start,
  headers: ({ portalId }) => ({ portal: portalId ? String(portalId) : undefined, 'x-client-id': XClientID }),
  call: ({ data }) => {
    if (!data) throw new RequestFailure();
    return { method: 'POST', url: `${getBaseUrls().CONFIRMATION2}/GetDetails`, data };
  },
  // The untouched fields are sent back when the app requests the add-ons that are still sold.
  readOptions: { untouched: ['additionalServicesRequest', 'additionalServices'], texts: TEXTS },
  isFailure: (result) => isError(result) && !result.response?.data,
  noAnswerError: NO_ANSWER,
  done: ({ data: confirmationTrip = {} }) => {
    putFlightsInOrder(confirmationTrip);
    return { type: updated, payload: { confirmationTrip: withPaidGoods(confirmationTrip) } };
  },
  failed,
  defaultError: 'Confirmation API failure.',
});

export const GetConfirmationTrip = createRequestEffect({
  ...confirmation(
    types.FETCH_CONFIRMATION_TRIP,
    types.UPDATE_CONFIRMATION_TRIP,
    types.FAILED_CONFIRMATION_TRIP,
  ),
  result: 'GETDETAILS_API_RESULT',
  error: 'GETDETAILS_API_ERROR',
});

export const GetUpcomingConfirmationTrip = createRequestEffect({
  ...confirmation(
    types.FETCH_UPCOMING_CONFIRMATION_TRIP,
    types.UPDATE_UPCOMING_CONFIRMATION_TRIP,
    types.FAILED_UPCOMING_CONFIRMATION_TRIP,
  ),
  result: 'GETDETAILS_API_RESULT_UPCOMING',
  error: 'GETDETAILS_API_ERROR_UPCOMING',
});

export const GetConfirmationPrint = createRequestEffect<{ guid?: string }, string>({
  start: types.FETCH_CONFIRMATION_PRINT,
  headers: () => ({ 'x-client-id': XClientID, Accept: 'text/html' }),
  call: ({ guid }) => {
    if (!guid) throw new RequestFailure();
    const url = `${getBaseUrls().CONFIRMATION_PAGE}/print?guid=${guidInAddress(guid)}`;
    return { url, responseType: 'text' };
  },
  result: 'CONFIRMATIONPRINT_API_RESULT',
  error: 'CONFIRMATIONPRINT_API_ERROR',
  // An error page or a JSON record is not the booking's page.
  isFailure: (result) => hasErrorStatus(result) || /^\s*{/.test(result.response ?? ''),
  noAnswerError: 'Not getting response from Confirmation print API.',
  done: (page) => ({ type: types.UPDATE_CONFIRMATION_PRINT, payload: { html: getCopyString(page) } }),
  failed: types.FAILED_CONFIRMATION_PRINT,
  defaultError: 'Confirmation print API failure.',
});

export const GetCurrencyRatios = createRequestEffect<object, { Data?: { Currencies?: Currency[] } }>({
  start: types.FETCH_CURRENCY_RATIOS,
  headers: () => ({ 'x-client-id': XClientID }),
  call: () => ({ url: `${getBaseUrls().AIR_SETTING_API}/currency/get` }),
  error: (errorMessage) => logEvent('airsetting_api_error', { errorMessage }),
  isFailure: ({ response }) => !response?.Data?.Currencies,
  noAnswerError: 'Not getting response from Air Setting API.',
  done: ({ Data }) => ({ type: types.SET_CURRENCY_RATIOS, payload: { currencyRatios: Data?.Currencies } }),
  failed: types.FAILED_CURRENCY_RATIOS,
  defaultError: '',
});
