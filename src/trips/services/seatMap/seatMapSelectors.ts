import type { SitTogetherMap } from '../../domain/seats/seatsTogether';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';

const seats = fieldsOf('SeatMapReducer');
export const getSelectedSeatsSelector = seats('selectedSeats');
export const getSeatMapSelector = seats('seatMap');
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
export const getSitTogetherDataSelector = (state: TripsState) =>
  state.SeatMapReducer?.sitTogetherData ?? none;
