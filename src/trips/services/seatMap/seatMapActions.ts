import { named } from '../../../common/records/named';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapPassenger, SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { BookSeatEntry } from '../../domain/seats/seatCart';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';
import type { NewCardDetails, SavedCardDetails } from '../purchase/purchaseRecords';

export const SeatMapActionTypes = named(
  'GET_SEAT_MAP',
  'FETCH_SEAT_MAP',
  'UPDATE_SEAT_MAP',
  'FAILED_SEAT_MAP',
  'SET_ACTIVE_SEGMENT',
  'SET_ACTIVE_PAX',
  'SET_SELECTED_SEATS',
  'SET_SELECTED_SEATS_FOR_CART',
  'SET_SEAT_MAP_TOOLTIP_VISIBILITY',
  'BOOK_SEATS',
  'BOOK_SEATS_REQUEST',
  'BOOK_SEATS_SUCCESS',
  'BOOK_SEATS_FAILED',
  'RESET_SEAT_MAP',
  // For the booking on the home screen
  'GET_UPCOMING_SEAT_MAP',
  'FETCH_UPCOMING_SEAT_MAP',
  'UPDATE_UPCOMING_SEAT_MAP',
  'FAILED_UPCOMING_SEAT_MAP',
);
const types = SeatMapActionTypes;

/** `Guid` is set if the seat map is loaded along with a booking, otherwise `data`. */
export type SeatMapRequest = {
  Guid?: string;
  data?: { Guid?: string };
  confirmationTrip?: ConfirmationTrip;
};
type SeatMapCallback = AnswerCallback<SeatMapResponse>;

export type SeatPurchase = {
  transactionId?: string | number;
  transactionGUID?: string;
  bookSeatsList?: BookSeatEntry[];
  passengers?: SeatMapPassenger[];
  amount?: number;
  newCardDetails?: NewCardDetails;
  savedCardDetails?: SavedCardDetails;
  confirmationTrip?: ConfirmationTrip;
  paymentTypeSelected?: number;
};

export const getSeatMap = (payload: SeatMapRequest, callback?: SeatMapCallback) =>
  requestAction(types.GET_SEAT_MAP, payload, callback);
export const getUpcomingSeatMap = (payload: SeatMapRequest, callback?: SeatMapCallback) =>
  requestAction(types.GET_UPCOMING_SEAT_MAP, payload, callback);
export const bookSeats = (payload: SeatPurchase, callback?: AnswerCallback) =>
  requestAction(types.BOOK_SEATS, payload, callback);
export const setSelectedSeats = (payload: {
  selectedSeats?: SelectedSeat[];
  addedFromSitTogetherSelectSeats?: number;
}) => ({ type: types.SET_SELECTED_SEATS, payload });
export const setSelectedSeatsForCart = (payload: { selectedSeats: SelectedSeat[] }) => ({
  type: types.SET_SELECTED_SEATS_FOR_CART,
  payload,
});
export const setActiveSegment = (activeSegmentId?: number) => ({
  type: types.SET_ACTIVE_SEGMENT,
  payload: { activeSegmentId },
});
export const setActivePax = (activePaxId?: number) => ({
  type: types.SET_ACTIVE_PAX,
  payload: { activePaxId },
});
export const setSeatMapTooltipVisiblity = (
  seatMapTooltipVisible?: boolean,
  seatMapTooltipPayload?: unknown,
) => ({
  type: types.SET_SEAT_MAP_TOOLTIP_VISIBILITY,
  payload: { seatMapTooltipVisible, seatMapTooltipPayload },
});
export const resetSeatMap = () => ({ type: types.RESET_SEAT_MAP, payload: {} });
