/*
 * Keeps the seat map state of the checkout: the data of the segment on display next to the seats
 * confirmed for the whole trip. Moving to another segment takes two actions. `UPDATE_SEAT` marks
 * the map as not loaded, then `UPDATE_SEAT_DATA` goes through `showSegment`, which stores the new
 * segment and ends the loading state. The remaining actions replace one field or a small group and
 * leave the rest of the state as it was.
 */
import { createReducer, fromRecord, setField, takeFields } from '../reducers';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { SeatmapSDKRequest } from './records';
import type {
  GenericSeatChoice,
  PrebookGenericSeat,
  SeatCharacteristicText,
  SeatFlightDetail,
  SeatMap,
  SeatMapSegment,
  SeatMapTopVerbiage,
  SeatMapVerbiage,
  SeatPassenger,
  SeatPriceSummary,
  SeatSelection,
  SegmentSelection,
} from './seatRecords';

/** Response of the seat service, the segment that is shown, and the seats chosen on all segments. */
export type SeatMapData = {
  isSeatMapAvailable: boolean;
  seatMapBenefits: unknown[] | null;
  /**
   * Set by `UPDATE_SEAT` and cleared, like `hideSeatMap`, as soon as a segment is shown.
   */
  showNextButtonLoader?: boolean;
  hideSeatMap: boolean;
  /**
   * Counts from 0, like `SegmentId`.
   */
  currSegment: number;
  seatMapSegment: SeatMapSegment | null;
  totalSeatMapSegmentst: SeatMapSegment[] | null;
  seatPriceSummary: SeatPriceSummary | null;
  flightDetail: SeatFlightDetail | null;
  passengers: SeatPassenger[] | null;
  seatmap: SeatMap | null;
  isGeneric: boolean;
  totalSegments: number;
  enableSeatSelection: boolean;
  anySeatAvailableToBook: boolean;
  seatCharacteristicsDescriptionList: SeatCharacteristicText[] | null;
  /**
   * Seats of the segment on display. `REMOVE_SELECTEDSEAT` replaces them together with
   * `seatPriceSummary` and `genericType`, so that the three stay in step.
   */
  selectedSeats: SeatSelection[] | null;
  currTraveler: SeatPassenger | null;
  genericType: string | 0 | null;
  seatMapVerbiage: SeatMapVerbiage | null;
  HandicappedAccessibleSeatsExist: boolean;
  esaTotal: number;
  selectedSeatMapList: SegmentSelection[] | null;
  /**
   * Becomes undefined when a segment is shown without `TotalSelectedSeats`, so readers must handle
   * that as well as an empty list.
   */
  totalSelectedSeats?: SegmentSelection[];
  seatMapTopVerbiage: SeatMapTopVerbiage | null;
  /**
   * Goes back to false with each `UPDATE_SEAT`. The view of the next segment has to bring true
   * with it, or `CHECK_SEATMAP_LOADCOMPLETED` has to set it.
   */
  isSeatMapLoadCompleted: boolean;
  SeatMapsList: SeatMapSegment[];
  Trips?: unknown[];
  isSeatSelectionAllowed: boolean;
  isGenericSeatSelectionAllowed: boolean;
  genericSeatmapSelection: GenericSeatChoice[];
  /**
   * The 0 it starts with also serves as "not set" when views are merged in `showSegment`.
   */
  firstAvailableSegmentWithSeat: number;
  removeSeatmapSDKSelection: boolean;
  seatmapSDKRequest: SeatmapSDKRequest | null;
  singlePaxSeatImageTest: boolean;
  showSeatImageOnMweb: boolean;
  seatSelectionValidated: boolean;
  genericSeatmapSelectionPreBook: PrebookGenericSeat[];
  IsGenericSeatSelectionAllowedPrebooking: boolean;
  SeatSegments: unknown[];
};

/**
 * May also be sent as a view to reset the current segment. It has no `TotalSelectedSeats`, so such
 * a reset leaves `totalSelectedSeats` undefined, not the empty list given here.
 */
export const initialState: SeatMapData = {
  isSeatMapAvailable: false,
  seatMapBenefits: null,
  showNextButtonLoader: false,
  hideSeatMap: false,
  currSegment: 0,
  seatMapSegment: null,
  totalSeatMapSegmentst: null,
  seatPriceSummary: null,
  flightDetail: null,
  passengers: null,
  seatmap: null,
  isGeneric: false,
  totalSegments: 0,
  enableSeatSelection: false,
  anySeatAvailableToBook: false,
  seatCharacteristicsDescriptionList: null,
  selectedSeats: null,
  currTraveler: null,
  genericType: 0,
  seatMapVerbiage: null,
  HandicappedAccessibleSeatsExist: false,
  esaTotal: 0,
  selectedSeatMapList: null,
  totalSelectedSeats: [],
  seatMapTopVerbiage: null,
  isSeatMapLoadCompleted: false,
  SeatMapsList: [],
  Trips: [],
  isSeatSelectionAllowed: true,
  isGenericSeatSelectionAllowed: false,
  genericSeatmapSelection: [],
  firstAvailableSegmentWithSeat: 0,
  removeSeatmapSDKSelection: false,
  seatmapSDKRequest: null,
  singlePaxSeatImageTest: false,
  showSeatImageOnMweb: false,
  seatSelectionValidated: true,
  genericSeatmapSelectionPreBook: [],
  IsGenericSeatSelectionAllowedPrebooking: false,
  SeatSegments: [],
};

