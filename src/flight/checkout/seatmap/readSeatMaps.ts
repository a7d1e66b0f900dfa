import { withoutNulls } from '../../../common/http/withoutNulls';
import type { FlightState } from '../../store';
import { selectContract, selectTravelers } from '../../store/payment/paymentSelectors';
import type {
  Seat,
  SeatFlightDetail,
  SeatMap,
  SeatMapSegment,
  SeatMapVerbiage,
  SeatPassenger,
  SeatPaxPriceDetail,
  SeatRow,
} from '../../store/payment/seatRecords';
import { isPayable } from '../price/money';
import { ReturnFlights } from './flightsWithSeats';

/** Flights with seats, and passengers, as known from the fare. They fill gaps in the response of the seat service. */
type Known = { flights: readonly SeatFlightDetail[]; passengers: SeatPassenger[] };

export const knownFlightsAndPassengers = (state: FlightState): Known => ({
  flights: (selectContract(state)?.trips ?? [])
    .flatMap(ReturnFlights)
    .map(({ AirlineCode, FlightNumber }) => ({
      AirlineCode,
      FlightNumber,
    })),
  passengers: (selectTravelers(state) ?? []).map(({ PaxId, Order, Type }, at) => ({
    PaxId: PaxId ?? Order ?? at,
    PaxType: Type,
  })),
});

const FREE = { BasePrice: 0, Tax: 0, TotalPrice: 0 };

/** Sets missing prices to 0 for seats that are included in the fare. */
const withPrices = ({ SeatPaxPriceDetails: sent, ...seat }: Seat): Seat => ({
  ...seat,
  SeatPaxPriceDetails: (sent ?? []).map((one: SeatPaxPriceDetail | null) => ({
    ...one!,
    SeatPriceDetail: { ...(seat.IsIncludeSeat && FREE), ...withoutNulls(one?.SeatPriceDetail)! },
  })),
});

const isPriced = (one: SeatPaxPriceDetail | null) => {
  const { BasePrice, Tax, TotalPrice } = one?.SeatPriceDetail ?? {};
  // No price is needed for a traveller who may not sit there.
  const isRefused = one?.SeatPaxDetail?.SeatEligibleForPax === false;
  return Boolean(one?.SeatPaxDetail) && (isRefused || [BasePrice, Tax ?? 0, TotalPrice].every(isPayable));
};

/**
 * Returns the cabin with its usable rows and seats, which are identified by row and letter. Returns null if the cabin
 * lacks rows or columns and cannot be rendered.
 */
function readCabin({ SeatMap: cabin, EsaTotal }: SeatMapSegment): SeatMap | null {
  const SeatColumns = cabin?.SeatColumns?.filter((column) => column?.ColumnName);
  if (!cabin?.SeatRows || !SeatColumns?.length) return null;
  const isFeePayable = isPayable(EsaTotal ?? 0);
  const isSold = ({ SeatPaxPriceDetails: prices }: Seat) =>
    isFeePayable && Boolean(prices.length) && prices.every(isPriced);
  const rows = cabin.SeatRows.filter((row: SeatRow | null) => Number.isInteger(row?.RowIndex));
  const SeatRows = rows.map((row) => ({
    ...row,
    Seats: (row.Seats ?? [])
      .filter((seat: Seat | null) => seat?.ColumnName)
      .map(withPrices)
      // A seat without a valid price counts as taken. Free seats have a price of 0.
      .map((seat) => (isSold(seat) ? seat : { ...seat, CssClass: '', SeatPaxPriceDetails: [] })),
  }));
  return { ...cabin, SeatColumns, SeatRows };
}

function readVerbiage(sent: SeatMapVerbiage): SeatMapVerbiage {
  const verbiage = withoutNulls(sent);
  const { SeatBenefits, ExitRowSeatTermsConditions: terms } = verbiage;
  const TermConditions = Array.isArray(terms?.TermConditions)
    ? terms.TermConditions.filter((one) => typeof one === 'string')
    : [];
  return {
    ...verbiage,
    SeatBenefits: SeatBenefits?.filter((benefit) => benefit?.Title),
    ExitRowSeatTermsConditions: terms && { ...terms, TermConditions },
  };
}

const isPassenger = (one: SeatPassenger | null) => Number.isInteger(one?.PaxId) && Boolean(one?.PaxType);

/**
 * Returns the flights in order, so that a flight's number is its index in every list. A flight without data keeps its
 * place, but has no map.
 */
export function readSeatMaps(
  sent: readonly (SeatMapSegment | null)[] | null | undefined,
  known: Known = { flights: [], passengers: [] },
): SeatMapSegment[] {
  const list = Array.isArray(sent) ? sent : [];
  return list.map((_, SegmentId) => {
    const flight = list.find((one) => one?.SegmentId === SegmentId) ?? ({ SegmentId } as SeatMapSegment);
    return {
      ...flight,
      FlightDetail: { ...known.flights[SegmentId], ...withoutNulls(flight.FlightDetail) },
      Passengers: flight.Passengers?.every(isPassenger) ? flight.Passengers : known.passengers,
      SeatMap: readCabin(flight),
      SeatCharacteristicsDescriptionList: (flight.SeatCharacteristicsDescriptionList ?? []).filter(Boolean),
      SeatMapVerbiage: flight.SeatMapVerbiage && readVerbiage(flight.SeatMapVerbiage),
      TotalSegments: flight.TotalSegments ?? list.length,
    };
  });
}
