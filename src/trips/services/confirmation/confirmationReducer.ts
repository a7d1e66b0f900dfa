import type { Currency } from '../../../platform/globals';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { ConfirmationActionTypes as types } from './confirmationActions';

/** State of the open booking. */
export type ConfirmationState = {
  confirmationTrip: ConfirmationTrip;
  confirmationLoader: boolean;
  confirmationError?: string | null;
  confirmationPrintHTML?: string | null;
  confirmationPrintLoader: boolean;
  confirmationPrintError?: string | null;
  /** Events that are logged once per booking and have been logged already. */
  loggedEvents: string[];
  /** Place in the app from which each add-on was added to the cart. */
  addonsSourceMapping: Record<string, unknown>;
  currencyRatioDetails: Currency[];
  currencyRatioLoader: boolean;
  otherBookingDetailsAPICalled?: boolean;
};

const init: ConfirmationState = {
  confirmationTrip: {},
  confirmationLoader: false,
  confirmationError: undefined,
  confirmationPrintHTML: undefined,
  confirmationPrintLoader: false,
  confirmationPrintError: undefined,
  loggedEvents: [],
  addonsSourceMapping: {},
  currencyRatioDetails: [],
  currencyRatioLoader: false,
  otherBookingDetailsAPICalled: false,
};

export const ConfirmationReducer = createTripsReducer<ConfirmationState>(
  { ...commonInitialState, ...init },
  {
    ...requestFields<ConfirmationState>(
      { result: 'confirmationTrip', loader: 'confirmationLoader', error: 'confirmationError' },
      {
        started: types.FETCH_CONFIRMATION_TRIP,
        succeeded: types.UPDATE_CONFIRMATION_TRIP,
        failed: types.FAILED_CONFIRMATION_TRIP,
      },
      { clearsAtStart: true, empty: init.confirmationTrip },
    ),
    ...requestFields<ConfirmationState>(
      {
        result: 'confirmationPrintHTML',
        loader: 'confirmationPrintLoader',
        error: 'confirmationPrintError',
      },
      {
        started: types.FETCH_CONFIRMATION_PRINT,
        succeeded: types.UPDATE_CONFIRMATION_PRINT,
        failed: types.FAILED_CONFIRMATION_PRINT,
      },
      { clearsAtStart: true, from: 'html' },
    ),
    [types.RESET_CONFIRMATION]: () => init,
    [types.UPDATE_LOGGED_EVENTS]: ({ events }) => ({ loggedEvents: [...events] }),
    [types.UPDATE_ADDONS_SOURCE_MAPPING]: ({ addon, source }, { addonsSourceMapping }) => ({
      addonsSourceMapping: { ...addonsSourceMapping, [addon]: source },
    }),
    [types.FETCH_CURRENCY_RATIOS]: () => ({ currencyRatioLoader: true }),
    [types.SET_CURRENCY_RATIOS]: ({ currencyRatios }) => ({
      currencyRatioDetails: currencyRatios,
      currencyRatioLoader: false,
    }),
    [types.FAILED_CURRENCY_RATIOS]: () => ({ currencyRatioLoader: false }),
    [types.SET_OTHER_BOOKING_DETAILS_API_CALLED]: ({ otherBookingDetailsAPICalled }) => ({
      otherBookingDetailsAPICalled,
    }),
  },
);
