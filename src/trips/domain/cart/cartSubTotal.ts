import type { CategoryAmounts } from '../../services/purchase/purchaseRecords';
import { getESATotalForSelectedSeats, getTotalCostForSelectedSeats } from '../seats/seatPrices';
import type { SelectedSeat } from '../seats/selectedSeats';

type Lines<Line> = readonly (Line | null | undefined)[] | null;

/** An addition leaves noise far behind the point, and what is charged is sent as it stands. */
const withoutNoise = (amount: number) => Number(amount.toFixed(8));

/** A line without a price would be charged whatever the service asks for it, and nobody is paid for taking one. */
export const isPriceKnown = (price: unknown): boolean =>
  (price ?? '') !== '' && Number.isFinite(Number(price)) && Number(price) >= 0;

const sum = <Line>(lines: Lines<Line> | undefined, amount: (line: Line) => unknown): number =>
  withoutNoise(
    (lines ?? []).reduce<number>((total, line) => total + (line ? Number(amount(line)) || 0 : 0), 0),
  );

/** What the cart costs, in all and by kind: each kind is charged by itself. The first argument is the booking. */
export function getCartSubTotal(
  _trip?: unknown,
  addOns?: Lines<{ TotalAmount?: number }>,
  baggage?: Lines<{ Price?: number }>,
  seats?: readonly SelectedSeat[] | null,
  extras?: Lines<{ Price?: number | string }>,
): Required<CategoryAmounts> & { subTotal: number } {
  const addOnsTotalAmount = sum(addOns, ({ TotalAmount }) => TotalAmount);
  const baggageTotalAmount = sum(baggage, ({ Price }) => Price);
  const tripAddExtraTotalAmount = sum(extras, ({ Price }) => Price);
  const seatTotalAmount = withoutNoise(
    getTotalCostForSelectedSeats(seats) + getESATotalForSelectedSeats(seats),
  );
  return {
    subTotal: addOnsTotalAmount + baggageTotalAmount + tripAddExtraTotalAmount + seatTotalAmount,
    addOnsTotalAmount,
    baggageTotalAmount,
    seatTotalAmount,
    tripAddExtraTotalAmount,
  };
}
