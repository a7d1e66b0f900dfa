import { columnWord, seatNumber } from '../../../common/seats/cabin';
import { needsSeat } from '../../../common/seats/needsSeat';
import type {
  Seat,
  SeatMap,
  SeatMapSegment,
  SeatPassenger,
  SeatPaxPriceDetail,
  SeatRow,
  SeatSelection,
} from '../../store/payment/seatRecords';

/** Stands for every passenger in the prices of a seat. */
const ANYBODY = -1;

export const columnType = ({ SeatColumns }: Pick<SeatMap, 'SeatColumns'>, column: string): number =>
  SeatColumns.find(({ ColumnName }) => ColumnName === column)?.ColumnType ?? 0;

/** The passengers who need a seat, in the order of the list. */
export const seatedPassengers = (passengers: readonly SeatPassenger[] | null): SeatPassenger[] =>
  (passengers ?? []).filter(({ PaxType }) => needsSeat(PaxType));

const namedPrice = ({ SeatPaxPriceDetails }: Seat, paxId: number): SeatPaxPriceDetail | undefined =>
  SeatPaxPriceDetails?.find(({ SeatPaxDetail: { PaxId } }) => PaxId === paxId || PaxId === ANYBODY);

/** What the seat costs a passenger; one whom the prices do not name pays the first of them. */
export const priceFor = (seat: Seat, paxId: number): SeatPaxPriceDetail | undefined =>
  namedPrice(seat, paxId) ?? seat.SeatPaxPriceDetails?.[0];

/** Whether a passenger may sit here. Only the passengers whom the prices name can be refused. */
export const isEligible = (seat: Seat, paxId: number): boolean =>
  namedPrice(seat, paxId)?.SeatPaxDetail.SeatEligibleForPax ?? true;

/** Whether the passenger may be seated here without a question. One whom the prices do not name counts as the first. */
export const mayBeGiven = (seat: Seat, paxId: number): boolean =>
  isEligible(seat, paxId) && Boolean(priceFor(seat, paxId)?.SeatPaxDetail.SeatEligibleForPax);

type Place = { segment: SeatMapSegment; row: SeatRow; seat: Seat; paxId: number };

function chosen({ segment, row, seat, paxId }: Place) {
  const type = columnType(segment.SeatMap ?? { SeatColumns: [] }, seat.ColumnName);
  const { BasePrice = 0, Tax = 0 } = priceFor(seat, paxId)?.SeatPriceDetail ?? {};
  return {
    SegmentID: segment.SegmentId,
    PaxId: paxId,
    SeatNumber: seatNumber(row, seat),
    RowNumber: row.RowIndex,
    ColumnNumber: seat.ColumnName,
    BasePrice,
    Tax,
    EsaTotal: segment.EsaTotal,
    GenericSeatType: 'None',
    IsGenericSeat: false,
    PaidSeatType: seat.PaidSeatType,
    SeatType: columnWord(type),
  } satisfies SeatSelection;
}

/** A seat that was picked for one passenger. */
export function pickedSeat(place: Place): SeatSelection {
  const { segment, seat, paxId } = place;
  const record = chosen(place);
  const { AirlineCode, FlightNumber } = segment.FlightDetail;
  return {
    ...record,
    SeatDescription: record.SeatType,
    OriTFSeatDescription: seat.OriTFSeatDescription ? 'Window' : record.SeatType,
    OfferID: seat.OfferID,
    PaxSegmentRefID: seat.PaxSegmentRefID,
    OfferItemRefID: priceFor(seat, paxId)?.OfferItemRefID,
    TripKey: `${AirlineCode}-${FlightNumber}`,
  };
}

/** A seat of a block that was taken for the whole party. */
export const blockSeat = (place: Place): SeatSelection => ({
  ...chosen(place),
  OriTFSeatDescription: place.seat.OriTFSeatDescription ?? null,
});

/** A seat that the app gave out by itself. */
export function assignedSeat(place: Place): SeatSelection {
  const { segment, seat, paxId } = place;
  const price = priceFor(seat, paxId);
  return {
    ...pickedSeat(place),
    SeatColumnType: columnType(segment.SeatMap!, seat.ColumnName),
    SeatCode: seat.SeatCode,
    OfferItemRefID: price?.SeatPriceDetail.Code || price?.OfferItemRefID,
    PaxSegmentRefID: price?.SeatPriceDetail.Key || seat.PaxSegmentRefID,
  };
}
