import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { getSitTogetherForSeatMap, type SitTogetherMap } from '../../domain/seats/seatsTogether';
import { type SelectedSeat, stillFreeSeats } from '../../domain/seats/selectedSeats';
import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { SeatMapActionTypes as types } from './seatMapActions';

type SeatChoice = {
  seatMapLoader: boolean;
  bookSeatLoader: boolean;
  activeSegmentId: number;
  activePaxId: number;
  /** Selected, but not bought yet. */
  selectedSeats: SelectedSeat[];
  /** Number of selected seats that were added by the offer to sit together. */
  addedFromSitTogetherSelectSeats: number;
  seatsAddedIntoCart: SelectedSeat[];
  seatMapTooltipVisible: boolean;
  seatMapTooltipPayload?: unknown;
};

type SeatAnswers = {
  seatMap?: SeatMapResponse;
  sitTogetherData?: SitTogetherMap;
  seatMapError?: string;
  bookSeatResponse?: unknown;
  bookSeatError?: string;
};

export type SeatMapState = SeatChoice & SeatAnswers;

const noChoice: SeatChoice = {
  seatMapLoader: false,
  bookSeatLoader: false,
  activeSegmentId: 0,
  activePaxId: 0,
  selectedSeats: [],
  addedFromSitTogetherSelectSeats: 0,
  seatsAddedIntoCart: [],
  seatMapTooltipVisible: false,
  seatMapTooltipPayload: undefined,
};

const noAnswers: SeatAnswers = {
  seatMap: undefined,
  sitTogetherData: undefined,
  seatMapError: undefined,
  bookSeatResponse: undefined,
  bookSeatError: undefined,
};

export const SeatMapReducer = createTripsReducer<SeatMapState>(
  { ...commonInitialState, ...noChoice, ...noAnswers },
  {
    ...requestFields<SeatMapState>(
      { result: 'seatMap', loader: 'seatMapLoader', error: 'seatMapError' },
      { started: types.FETCH_SEAT_MAP, succeeded: types.UPDATE_SEAT_MAP, failed: types.FAILED_SEAT_MAP },
    ),
    [types.UPDATE_SEAT_MAP]: ({ seatMap }, { selectedSeats, seatsAddedIntoCart }) => ({
      seatMap,
      selectedSeats: stillFreeSeats(selectedSeats, { ...seatMap }),
      seatsAddedIntoCart: stillFreeSeats(seatsAddedIntoCart, { ...seatMap }),
      sitTogetherData: getSitTogetherForSeatMap({ ...seatMap }),
      seatMapLoader: false,
      seatMapError: undefined,
    }),
    [types.SET_ACTIVE_SEGMENT]: ({ activeSegmentId }) => ({ activeSegmentId }),
    [types.SET_ACTIVE_PAX]: ({ activePaxId }) => ({ activePaxId }),
    [types.SET_SELECTED_SEATS]: ({ selectedSeats, addedFromSitTogetherSelectSeats: added = 0 }, state) => ({
      selectedSeats,
      addedFromSitTogetherSelectSeats:
        (selectedSeats?.length === 0 ? 0 : state.addedFromSitTogetherSelectSeats) + added,
    }),
    [types.SET_SELECTED_SEATS_FOR_CART]: ({ selectedSeats }) => ({ seatsAddedIntoCart: selectedSeats }),
    [types.SET_SEAT_MAP_TOOLTIP_VISIBILITY]: ({ seatMapTooltipVisible = false, seatMapTooltipPayload }) => ({
      seatMapTooltipVisible,
      seatMapTooltipPayload,
    }),
    [types.BOOK_SEATS_REQUEST]: () => ({ bookSeatLoader: true }),
    [types.BOOK_SEATS_SUCCESS]: ({ bookSeatResponse }) => ({
      bookSeatLoader: false,
      bookSeatResponse,
      selectedSeats: [],
      seatsAddedIntoCart: [],
    }),
    [types.BOOK_SEATS_FAILED]: ({ error }) => ({ bookSeatLoader: false, bookSeatError: error }),
    // Only clears the selection. `RESET_CONFIRMATION` clears the seat map itself.
    [types.RESET_SEAT_MAP]: () => noChoice,
    RESET_CONFIRMATION: () => noAnswers,
  },
);
