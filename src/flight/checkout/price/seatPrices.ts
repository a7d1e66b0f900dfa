import type { PriceDetails } from '../../store/payment/priceDetails';
import type { SeatSelection } from '../../store/payment/seatRecords';
import { sumOf } from './money';
import type { PreBookingSegment } from './preBookingSeats';

/** Returns the agency's fee for choosing seats: one fee per booking, as soon as a seat is chosen on any flight. */
export const seatFee = (isAnyChosen: boolean, fee: number | null | undefined): number =>
  isAnyChosen ? fee || 0 : 0;

/** Returns the price of the seats without the agency's fee. Seats bought with the booking cost nothing more. */
export const sumOfSeats = (seats: readonly Partial<SeatSelection>[]): number =>
  sumOf(seats, ({ BookedOnPayment, BasePrice = 0, Tax = 0 }) => (BookedOnPayment ? 0 : BasePrice + Tax));

/** Returns the price of the seats that a booking made now would contain. Seats assigned by the app are free. */
export function priceOfSeats(segments: PreBookingSegment[] | null): PriceDetails['seatPrice'] {
  const bought = (segments ?? []).filter(({ RandomSeatAssignment }) => !RandomSeatAssignment);
  const seats = bought.flatMap(({ SeatList, EsaTotal }) =>
    SeatList.map((seat): Partial<SeatSelection> => ({ EsaTotal, ...seat })),
  );
  const seatPrice = sumOfSeats(seats);
  const esaFee = seatFee(seats.length > 0, seats.find(({ EsaTotal }) => EsaTotal)?.EsaTotal);
  return { totalPrice: seatPrice + esaFee, esaFee, seatPrice, isSeatSelected: seats.length > 0 };
}
