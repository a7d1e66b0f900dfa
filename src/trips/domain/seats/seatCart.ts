import sortBy from 'lodash/sortBy';
import { getFlights } from '../booking/tripFlights';
import type { MaybeTrip } from '../records/confirmationTrip';
import { getAllPassengerDetails } from '../travellers/passengerLists';
import { CartItemType } from '../vocabulary/additionalServices';
import type { SegmentTab } from './readSeatMap';
import { getESATotalForSelectedSeats, priceOfChosenSeat } from './seatPrices';
import { getSelectedSeatsForSegment, type SelectedSeat } from './selectedSeats';

type Chosen = readonly SelectedSeat[] | null | undefined;

/** Returns the seats in flight order, as the purchase needs them: the service fee is that of the first seat. */
export const sortByFlight = (list: Chosen): SelectedSeat[] => sortBy(list ?? [], 'SegmentID');

type SeatCartLine = {
  type: string;
  displayTitle: string;
  TotalAmount: number;
  segmentID?: number;
  row?: string;
  col?: string;
  /** Set if the traveller cannot remove the line. */
  disabled?: true;
};

/**
 * Returns the cart's lines for the chosen seats, such as "Maria Lindqvist 12C (JFK - ORD)", and one for the service
 * fee.
 */
export function getSelectedSeatCartList(list: Chosen, trip?: MaybeTrip): SeatCartLine[] {
  const passengers = getAllPassengerDetails(trip);
  const flights = getFlights(trip);
  const lines = (list ?? []).map((seat): SeatCartLine => {
    const passenger = passengers.find(({ paxOrder }) => paxOrder === seat.PaxId);
    const flight = flights.find(({ orderID }) => orderID === seat.SegmentID);
    const name = [passenger?.firstName, passenger?.lastName].filter(Boolean).join(' ');
    const route = flight ? `(${flight.sourceCity} - ${flight.destinationCity})` : '';
    return {
      type: CartItemType.SEAT_SELECTION,
      displayTitle: `${name} ${seat.SeatNumber} ${route}`,
      TotalAmount: priceOfChosenSeat(seat),
      segmentID: seat.SegmentID,
      row: seat.RowNumber,
      col: seat.ColumnNumber,
    };
  });

  const fee = getESATotalForSelectedSeats(list);
  return fee
    ? [
        ...lines,
        {
          type: CartItemType.SEAT_SELECTION,
          displayTitle: globalThis.iLn.SelfServeResources.ESAFee,
          TotalAmount: fee,
          disabled: true,
        },
      ]
    : lines;
}

export type BookSeatEntry = {
  SeatList: SelectedSeat[];
  FlightNumber?: string;
  AirlineCode?: string;
  SegmentOrder?: number;
};

/**
 * Returns the seats for the purchase request: one entry per flight, even for flights without a chosen seat. Empty if no
 * seat is chosen at all.
 */
export const getBookSeatListSegmentWise = (
  tabs: readonly (SegmentTab | null | undefined)[] | null | undefined,
  list: Chosen,
): BookSeatEntry[] =>
  list?.length
    ? (tabs ?? []).flatMap((tab) =>
        tab
          ? [
              {
                SeatList: getSelectedSeatsForSegment(tab.SegmentId, list),
                FlightNumber: tab.FlightNumber,
                AirlineCode: tab.AirlineCode,
                SegmentOrder: tab.SegmentId,
              },
            ]
          : [],
      )
    : [];
