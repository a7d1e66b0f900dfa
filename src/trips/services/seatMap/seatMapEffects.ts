import { call } from 'redux-saga/effects';
import { getBaseUrls } from '../../../kit/addresses/siteAddresses';
import { takeLatest } from '../../../kit/store/guardedRuns';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import {
  createRequestEffect,
  type EffectInput,
  hasErrorStatus,
  inputOf,
  isError,
  RequestFailure,
  type RequestRow,
} from '../frame/createRequestEffect';
import { endedBy } from '../frame/endedBy';
import { clearCardAfter } from '../payment/clearCardAfter';
import { withPaidSeats } from '../purchase/paidInOffers';
import { type SeatMapRequest, type SeatPurchase, SeatMapActionTypes as types } from './seatMapActions';
import { fnCallbackSeatMapMiddleware } from './seatMapEvents';
import { seatPurchaseBody } from './seatPurchaseBody';
import { warnAboutTakenSeats } from './takenSeats';

const guidOf = ({ Guid, data }: SeatMapRequest) => Guid ?? data?.Guid;

/** The action types decide which slice stores the response. */
const seatMap = (
  start: string,
  updated: string,
  failed: string,
): RequestRow<SeatMapRequest, SeatMapResponse> => ({
  start,
  call: (request) => {
    if (!request.Guid && !request.data) throw new RequestFailure('Data is required');
    return {
      method: 'POST',
      url: `${getBaseUrls().SEAT}/PostBook/PostBookingAvailability`,
      data: { Guid: guidOf(request) },
    };
  },
  readOptions: { keepsNull: true, lists: ['SeatRows', 'SeatColumns'] },
  isFailure: isError,
  noAnswerError: 'Not getting response from Post Booking Seat Availability API.',
  done: (answer, request) => ({
    type: updated,
    payload: { seatMap: withPaidSeats(answer, guidOf(request)) },
  }),
  failed,
  defaultError: 'Post Booking Seat Availability API failure.',
});

const requestSeatMap = createRequestEffect({
  ...seatMap(types.FETCH_SEAT_MAP, types.UPDATE_SEAT_MAP, types.FAILED_SEAT_MAP),
  result: 'POSTBOOKINGAVAILABILITY_API_RESULT',
  error: 'POSTBOOKINGAVAILABILITY_API_ERROR',
});

export function* GetSeatMap(action: EffectInput<SeatMapRequest, SeatMapResponse>) {
  const { request, callback } = inputOf(action);
  const isStillOpen = rememberOpenedBooking();
  yield call(requestSeatMap, {
    requestBody: request,
    callback: (result) => {
      callback?.(result);
      fnCallbackSeatMapMiddleware(request.confirmationTrip, guidOf(request), result);
      if (isStillOpen() && result.response && !isError(result))
        warnAboutTakenSeats(guidOf(request), result.response);
    },
  });
}

export const GetUpcomingSeatMap = createRequestEffect({
  ...seatMap(types.FETCH_UPCOMING_SEAT_MAP, types.UPDATE_UPCOMING_SEAT_MAP, types.FAILED_UPCOMING_SEAT_MAP),
  result: 'UPCOMING_POSTBOOKINGAVAILABILITY_API_RESULT',
  error: 'UPCOMING_POSTBOOKINGAVAILABILITY_API_ERROR',
});

export const BookSeats = clearCardAfter(
  createRequestEffect<SeatPurchase>({
    start: types.BOOK_SEATS_REQUEST,
    call: (purchase) => ({
      method: 'POST',
      url: `${getBaseUrls().SEAT}/PostBook/PostBookingBookSeat`,
      data: seatPurchaseBody(purchase),
    }),
    isFailure: hasErrorStatus,
    noAnswerError: 'Not getting response from Post Book Seat API.',
    done: (bookSeatResponse) => ({ type: types.BOOK_SEATS_SUCCESS, payload: { bookSeatResponse } }),
    failed: types.BOOK_SEATS_FAILED,
    defaultError: 'Post Book Seat API failure.',
  }),
);

export function* SeatMapSaga() {
  yield takeLatest(types.GET_SEAT_MAP, endedBy('RESET_CONFIRMATION', GetSeatMap));
  yield takeLatest(types.GET_UPCOMING_SEAT_MAP, endedBy('RESET_UPCOMING_BOOKING_DATA', GetUpcomingSeatMap));
  yield takeLatest(types.BOOK_SEATS, BookSeats);
}
