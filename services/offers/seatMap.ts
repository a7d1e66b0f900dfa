/*
 * Builds the seat map of a contract, one segment per flight, with each seat's availability and
 * price. seatSegments joins legs around technical stops through seatFlights, then seeds a
 * generator with flightKey and draws every seat's availability from it in row and column order.
 * makeSeat turns each draw into a seat, taking the layout from cabinOf and the price from
 * seatKinds, converted with the currency of the kept search's portal. Seats in takenSeats show as
 * occupied, so its keys must be built as flightKey, a slash, the row and the letter.
 */
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { seeded } from '../seeded';
import type { Contract } from './contract';
import { kinds } from './kinds';
import { type PaxType, travellersOf } from './travellers';
import { type Flight, minutesOf, type Trip } from './ways';

const ESA_FEE = 5;
/**
 * Also the last limit in seatKinds, so each row up to it finds a kind.
 */
const rowCount = 28;
const exitRows = [12, 13];
/** Row number that aircraft skip. */
const missingRow = 17;
const window = 1;
const middle = 0;
const aisle = 2;
/**
 * Letters and types match by index, so both need the same length.
 */
const narrow = { letters: 'ABCDEF', types: [window, middle, aisle, aisle, middle, window] };
const wide = {
  letters: 'ABCDEFGHJK',
  types: [window, middle, aisle, aisle, middle, middle, aisle, aisle, middle, window],
};

/**
 * Ordered by until, because the first entry whose limit reaches the row wins: row 6 passes 4 and
 * stops at 8, so its base is 18. Amounts are before currency conversion.
 */
const seatKinds = [
  { until: 4, SeatCode: 3, PaidSeatType: 'MAINCABINEXTRAPAIDSEAT', base: 30, tax: 6 },
  { until: 8, SeatCode: 2, PaidSeatType: 'PREFFEREDSEAT', base: 18, tax: 3.6 },
  { until: 22, SeatCode: 0, PaidSeatType: 'PAIDSEAT', base: 10, tax: 2 },
  { until: rowCount, SeatCode: 0, PaidSeatType: 'NONE', base: 0, tax: 0 },
];

/** Returns the type of a paid seat by its number, such as "3A". */
export const paidSeatType = (number: string): string =>
  seatKinds.find(({ until }) => Number.parseInt(number, 10) <= until)?.PaidSeatType ?? 'PAIDSEAT';

/** A technical stop does not start a new flight. */
export function mergeTechnicalStops({ ListOfFlight }: Pick<Trip, 'ListOfFlight'>): Flight[] {
  const flights: Flight[] = [];
  // Holds whether the previous flight ended in a technical stop. It starts false for each trip, so
  // a trip's first flight is kept as it is.
  let stopped = false;
  for (const flight of ListOfFlight) {
    const last = flights.at(-1);
    if (stopped && last) {
      const { ArrivalAirport, arrivalDate } = flight;
      // Replaces the entry with a copy, which leaves the trip's own flight unchanged. A to B with
      // a technical stop, then B to C, becomes A to C with the other fields of the first.
      flights[flights.length - 1] = { ...last, ArrivalAirport, arrivalDate };
    } else {
      flights.push(flight);
    }
    stopped = flight.IsTechnicalStop;
  }
  return flights;
}

/**
 * Merges within each trip separately, so an outbound flight never joins a return. The position in
 * this list becomes SegmentId.
 */
export const seatFlights = ({ fare }: Pick<Contract, 'fare'>): Flight[] =>
  fare.trips.flatMap(mergeTechnicalStops);

export const flightKey = ({ AirlineCode, FlightNumber, departDate }: Flight) =>
  `${AirlineCode}${FlightNumber}/${departDate.slice(0, 10)}`;

const mayNotSitAtExits: PaxType[] = ['KID', 'CHILD', 'INFANTONSEAT', 'INFANTINLAP'];

function makeSeat(contract: Contract, flight: Flight, row: number, column: number, isFree: boolean) {
  const { search, party, keptSearch, kept } = contract;
  const { letters, types } = cabinOf(flight);
  const { ratio } = currencyOf(keptSearch.portal);
  const kind = seatKinds.find(({ until }) => row <= until)!;
  const isExit = exitRows.includes(row);
  // Higher brands include standard seats.
  const isIncluded = kind.base === 0 || (kept.brandOrder > 0 && kind.SeatCode === 0);
  // With brandOrder above 0, row 12 costs nothing because its SeatCode is 0, while row 6 keeps its
  // price because its SeatCode is 2.
  const BasePrice = isIncluded ? 0 : cents(kind.base * ratio);
  const Tax = isIncluded ? 0 : cents(kind.tax * ratio);
  const SeatPriceDetail = { BasePrice, Tax, TotalPrice: cents(BasePrice + Tax), Code: '', Key: '' };
  const number = `${row}${letters[column]}`;
  const reference = `${flight.AirlineCode}${flight.FlightNumber}-${number}`;
  // Called for each traveller when eligibility can differ, in an exit row or with a lap infant in
  // the party. Otherwise one entry with PaxId -1 stands for everyone.
  const price = (PaxId: number, SeatEligibleForPax: boolean, PaxType?: PaxType) => ({
    SeatPaxDetail: { PaxId, SeatEligibleForPax, PaxType },
    SeatPriceDetail,
    OfferItemRefID: `OI-${reference}`,
  });
  return {
    ColumnName: letters[column]!,
    CssClass: isFree ? 'seat avail' : 'seat occupied',
    IsIncludeSeat: isIncluded,
    IsHandicapped: false,
    Characteristics: [
      ...(isExit ? [19] : []),
      ...(types[column] === window ? [13] : types[column] === aisle ? [18] : []),
      ...(isIncluded ? [] : [8]),
    ],
    SeatPaxPriceDetails:
      party.lapInfants || isExit
        ? travellersOf(search).map(({ Type, Order }) =>
            price(Order, isExit ? !mayNotSitAtExits.includes(Type) : Type !== 'INFANTINLAP', Type),
          )
        : [price(-1, true)],
    PaidSeatType: isIncluded ? 'NONE' : kind.PaidSeatType,
    OriTFSeatDescription: null,
    SeatCode: kind.SeatCode,
    OfferID: `OF-${reference}`,
    PaxSegmentRefID: `PS-${flight.AirlineCode}${flight.FlightNumber}`,
    ShoppingResponseID: column === 0 ? `SR-${contract.key}` : '',
  };
}

