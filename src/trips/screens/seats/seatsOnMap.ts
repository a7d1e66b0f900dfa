import { isOpenSeat } from '../../../common/seats/adjacentSeats';
import { columnWord, isExitRow, seatNumber } from '../../../common/seats/cabin';
import type { SeatState } from '../../../common/seats/SeatCell';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { Seat, SeatMapPassenger, SeatRow } from '../../domain/records/seatMapResponse';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { getTotalCostForPaxSeat, isPaxEligibleForSeat } from '../../domain/seats/seatPrices';
import { getSelectedSeatsForSegment, type SelectedSeat } from '../../domain/seats/selectedSeats';
import { writeName } from '../kit/nameParts';
import { seatDrawing } from './seatDrawing';
import { PaidSeatType } from './seatMapCodes';

export type SeatView = {
  activeSegmentId: number;
  activePaxId: number;
  passengers: readonly SeatMapPassenger[];
  selectedSeats: readonly SelectedSeat[];
  bookedSeats: readonly SeatOfSegment[];
  selectionDisabled: boolean;
  showHandicapSeats: boolean;
};

/** Removes leading zeros, because "07C" is seat 7C. */
const withoutZeros = (number: string) => number.replace(/^0+/, '');

export function seatHolders({ activeSegmentId, selectedSeats, bookedSeats }: SeatView) {
  const booked = bookedSeats.filter(
    ({ SegmentID, SeatNumber }) => SegmentID === activeSegmentId && SeatNumber,
  );
  return {
    paxSeats: new Map(
      getSelectedSeatsForSegment(activeSegmentId, selectedSeats).map((one) => [one.SeatNumber, one.PaxId]),
    ),
    bookedPaxSeats: new Map(booked.map((one) => [withoutZeros(one.SeatNumber!), one.PaxId])),
  };
}

/**
 * Returns a function that gives the state of a seat for the active passenger. Each price is formatted only once,
 * because a cabin has few different prices.
 */
export function seatStates(view: SeatView) {
  const { activePaxId, passengers, selectionDisabled, showHandicapSeats } = view;
  const { paxSeats, bookedPaxSeats } = seatHolders(view);
  const texts = globalThis.iLn.SelfServeResources;
  const places = { Window: texts.SeatWindow, Middle: texts.SeatMiddle, Aisle: texts.SeatAisle };
  const prices = new Map<number | undefined, string>();
  const writePrice = (price: number | undefined) => {
    if (!prices.has(price)) prices.set(price, getPriceDisplay(price));
    return prices.get(price);
  };

  return (row: SeatRow, seat: Seat, columnType: number): SeatState => {
    const number = seatNumber(row, seat);
    const isPurchased = bookedPaxSeats.has(number);
    const isChosen = isPurchased || paxSeats.has(number);
    const notAvailable =
      isPurchased ||
      !isPaxEligibleForSeat(seat, activePaxId) ||
      (typeof seat.CssClass === 'string' && !isOpenSeat(seat));
    const holderId = isPurchased ? bookedPaxSeats.get(number) : paxSeats.get(number);
    const holder = isChosen ? passengers.find(({ PaxId }) => PaxId === holderId) : undefined;
    const name = holder && writeName(holder.FirstName, holder.LastName);
    const label = [
      number,
      places[columnWord(columnType)],
      isExitRow(row) && texts.SeatExitRow,
      PaidSeatType[String(seat.PaidSeatType)],
      writePrice(getTotalCostForPaxSeat(seat, activePaxId)),
      seat.IsHandicapped && texts.SeatAccessible,
      name && texts.SeatFor.replace('{{name}}', () => name),
    ];
    return {
      ...seatDrawing(seat, { isChosen, notAvailable, showHandicapSeats }),
      label: label.filter(Boolean).join(', '),
      isLocked: selectionDisabled || notAvailable,
    };
  };
}
