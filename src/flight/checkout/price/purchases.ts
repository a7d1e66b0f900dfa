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

// Each reader returns both the fields for the booking request (`sent`) and the price, so that what is charged always
// matches what is booked.

/** Returns the price of a service for the whole party, including provincial taxes. */
export const priceOfService = ({ TotalAmount, TotalProvincialTaxes }: OptionalService): number =>
  (TotalAmount || 0) + (TotalProvincialTaxes || 0);

/**
 * Returns the total price of the chosen services, including taxes. Members get the premium support package free of
 * charge (`leavePremiumOut`).
 */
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
  // `refundOrderId` and `cfarPrice` identify the refund on offer, and are sent even if this service is not chosen.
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
  // Without an offer in the store, the chosen bags are still booked, at the fee saved with them.
  const offer = selectBaggage(state).baggageData;
  const fee = offer?.length ? feePerBag(offer) : (savedFee ?? 0);
  const baggagePrice: PriceDetails['baggagePrice'] =
    price > 0 ? { price, baggageFee: Math.max(count ?? 0, 0) * fee } : { price: 0, baggageFee: 0 };
  return { sent: { bookBaggageSelections }, price: baggagePrice };
}

export function readProtection(state: FlightState) {
  const { pellmoraData } = state.airPayment;
  const isChosen = pellmoraData?.IsSelected === true;
  return {
    sent: { SelectedServiceID: isChosen ? [pellmoraData.ServiceID] : [] },
    price: isChosen ? (pellmoraData.PriceData?.Amount ?? 0) : 0,
  };
}

// A hotel or car that was chosen for another contract is ignored.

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
  /** The contract's locator key and id, joined by "-". */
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

export function readPoints(state: FlightState) {
  const redeemed = selectUserActivity(state).pointConsumptionData?.ClientRedeemPoints ?? [];
  return {
    sent: {
      RedeemPoints: redeemed.map((entry) => ({ ...entry, Points: String(Math.round(Number(entry.Points))) })),
    },
    price: sumOf(redeemed, ({ Amount }) => toPointsAmount(Amount || 0)),
  };
}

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
