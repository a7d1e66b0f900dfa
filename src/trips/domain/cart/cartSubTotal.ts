import type { CategoryAmounts } from '../../services/purchase/purchaseRecords';
import { getESATotalForSelectedSeats, getTotalCostForSelectedSeats } from '../seats/seatPrices';
import type { SelectedSeat } from '../seats/selectedSeats';

type Lines<Line> = readonly (Line | null | undefined)[] | null;

/** Removes floating-point errors from a sum, because the amount is sent to the service and charged as it is. */
const withoutFloatErrors = (amount: number) => Number(amount.toFixed(8));

/** True for a valid price, which is never negative. Without one, the traveller would pay whatever the service asks. */
export const isPriceKnown = (price: unknown): boolean =>
  (price ?? '') !== '' && Number.isFinite(Number(price)) && Number(price) >= 0;

const sum = <Line>(lines: Lines<Line> | undefined, amount: (line: Line) => unknown): number =>
  withoutFloatErrors(
    (lines ?? []).reduce<number>((total, line) => total + (line ? Number(amount(line)) || 0 : 0), 0),
  );

/** Returns the total of the cart and the amount per kind, because each kind is charged separately. Ignores `_trip`. */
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
  const seatTotalAmount = withoutFloatErrors(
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
