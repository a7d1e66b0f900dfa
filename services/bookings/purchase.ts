import { cents, sumOf } from '../money';
import { type AddOn, offeredAddOns, protectionOf } from '../offers/addOns';
import { baggageSegments, CARRY_ON } from '../offers/bags';
import { carOf } from '../offers/cars';
import type { Contract } from '../offers/contract';
import { type SeatSegment, seatSegments } from '../offers/seatMap';

export type SentSeat = {
  SegmentID?: number;
  PaxId?: number;
  SeatNumber?: string;
  BasePrice?: number;
  Tax?: number;
  OfferID?: unknown;
  OfferItemRefID?: string;
  PaxSegmentRefID?: string;
};
export type SentSegment = {
  SeatList?: SentSeat[] | null;
  RandomSeatAssignment?: boolean;
  SegmentOrder?: number;
  AirlineCode?: string;
  FlightNumber?: string | number;
  ShoppingResponseRefID?: string;
};
export type SentBag = {
  SegmentID?: number;
  PaxOrderId?: number;
  BaggageType?: number;
  Id?: number;
  TotalPrice?: number;
};
export type SentPoints = { ProductType?: string; Amount?: number; Points?: string | number };

/** The fields of a book request that the services read. */
export type BookRequest = {
  contractLocatorKey?: string;
  xmlid?: number;
  isRecommend?: boolean;
  isRebook?: boolean;
  soldoutContractData?: { contractLocatorKey?: string; xmlid?: number };
  paymentMethod?: string;
  oldSelectedPrice?: number;
  preBookingSeats?: SentSegment[] | null;
  selectedAncillaryItems?: string[];
  selectedAncillaryList?: unknown[];
  bookBaggageSelections?: SentBag[];
  SelectedServiceID?: unknown[];
  RedeemPoints?: SentPoints[];
  SelectedCarDetails?: Record<string, unknown> | null;
  isPurchaseSubscription?: boolean;
  isSubscribedUser?: boolean;
  refundOrderId?: unknown;
  cfarPrice?: unknown;
  CouponLocatorKey?: string;
  CouponCode?: string;
  conversationKey?: string;
  crossSellItemKey?: string;
  passengerDetails?: Record<string, unknown>[];
  affirmCheckoutToken?: string;
  applePayTokenId?: string;
  IsPayBrightSelected?: boolean;
  paymentDetails?: PaymentDetails;
  [more: string]: unknown;
};
export type Card = {
  cardType?: string;
  accountHolder?: string;
  cardNumber?: string;
  cvvNumber?: string;
  expiryDate?: string;
  amount?: string | number;
};
export type PaymentDetails = {
  billingInfo?: Record<string, unknown> | null;
  cardInfo?: Card | null;
  secondCardInfo?: Card | null;
  cardID?: number;
  financeServiceCardId?: number;
  paypalInfo?: { Nonce?: string } | null;
  venmoInfo?: { Nonce?: string } | null;
  payBrightInfo?: { orderNo?: string; ammount?: string | number } | null;
};

export const round3 = (amount: number) => Math.round(amount * 1000) / 1000;

export const paidByPoints = ({ RedeemPoints }: BookRequest): number =>
  (RedeemPoints ?? []).reduce((total, { Amount }) => total + round3(Amount ?? 0), 0);

/** Returns the seats that the traveller selected. Seats that the app assigned by itself are free. */
export const paidSeats = ({
  preBookingSeats,
}: BookRequest): { segment: SentSegment; seat: SentSeat; place: number }[] =>
  (preBookingSeats ?? []).flatMap((segment, place) =>
    segment.RandomSeatAssignment ? [] : (segment.SeatList ?? []).map((seat) => ({ segment, seat, place })),
  );