/**
 * A flight of exactly 6h 0m gets the narrow layout; 6h 1m gets the wide one.
 */
const cabinOf = (flight: Flight) => (minutesOf(flight.FlightDuration) > 360 ? wide : narrow);

const verbiage = {
  Legends: { MCE: 'Extra legroom', AS: 'Available seat', PS: 'Preferred seat', SS: 'Selected seat' },
  SeatBenefits: [
    { SeatCode: 3, Title: 'Extra Legroom Seat' },
    { SeatCode: 2, Title: 'Preferred Seat' },
    { SeatCode: 0, Title: 'Standard Seat' },
  ],
  ExitRowSeatTermsConditions: {
    Header: 'Exit row seat',
    SubHeader: 'Whoever sits here must:',
    TermConditions: ['travel as an adult', 'be able to open the exit', 'understand the crew'],
    SubFooter: 'The crew may move travelers who do not.',
    Footer: 'By choosing this seat you agree.',
  },
};

/** Returns the seats of each flight with their price for each traveller. */
export function seatSegments(contract: Contract, takenSeats: Set<string>) {
  const { key, XmlId, search, kept, keptSearch, kind } = contract;
  const flights = seatFlights(contract);
  // With the seatsAfterUpgrade kind, no seat can be chosen while brandOrder is 0: all seats show
  // as occupied and EnableSeatSelection is false.
  const isLocked = kind === kinds.seatsAfterUpgrade && kept.brandOrder === 0;
  const passengers = travellersOf(search).map(({ Type, Order }) => {
    const {
      FirstName = '',
      MiddleName = '',
      LastName = '',
    } = (kept.paxinfo?.[Order] ?? {}) as Record<string, string>;
    return { PaxId: Order, PaxType: Type, FirstName, MiddleName, LastName };
  });
  return flights.map((flight, SegmentId) => {
    const random = seeded(flightKey(flight));
    const { letters, types } = cabinOf(flight);
    // Row 17 stays in the list without seats, so RowsCount is still 28 and the row at index 16 is
    // marked with 1.
    const SeatRows = Array.from({ length: rowCount }, (_, index) => {
      const RowIndex = index + 1;
      const isMissing = RowIndex === missingRow;
      const Seats = [...letters].map((letter, column) => {
        // The draw comes before the takenSeats test, so each seat uses exactly one draw. In the
        // other order, taking a seat would shift the draws of the seats after it.
        const isFree = random.chance(0.65) && !takenSeats.has(`${flightKey(flight)}/${RowIndex}${letter}`);
        return makeSeat(contract, flight, RowIndex, column, isFree && !isLocked);
      });
      return {
        RowIndex,
        RowCharacteristics: isMissing ? [1] : exitRows.includes(RowIndex) ? [7] : [],
        Seats: isMissing ? [] : Seats,
      };
    });
    const { AirlineCode, AirlineName, FlightNumber, DepartureAirport, ArrivalAirport } = flight;
    return {
      SegmentId,
      ContractLocatorKey: key,
      XmlID: XmlId,
      FlightDetail: {
        AirlineCode,
        AirlineName,
        FlightNumber,
        DepartureAirport,
        ArrivalAirport,
        DepartureDateTime: flight.departDate,
        ArrivalDateTime: flight.arrivalDate,
      },
      Passengers: passengers,
      SeatMap: {
        RowsCount: SeatRows.length,
        WingRowFrom: 10,
        WingRowTo: 16,
        SeatColumns: types.map((ColumnType, index) => ({ ColumnName: letters[index]!, ColumnType })),
        SeatRows,
        IsChildSeatingWithAdultMandatory: kind === kinds.childSeating,
        IsSitTogetherPopUpDisabled: false,
      },
      EsaTotal: cents(ESA_FEE * currencyOf(keptSearch.portal).ratio),
      ProcessAncillaryWithPNR: false,
      PaidSeatEngineMovementTo: 0,
      IsGeneric: false,
      TotalSegments: flights.length,
      EnableSeatSelection: !isLocked,
      AnySeatAvailableToBook: !isLocked,
      IsPrebooking: kind === kinds.seatsAfterUpgrade,
      IsFlightUpgradable: flight.IsFlightUpgradable || isLocked,
      IsUpgradedToUpperClass: kept.brandOrder > 0,
      SeatCharacteristicsDescriptionList: [
        { Characteristic: 13, Description: 'Window seat' },
        { Characteristic: 18, Description: 'Aisle seat' },
        { Characteristic: 19, Description: 'Exit row' },
      ],
      SeatMapVerbiage: verbiage,
      SeatMapTopVerbiage: { Benefits: ['Sit where you like', 'Keep your party together'] },
      HandicappedAccessibleSeatsExist: false,
    };
  });
}

export type SeatSegment = ReturnType<typeof seatSegments>[number];