/**
 * Builds a new object on each call, so a caller may add up amounts in its own copy without
 * changing the zeros that the next caller gets.
 */
export function getInitialSeatPriceSummary(): SeatPriceSummary {
  return { EsaTotal: 0, Subtotal: 0, Total: 0, TotalSeatSelected: 0, AnySeatSelectedSeg: false };
}

/** Data to show one segment. Confirmed seats arrive as `TotalSelectedSeats`, but are stored as `totalSelectedSeats`. */
export type SeatSegmentView = Partial<SeatMapData> & { TotalSelectedSeats?: SegmentSelection[] };

/**
 * Fields that a view and the state share under the same name. A field missing from this list is
 * not stored by `UPDATE_SEAT_DATA` unless `showSegment` sets it itself.
 */
const takeSegmentFields = takeFields<SeatMapData>(
  'currSegment',
  'seatMapSegment',
  'totalSeatMapSegmentst',
  'seatPriceSummary',
  'flightDetail',
  'passengers',
  'seatmap',
  'isGeneric',
  'totalSegments',
  'enableSeatSelection',
  'anySeatAvailableToBook',
  'seatCharacteristicsDescriptionList',
  'selectedSeats',
  'currTraveler',
  'genericType',
  'seatMapVerbiage',
  'HandicappedAccessibleSeatsExist',
  'esaTotal',
  'SeatMapsList',
  'isSeatMapLoadCompleted',
  'Trips',
);

/**
 * Merges a view into the state. The last three fields use `||`, so a view can set them but not
 * clear them: with 2 stored as the first segment with seats, a view with 0 or without the field
 * keeps 2, and a view with 3 stores 3. Likewise, the two image flags stay true once a view has
 * turned them on.
 */
function showSegment(state: SeatMapData, view: SeatSegmentView): SeatMapData {
  // The spread has to come first, so that the values below it win over those carried along from
  // the old state, such as a `showNextButtonLoader` that is still true.
  return {
    ...takeSegmentFields(state, view),
    showNextButtonLoader: false,
    hideSeatMap: false,
    totalSelectedSeats: view.TotalSelectedSeats,
    firstAvailableSegmentWithSeat: view.firstAvailableSegmentWithSeat || state.firstAvailableSegmentWithSeat,
    singlePaxSeatImageTest: view.singlePaxSeatImageTest || state.singlePaxSeatImageTest,
    showSeatImageOnMweb: view.showSeatImageOnMweb || state.showSeatImageOnMweb,
  };
}

/**
 * Payloads come in two shapes. `setField` handlers take the new value itself, whereas `takeFields`
 * handlers take an object with the named fields. Thus the generic seats chosen before the booking
 * arrive as a bare list, but those chosen after it arrive inside an object under
 * `genericSeatmapSelection`.
 */
export const seatMapReducer = createReducer<SeatMapData>(initialState, {
  [T.CHECK_SEATMAP_AVAILABILITY]: takeFields(
    'isSeatMapAvailable',
    'seatMapBenefits',
    'seatMapTopVerbiage',
    'isSeatMapLoadCompleted',
    'isGenericSeatSelectionAllowed',
  ),
  [T.UPDATE_SEAT]: fromRecord(
    (state, payload: Pick<SeatMapData, 'showNextButtonLoader' | 'hideSeatMap'>) => ({
      ...state,
      showNextButtonLoader: payload.showNextButtonLoader,
      hideSeatMap: payload.hideSeatMap,
      isSeatMapLoadCompleted: false,
    }),
  ),
  [T.UPDATE_SEAT_DATA]: fromRecord(showSegment),
  [T.UPDATE_TOTAL_SELECTED_SEATS]: setField('totalSelectedSeats'),
  [T.UPDATE_SEAT_AVAILABILITY]: setField('isSeatMapAvailable'),
  [T.UPDATE_SELECTEDSEAT]: setField('selectedSeatMapList'),
  [T.EDIT_SELECTEDSEAT]: setField('selectedSeats'),
  [T.EDIT_SEATMAPLIST]: setField('SeatMapsList'),
  [T.REMOVE_SELECTEDSEAT]: takeFields('selectedSeats', 'seatPriceSummary', 'genericType'),
  [T.UPDATE_SEAT_PRICE_SUMMARY]: setField('seatPriceSummary'),
  [T.CHECK_SEATMAP_LOADCOMPLETED]: takeFields('isSeatMapLoadCompleted'),
  [T.UPDATE_SEAT_AVAILABILITY_STATUS]: setField('isSeatSelectionAllowed'),
  [T.UPDATE_GENERIC_SEATMAP_SELECTION]: takeFields('genericSeatmapSelection'),
  [T.UPDATE_SEAT_SDK_REQUEST]: takeFields('seatmapSDKRequest'),
  [T.UPDATE_SEATMAP_SDK_REMOVE]: takeFields('removeSeatmapSDKSelection'),
  [T.VALIDATE_SEATMAP_SELECTION]: takeFields('seatSelectionValidated'),
  [T.UPDATE_GENERIC_SEATMAP_ALLOWED_PREBOOKING]: setField('IsGenericSeatSelectionAllowedPrebooking'),
  [T.UPDATE_GENERIC_SEATMAP_PREBOOKING]: setField('genericSeatmapSelectionPreBook'),
});