/** The offered seats that selected ones are checked against, from the checkout or a booked trip. */
export type SeatsOnSale = Pick<SeatSegment, 'FlightDetail'> & {
  SeatMap?: {
    SeatRows: {
      RowIndex: number;
      Seats: (Pick<
        SeatSegment['SeatMap']['SeatRows'][number]['Seats'][number],
        'ColumnName' | 'CssClass' | 'OfferID' | 'PaxSegmentRefID' | 'ShoppingResponseID'
      > & {
        SeatPaxPriceDetails: {
          SeatPaxDetail: { PaxId: number; SeatEligibleForPax: boolean };
          SeatPriceDetail: { BasePrice: number; Tax: number; TotalPrice: number };
          OfferItemRefID: string;
        }[];
      })[];
    }[];
  };
};

export function offeredSeat(segments: SeatsOnSale[], { SegmentID, SeatNumber, PaxId }: SentSeat) {
  const map = segments[Number(SegmentID)]?.SeatMap;
  const row = map?.SeatRows.find(({ RowIndex }) => RowIndex === Number.parseInt(SeatNumber ?? '', 10));
  const seat = row?.Seats.find(({ ColumnName }) => `${row.RowIndex}${ColumnName}` === SeatNumber);
  const entry =
    seat?.SeatPaxPriceDetails.find(({ SeatPaxDetail }) => [PaxId, -1].includes(SeatPaxDetail.PaxId)) ??
    seat?.SeatPaxPriceDetails[0];
  return seat && entry ? { seat, entry } : undefined;
}

export function offeredBag(contract: Contract, { SegmentID, PaxOrderId, BaggageType, Id }: SentBag) {
  const options =
    baggageSegments(contract)[Number(SegmentID)]?.PassengerBaggage[Number(PaxOrderId)]?.BaggageOptionData;
  return (BaggageType === CARRY_ON ? options?.CarryOnBaggageOptions : options?.CheckedBaggageOptions)?.[
    Number(Id)
  ];
}

export const chosenAddOns = (contract: Contract, { selectedAncillaryItems }: BookRequest): AddOn[] => {
  const offered = offeredAddOns(contract);
  return (selectedAncillaryItems ?? []).flatMap(
    (type) => offered.find(({ ServiceType }) => ServiceType === type) ?? [],
  );
};

/**
 * Computes each part of the price from the offers and the traveller's selection. Their sum is the total that the
 * traveller must have seen.
 */
export function purchaseParts(contract: Contract, request: BookRequest) {
  const seats = paidSeats(request);
  const segments = seats.length ? seatSegments(contract, new Set()) : [];
  const bags = request.bookBaggageSelections ?? [];
  const isMember = request.isPurchaseSubscription || request.isSubscribedUser;
  const addOns = chosenAddOns(contract, request).filter(
    ({ ServiceType }) => !(isMember && ServiceType === 'SupportPackagePremium'),
  );
  const car = request.SelectedCarDetails ? carOf(contract, contract.kept.car) : undefined;
  return {
    fare: contract.price.totalPriceWithDisount,
    seats: sumOf(seats, ({ seat }) => offeredSeat(segments, seat)?.entry.SeatPriceDetail.TotalPrice ?? 0),
    'seat assignment fee': seats.length ? (segments[0]?.EsaTotal ?? 0) : 0,
    'add-ons': sumOf(addOns, ({ TotalAmount }) => TotalAmount),
    'provincial taxes': sumOf(addOns, ({ TotalProvincialTaxes }) => TotalProvincialTaxes),
    bags: sumOf(bags, (bag) => offeredBag(contract, bag)?.Price ?? 0),
    'bag fee': cents(
      (baggageSegments(contract)[0]?.AOSChargePerBag ?? 0) *
        bags.reduce((count, bag) => count + (offeredBag(contract, bag)?.BaggageCount ?? 0), 0),
    ),
    protection: sumOf(
      protectionOf(contract).filter(({ ServiceID }) => request.SelectedServiceID?.includes(ServiceID)),
      ({ PriceData }) => PriceData.Amount,
    ),
    points: -paidByPoints(request),
    car: car?.price.AmountPayableAtBooking ?? 0,
  };
}

export type Parts = ReturnType<typeof purchaseParts>;
export const totalOf = (parts: Parts) => cents(Object.values(parts).reduce((total, part) => total + part, 0));
