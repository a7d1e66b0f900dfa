import type { Seat, SeatPriceDetail } from '../records/seatMapResponse';
import type { SeatOfSegment } from './readSeatMap';
import type { SelectedSeat } from './selectedSeats';

/** `PaxId` of the price for all passengers who have no price of their own. */
const EVERYBODY = -1;

type MaybeSeat = Seat | null | undefined;
type PaxId = number | undefined;

export const getPaxSeatPriceDetails = (paxId: PaxId, seat: MaybeSeat): SeatPriceDetail | undefined =>
  seat?.SeatPaxPriceDetails?.find(({ SeatPaxDetail }) => SeatPaxDetail?.PaxId === paxId);

const priceDetailFor = (seat: MaybeSeat, paxId: PaxId) =>
  getPaxSeatPriceDetails(paxId, seat) ?? getPaxSeatPriceDetails(EVERYBODY, seat);

export const getSeatPaxDetails = (
  detail?: SeatPriceDetail | null,
): NonNullable<SeatPriceDetail['SeatPaxDetail']> => detail?.SeatPaxDetail ?? {};

export const getSeatPriceDetails = (
  detail?: SeatPriceDetail | null,
): NonNullable<SeatPriceDetail['SeatPriceDetail']> => detail?.SeatPriceDetail ?? {};

export const getTotalCostForPaxSeat = (seat: MaybeSeat, paxId = 0): number | undefined =>
  getSeatPriceDetails(priceDetailFor(seat, paxId)).TotalPrice;

export const isPaxEligibleForSeat = (seat: MaybeSeat, paxId: PaxId): boolean =>
  getSeatPaxDetails(priceDetailFor(seat, paxId)).SeatEligibleForPax ?? false;

/**
 * Returns the price at which a passenger can take the seat. If the passenger's own price excludes them, the price for
 * everybody may still apply, although `isPaxEligibleForSeat` returns false.
 */
export const priceDetailForTaking = (seat: MaybeSeat, paxId: PaxId): SeatPriceDetail | undefined =>
  [paxId, EVERYBODY]
    .map((id) => getPaxSeatPriceDetails(id, seat))
    .find((detail) => getSeatPaxDetails(detail).SeatEligibleForPax);

export const getTotalCostForBookedSeat = (seat?: SeatOfSegment | null): number => seat?.TotalAmount ?? 0;

type Chosen = readonly SelectedSeat[] | null | undefined;

export const priceOfChosenSeat = ({ BasePrice, Tax }: SelectedSeat): number =>
  Number(BasePrice) + Number(Tax) || 0;

/** Returns the price without the service fee, which is charged once per purchase. */
export const getTotalCostForSelectedSeats = (list: Chosen): number =>
  (list ?? []).reduce((total, seat) => total + priceOfChosenSeat(seat), 0);

/**
 * Returns the agency's fee for choosing seats. The first seat's fee covers the whole purchase, whatever the flights.
 */
export const getESATotalForSelectedSeats = (list: Chosen): number => Number(list?.[0]?.EsaTotal) || 0;
