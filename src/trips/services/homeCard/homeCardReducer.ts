import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { AncillaryActionTypes, type Propensity } from '../ancillaries/ancillaryActions';
import { BaggageActionTypes } from '../baggage/baggageActions';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { withEvent } from '../frame/withEvent';
import { SeatMapActionTypes } from '../seatMap/seatMapActions';

/**
 * The next trip, as shown on the home screen. Kept apart from the open booking, so that neither overwrites the other.
 */
export type UpcomingBookingCardState = {
  upcomingConfirmationTrip: ConfirmationTrip;
  upcomingConfirmationLoader: boolean;
  upcomingConfirmationError?: string;
  upcomingSeatMap?: SeatMapResponse;
  upcomingSeatMapLoader: boolean;
  upcomingSeatMapError?: string;
  upcomingBaggageData?: BaggageAnswer;
  upcomingBaggageDataLoader: boolean;
  upcomingBaggageDataError?: string;
  upcomingPropensityReference?: Propensity[];
  /** Names of the events that were already logged for this booking. Each is logged only once. */
  loggedEvents: string[];
};
type State = UpcomingBookingCardState;

const init: State = {
  upcomingConfirmationTrip: {},
  upcomingConfirmationLoader: false,
  upcomingConfirmationError: undefined,
  upcomingSeatMap: {},
  upcomingSeatMapLoader: false,
  upcomingSeatMapError: undefined,
  upcomingBaggageData: {},
  upcomingBaggageDataLoader: false,
  upcomingBaggageDataError: undefined,
  upcomingPropensityReference: undefined,
  loggedEvents: [],
};

export const UpcomingBookingCardReducer = createTripsReducer<State>(
  { ...commonInitialState, ...init },
  {
    ...requestFields<State>(
      {
        result: 'upcomingConfirmationTrip',
        loader: 'upcomingConfirmationLoader',
        error: 'upcomingConfirmationError',
      },
      {
        started: ConfirmationActionTypes.FETCH_UPCOMING_CONFIRMATION_TRIP,
        succeeded: ConfirmationActionTypes.UPDATE_UPCOMING_CONFIRMATION_TRIP,
        failed: ConfirmationActionTypes.FAILED_UPCOMING_CONFIRMATION_TRIP,
      },
      { from: 'confirmationTrip', clearsAtStart: true, empty: {} },
    ),
    ...requestFields<State>(
      { result: 'upcomingSeatMap', loader: 'upcomingSeatMapLoader', error: 'upcomingSeatMapError' },
      {
        started: SeatMapActionTypes.FETCH_UPCOMING_SEAT_MAP,
        succeeded: SeatMapActionTypes.UPDATE_UPCOMING_SEAT_MAP,
        failed: SeatMapActionTypes.FAILED_UPCOMING_SEAT_MAP,
      },
      { from: 'seatMap' },
    ),
    ...requestFields<State>(
      {
        result: 'upcomingBaggageData',
        loader: 'upcomingBaggageDataLoader',
        error: 'upcomingBaggageDataError',
      },
      {
        started: BaggageActionTypes.FETCH_UPCOMING_BAGGAGE_DATA,
        succeeded: BaggageActionTypes.UPDATE_UPCOMING_BAGGAGE_DATA,
        failed: BaggageActionTypes.FAILED_UPCOMING_BAGGAGE_DATA,
      },
      { from: 'baggageData', clearsAtStart: true },
    ),
    [AncillaryActionTypes.SET_UPCOMING_PROPENSITY_VALUES]: ({ propensityReference }) => ({
      upcomingPropensityReference: propensityReference,
    }),
    [AncillaryActionTypes.UPDATE_UPCOMING_BOOKING_CARD_LOGGED_EVENTS]: withEvent,
    [ConfirmationActionTypes.RESET_UPCOMING_BOOKING_DATA]: () => init,
  },
);
