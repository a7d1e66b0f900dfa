import omitBy from 'lodash/omitBy';
import { seatsStillSold } from '../../domain/offers/flownFlights';
import type { SitTogetherMap } from '../../domain/seats/seatsTogether';
import { stillSold } from '../../domain/state/stillSold';
import { fieldsOf, getConfirmationSelector } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';

const seats = fieldsOf('SeatMapReducer');
export const getSelectedSeatsSelector = seats('selectedSeats');
export const getSeatMapSelector = stillSold(seats('seatMap'), getConfirmationSelector, seatsStillSold);
export const getActiveSeatSegmentIdSelector = seats('activeSegmentId');
export const getActivePaxIdSelector = seats('activePaxId');
export const getSeatMapTooltipVisibleSelector = seats('seatMapTooltipVisible');
export const getSeatMapTooltipPayloadSelector = seats('seatMapTooltipPayload');
export const getSeatMapLoaderSelector = seats('seatMapLoader');
export const getSeatMapErrorSelector = seats('seatMapError');
export const getSeatsAddedIntoCartSelector = seats('seatsAddedIntoCart');
export const hasSeatInCart = (state: TripsState) => Boolean(getSeatsAddedIntoCartSelector(state)?.length);
export const getAddedFromSitTogetherSelectSeatsSelector = seats('addedFromSitTogetherSelectSeats');
export const getBookSeatLoaderSelector = seats('bookSeatLoader');
export const getBookSeatResponseSelector = seats('bookSeatResponse');
export const getBookSeatErrorSelector = seats('bookSeatError');

const none: SitTogetherMap = {};
export const getSitTogetherDataSelector = stillSold(
  (state: TripsState) => state.SeatMapReducer?.sitTogetherData ?? none,
  getConfirmationSelector,
  (offer, { ids }): SitTogetherMap => omitBy(offer, (_, id) => ids.includes(Number(id))),
);
