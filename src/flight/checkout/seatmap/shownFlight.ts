import { oncePerRecord } from '../../../common/records/oncePerRecord';
import { GENERIC_SEAT_TYPE, ROW_TYPE } from '../../../common/tables/seatCodes';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import type { SeatMapData, SeatSegmentView } from '../../store/payment/seatMapData';
import type {
  SeatMapSegment,
  SeatPriceSummary,
  SeatSelection,
  SegmentSelection,
} from '../../store/payment/seatRecords';

/**
 * Prepares a flight's map for rendering: removes rows that the aircraft lacks, and sorts the seats of each row by
 * letter.
 */
const prepareSegment = oncePerRecord((segment: SeatMapSegment): SeatMapSegment => {
  const { SeatMap } = segment;
  if (!SeatMap) return segment;
  const rows = SeatMap.SeatRows.filter(
    ({ RowCharacteristics }) => !RowCharacteristics?.includes(ROW_TYPE.NotExist),
  );
  const byColumn = (one: { ColumnName: string }, other: { ColumnName: string }) =>
    one.ColumnName < other.ColumnName ? -1 : 1;
  return {
    ...segment,
    SeatMap: {
      ...SeatMap,
      SeatRows: rows.map((row) => ({ ...row, Seats: [...row.Seats].sort(byColumn) })),
    },
  };
});

const genericCodes: Readonly<Record<string, number>> = {
  None: 0,
  'Sit Together': 1,
  'Any Seat': 2,
  Window: 3,
  Aisle: 4,
};
/**
 * Returns the code of a kind of seat, such as "Window", that was chosen instead of a particular seat. For a particular
 * seat, the code is 0.
 */
export const genericCode = (name: string | number): number | undefined => genericCodes[name];
export const genericName = (code: string | number): string | undefined =>
  Object.keys(genericCodes).find((name) => genericCodes[name] === Number(code));

export function getGenericType(choices: readonly SeatSelection[] | null | undefined): string | 0 {
  const type = choices?.[0]?.GenericSeatType;
  return type ? (GENERIC_SEAT_TYPE[genericCode(type) ?? Number(type)] ?? 0) : 0;
}

export function toSegmentView(
  segment: SeatMapSegment,
  seatPriceSummary: SeatPriceSummary | null,
): SeatSegmentView & { selectedSeats: SeatSelection[] } {
  const prepared = prepareSegment(segment);
  const selectedSeats = segment.SelectedSeats ?? [];
  return {
    currSegment: segment.SegmentId,
    seatMapSegment: prepared,
    seatPriceSummary,
    selectedSeats,
    seatmap: prepared.SeatMap,
    flightDetail: prepared.FlightDetail,
    passengers: prepared.Passengers,
    isGeneric: prepared.IsGeneric,
    totalSegments: prepared.TotalSegments,
    enableSeatSelection: prepared.EnableSeatSelection,
    anySeatAvailableToBook: prepared.AnySeatAvailableToBook,
    seatCharacteristicsDescriptionList: prepared.SeatCharacteristicsDescriptionList,
    seatMapVerbiage: prepared.SeatMapVerbiage,
    HandicappedAccessibleSeatsExist: prepared.HandicappedAccessibleSeatsExist,
    esaTotal: prepared.EsaTotal,
    currTraveler: prepared.Passengers?.[0] ?? null,
    genericType: getGenericType(selectedSeats),
    isSeatMapLoadCompleted: true,
  };
}

/** Shows another flight from a list, with the choices made so far. */
export const UpdatePriceSummaryAndFilterNextSegment =
  (
    segment: number,
    SeatMapsList: SeatMapSegment[],
    TotalSelectedSeats: SegmentSelection[] | undefined,
    summary: SeatPriceSummary | null,
    Trips: SeatMapData['Trips'],
  ): FlightThunk =>
  (dispatch) => {
    const next = SeatMapsList.find(({ SegmentId }) => SegmentId === segment);
    if (!next) return;
    const lists = { SeatMapsList, totalSeatMapSegmentst: SeatMapsList, TotalSelectedSeats, Trips };
    dispatch({ type: T.UPDATE_SEAT_DATA, payload: { ...toSegmentView(next, summary), ...lists } });
  };

export const showLoadedSegment =
  (segment: number): FlightThunk =>
  (dispatch, getState) => {
    const { SeatMapsList, totalSelectedSeats, seatPriceSummary, Trips } = selectSeatMap(getState());
    if (!SeatMapsList.length) return;
    dispatch(
      UpdatePriceSummaryAndFilterNextSegment(
        segment,
        SeatMapsList,
        totalSelectedSeats,
        seatPriceSummary,
        Trips,
      ),
    );
  };
