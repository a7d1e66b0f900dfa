import { getDataFromSessionStorage } from '../../config/airStorage';
import type { FlightState } from '../../store';
import { selectBaggage, selectPayment } from '../../store/payment/paymentSelectors';
import type { PriceDetails } from '../../store/payment/priceDetails';
import type { BaggageSelection, OptionalService } from '../../store/payment/records';
import { selectUserActivity } from '../../store/userActivity';
import { isOfContract } from '../contractNames';
import { feePerBag } from '../extras/bagRules';
import { getOptionalService, readOptionalServices, type ServiceList } from '../extras/optionalServices';
import { bagKeys, partnerKeys } from './choiceKeys';
import { sumOf, toPointsAmount } from './money';
import { getPrebookingSeats } from './preBookingSeats';
import { priceOfSeats } from './seatPrices';

// What the traveller has chosen beside the fare of the present contract. Each reader gives the fields under which a
// booking names the choice, and its price line. So what is charged and what is booked cannot differ.

// Optional services

/** What a service costs the party, with the taxes of the province. */
export const priceOfService = ({ TotalAmount, TotalProvincialTaxes }: OptionalService): number =>
  (TotalAmount || 0) + (TotalProvincialTaxes || 0);

/** What the chosen services cost with their taxes; members have the premium support package free of charge. */
export const GetAdditionalServiceTotalPrice = (list: ServiceList, leavePremiumOut = false): number =>
  sumOf(list, (service) =>
    service.Selected && !(leavePremiumOut && service.ServiceType === 'SupportPackagePremium')
      ? priceOfService(service)
      : 0,
  );

export const getPurchasedTotalPrice = (list: ServiceList): number =>
  sumOf(list, ({ Selected, TotalAmount }) => (Selected ? TotalAmount : 0));

export async function readServices(state: FlightState) {
  const { isZTRPlusSubscribed, isZTRPlusPurchased } = selectUserActivity(state);
  const list = await readOptionalServices(state);
  const chosen = list.filter(({ Selected }) => Selected);
  // The next two are told whether or not the service is chosen: they name the refund that was on offer.
  const cancelAnytime = getOptionalService(list, 'CancelAnytime');
  return {
    sent: {
      selectedAncillaryList: chosen.map(({ BookingPriceDetails }) => BookingPriceDetails),
      selectedAncillaryItems: chosen.map(({ ServiceType }) => ServiceType),
      refundOrderId: cancelAnytime?.Details?.OrderId ?? -1,
      cfarPrice: (cancelAnytime?.Details && cancelAnytime.BookingPriceDetails) ?? '',
    },
    price: GetAdditionalServiceTotalPrice(list, isZTRPlusSubscribed || isZTRPlusPurchased),
  };
}

// Seats and bags

export async function readSeats(state: FlightState) {
  const preBookingSeats = await getPrebookingSeats(state);
  return { sent: { preBookingSeats }, price: priceOfSeats(preBookingSeats) };
}

export async function readBags(state: FlightState) {
  const keys = bagKeys(state);
  const [selections, count, savedFee] = await Promise.all([
    getDataFromSessionStorage<BaggageSelection[]>(keys.selections),
    getDataFromSessionStorage<number>(keys.count),
    getDataFromSessionStorage<number>(keys.fee),
  ]);
  const bookBaggageSelections = selections ?? [];
  const price = sumOf(bookBaggageSelections, ({ TotalPrice }) => TotalPrice || 0);
  // Without an offer in the store the bags are still booked, at the fee they were chosen for.
  const offer = selectBaggage(state).baggageData;
  const fee = offer?.length ? feePerBag(offer) : (savedFee ?? 0);
  const line: PriceDetails['baggagePrice'] =
    price > 0 ? { price, baggageFee: Math.max(count ?? 0, 0) * fee } : { price: 0, baggageFee: 0 };
  return { sent: { bookBaggageSelections }, price: line };
}

// Connection protection

export function readProtection(state: FlightState) {
  const { pellmoraData } = state.airPayment;
  const isChosen = pellmoraData?.IsSelected === true;
  return {
    sent: { SelectedServiceID: isChosen ? [pellmoraData.ServiceID] : [] },
    price: isChosen ? (pellmoraData.PriceData?.Amount ?? 0) : 0,
  };
}

// Hotel and car: one chosen for another contract is none

type SavedHotel = {
  locatorkey: string;
  cid: number | string;
  totalPriceHotel: number;
  resortFees: number;
  ConversationKey?: string;
  CrossSellItemKey?: string;
  roomRateId?: number | string;
};

export async function readHotel(state: FlightState) {
  const saved = await getDataFromSessionStorage<SavedHotel>(partnerKeys.hotel);
  const hotel = isOfContract(saved, selectPayment(state)) ? saved : null;
  return {
    sent: {
      conversationKey: hotel?.ConversationKey ?? '',
      crossSellItemKey: hotel?.CrossSellItemKey ?? '',
      RoomRateID: String(hotel?.roomRateId ?? ''),
    },
    price: { totalPriceHotel: hotel?.totalPriceHotel ?? 0, resortFee: hotel?.resortFees ?? 0 },
  };
}

export type SavedCar = {
  /** The contract's locator key, "-" and its id. */
  ConversationId: string;
  TotalCost: number;
  AmountPayableAtBooking: number;
  [more: string]: unknown;
};

export async function readCar(state: FlightState) {
  const saved = await getDataFromSessionStorage<SavedCar>(partnerKeys.car);
  const { locatorkey, cid } = selectPayment(state);
  const car = saved?.ConversationId === `${locatorkey}-${cid}` ? saved : null;
  return {
    sent: { SelectedCarDetails: car },
    price: {
      totalPriceCar: car?.TotalCost ?? 0,
      amountPayableAtBooking: car?.AmountPayableAtBooking ?? 0,
    },
  };
}

// Points

export function readPoints(state: FlightState) {
  const redeemed = selectUserActivity(state).pointConsumptionData?.ClientRedeemPoints ?? [];
  return {
    sent: {
      RedeemPoints: redeemed.map((entry) => ({ ...entry, Points: String(Math.round(Number(entry.Points))) })),
    },
    price: sumOf(redeemed, ({ Amount }) => toPointsAmount(Amount || 0)),
  };
}

/** All fields by which a booking names what was chosen beside the fare. */
export async function readPurchases(state: FlightState) {
  const [services, seats, bags, hotel, car] = await Promise.all([
    readServices(state),
    readSeats(state),
    readBags(state),
    readHotel(state),
    readCar(state),
  ]);
  return {
    ...services.sent,
    ...seats.sent,
    ...bags.sent,
    ...hotel.sent,
    ...car.sent,
    ...readProtection(state).sent,
    ...readPoints(state).sent,
  };
}
