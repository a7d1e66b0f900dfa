import type { Seat, SeatPriceDetail } from '../records/seatMapResponse';
import type { SeatOfSegment } from './readSeatMap';
import type { SelectedSeat } from './selectedSeats';

/** As a `PaxId` of a price, it holds for everybody who has no price of their own. */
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
 * The price at which a passenger can take the seat. A passenger whose own price refuses the seat may still have it at
 * everybody's, although `isPaxEligibleForSeat` says no.
 */
export const priceDetailForTaking = (seat: MaybeSeat, paxId: PaxId): SeatPriceDetail | undefined =>
  [paxId, EVERYBODY]
    .map((id) => getPaxSeatPriceDetails(id, seat))
    .find((detail) => getSeatPaxDetails(detail).SeatEligibleForPax);

export const getTotalCostForBookedSeat = (seat?: SeatOfSegment | null): number => seat?.TotalAmount ?? 0;

type Chosen = readonly SelectedSeat[] | null | undefined;

export const priceOfChosenSeat = ({ BasePrice, Tax }: SelectedSeat): number =>
  Number(BasePrice) + Number(Tax) || 0;

/** Without the service fee, which is added once. */
export const getTotalCostForSelectedSeats = (list: Chosen): number =>
  (list ?? []).reduce((total, seat) => total + priceOfChosenSeat(seat), 0);

/** The agency's fee for choosing seats: once for the whole purchase, that of the first seat, however many flights there are. */
export const getESATotalForSelectedSeats = (list: Chosen): number => Number(list?.[0]?.EsaTotal) || 0;
