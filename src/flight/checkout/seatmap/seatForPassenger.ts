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

/** Passenger id that stands for all passengers in a seat's prices. */
const ALL_PASSENGERS = -1;

export const columnType = ({ SeatColumns }: Pick<SeatMap, 'SeatColumns'>, column: string): number =>
  SeatColumns.find(({ ColumnName }) => ColumnName === column)?.ColumnType ?? 0;

export const seatedPassengers = (passengers: readonly SeatPassenger[] | null): SeatPassenger[] =>
  (passengers ?? []).filter(({ PaxType }) => needsSeat(PaxType));

const namedPrice = ({ SeatPaxPriceDetails }: Seat, paxId: number): SeatPaxPriceDetail | undefined =>
  SeatPaxPriceDetails?.find(({ SeatPaxDetail: { PaxId } }) => PaxId === paxId || PaxId === ALL_PASSENGERS);

/** Returns the passenger's price for the seat. Passengers without a price of their own pay the first one listed. */
export const priceFor = (seat: Seat, paxId: number): SeatPaxPriceDetail | undefined =>
  namedPrice(seat, paxId) ?? seat.SeatPaxPriceDetails?.[0];

/** True if the passenger may sit here. Only passengers named in the seat's prices can be refused. */
export const isEligible = (seat: Seat, paxId: number): boolean =>
  namedPrice(seat, paxId)?.SeatPaxDetail.SeatEligibleForPax ?? true;

/**
 * True if the seat may be assigned to the passenger automatically. Passengers not named in its prices are treated like
 * the first one listed.
 */
export const canAutoAssign = (seat: Seat, paxId: number): boolean =>
  isEligible(seat, paxId) && Boolean(priceFor(seat, paxId)?.SeatPaxDetail.SeatEligibleForPax);

type Place = { segment: SeatMapSegment; row: SeatRow; seat: Seat; paxId: number };

function seatRecord({ segment, row, seat, paxId }: Place) {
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

export function pickedSeat(place: Place): SeatSelection {
  const { segment, seat, paxId } = place;
  const record = seatRecord(place);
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

/** Returns the record of a seat in a block chosen for the whole party. */
export const blockSeat = (place: Place): SeatSelection => ({
  ...seatRecord(place),
  OriTFSeatDescription: place.seat.OriTFSeatDescription ?? null,
});

/** Returns the record of a seat that the app assigned automatically. */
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
