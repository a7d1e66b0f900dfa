import type { EventRecord } from '../../../platform/globals';
import { service } from '../../config/appServices';
import { type Change, createReducer, setField } from '../reducers';
import { paymentActionTypes as T } from './paymentActionTypes';

export type PriceBreakUpRow = { pax: number; travelerType: string; basePrice: number; tax: number };

/** Price of the fare from the server, in the portal's default currency. */
export type FlightPrice = {
  flightCost: number;
  basePrice: number;
  tax: number;
  agencyFee: number;
  /** `discount` and `promoDiscount` are 0 or negative. */
  discount: number;
  promoDiscount: number;
  /** Empty if no promo code is applied. */
  couponlocatorKey: string;
  giftCardAmount: number;
  giftCardCode: string | null;
  giftCardMessage: string | null;
  promoCode: string | null;
  CSfValue: number;
  numberOfTraveller: number;
  priceBreakUp: PriceBreakUpRow[];
  CardFeeList: { Value: string; [more: string]: unknown }[];
  providerCurrency: string;
  conversionRatio: number;
  totalBundleUpsellFees: number;
  totalPremiumServiceFee: number;
  EnablePromoCode: boolean;
  EnableGiftCard?: boolean;
  ListingAvgPriceWithoutAncillary: number;
  FlightDetailsPriceWithoutAncillary: number;
  IsHaveFee: boolean;
  totalPrice: number;
  totalPriceWithDisount: number;
  StrikeFlightDetailsPriceWithoutAncillary?: number;
  DunvellMemberFee?: number;
};

/** Sums may contain rounding errors, as in 0.1 + 0.2. Round them to cents before showing or sending them. */
export type PriceDetails = {
  flightPrice: FlightPrice;
  hotelPrice: { totalPriceHotel: number; resortFee: number };
  seatPrice: { totalPrice: number; esaFee: number; isSeatSelected: boolean; seatPrice: number };
  baggagePrice: { price: number; baggageFee: number };
  additionServiceTotalPrice: number;
  /**
   * `totalIR` is 0 or negative. `redeemAmount` contains what was paid with points, by "Air" or by "AirAncillary_" and a
   * service type.
   */
  irPrice: { totalIR: number; redeemAmount: Record<string, number> | null };
  carPrice: { totalPriceCar: number; amountPayableAtBooking: number };
  totalPrice: number;
  /** Excludes the hotel and the car. For the amount due, add what is payable for them at booking. */
  totalPriceWithDisount: number;
  pellmoraPrice: number;
  isShowLoader: boolean;
  priceDetails?: Partial<FlightPrice>;
};

export const flightPrice: FlightPrice = {
  flightCost: 0,
  basePrice: 0,
  tax: 0,
  agencyFee: 0,
  discount: 0,
  promoDiscount: 0,
  couponlocatorKey: '',
  giftCardAmount: 0,
  giftCardCode: null,
  giftCardMessage: null,
  promoCode: null,
  CSfValue: 0,
  numberOfTraveller: 1,
  priceBreakUp: [],
  CardFeeList: [],
  providerCurrency: '',
  conversionRatio: 0,
  totalBundleUpsellFees: 0,
  totalPremiumServiceFee: 0,
  EnablePromoCode: false,
  EnableGiftCard: true,
  ListingAvgPriceWithoutAncillary: 0,
  FlightDetailsPriceWithoutAncillary: 0,
  IsHaveFee: false,
  totalPrice: 0,
  totalPriceWithDisount: 0,
};
export const hotelPrice: PriceDetails['hotelPrice'] = { totalPriceHotel: 0, resortFee: 0 };
export const seatPrice: PriceDetails['seatPrice'] = {
  totalPrice: 0,
  esaFee: 0,
  isSeatSelected: false,
  seatPrice: 0,
};
export const baggagePrice: PriceDetails['baggagePrice'] = { price: 0, baggageFee: 0 };
export const irPrice: PriceDetails['irPrice'] = { totalIR: 0, redeemAmount: null };
export const carPrice: PriceDetails['carPrice'] = { totalPriceCar: 0, amountPayableAtBooking: 0 };

export const initialState: PriceDetails = {
  flightPrice,
  hotelPrice,
  seatPrice,
  baggagePrice,
  additionServiceTotalPrice: 0,
  irPrice,
  carPrice,
  totalPrice: 0,
  totalPriceWithDisount: 0,
  pellmoraPrice: 0,
  isShowLoader: false,
};

/**
 * Recalculates both totals after a price has changed. Read them through the checkout's `ledger`, which names every sum.
 */
function withTotals(prices: PriceDetails): PriceDetails {
  const { flightPrice, seatPrice, hotelPrice, baggagePrice, irPrice, carPrice } = prices;
  const baggage = baggagePrice.price + baggagePrice.baggageFee;
  return {
    ...prices,
    totalPrice:
      flightPrice.totalPrice +
      seatPrice.totalPrice +
      prices.pellmoraPrice +
      hotelPrice.totalPriceHotel +
      prices.additionServiceTotalPrice +
      baggage +
      irPrice.totalIR +
      carPrice.totalPriceCar,
    totalPriceWithDisount:
      flightPrice.totalPriceWithDisount +
      seatPrice.totalPrice +
      prices.pellmoraPrice +
      prices.additionServiceTotalPrice +
      baggage +
      irPrice.totalIR,
  };
}

export const withoutPoints = (prices: PriceDetails): PriceDetails => withTotals({ ...prices, irPrice });

const repriced =
  (change: Change<PriceDetails>): Change<PriceDetails> =>
  (state, payload) =>
    withTotals(change(state, payload));

/** Reported for a fare with a total of 0 and without a gift card. */
export const displayZeroTotalPrice: EventRecord = {
  Category: 'payment',
  Action: 'display_zero_total_price',
  Label: 'price_details',
};

function storePriceRecord(state: PriceDetails, record: Partial<FlightPrice>): PriceDetails {
  try {
    const { totalPriceWithDisount = Number.NaN, giftCardAmount = Number.NaN } = record;
    if (totalPriceWithDisount <= 0 && giftCardAmount <= 0) service('logEvent')(displayZeroTotalPrice);
  } catch {
    // The price must be stored even if the report fails.
  }
  return { ...state, priceDetails: record };
}

export const priceDetailsReducer = createReducer<PriceDetails>(
  initialState,
  {
    [T.UPDATE_SERVERPRICE]: repriced(setField('flightPrice')),
    [T.UPDATE_ADDITIONALPRICE]: repriced(setField('additionServiceTotalPrice')),
    [T.UPDATE_PELLMORAPRICE]: repriced(setField('pellmoraPrice')),
    [T.UPDATE_HOTELPRICE]: repriced(setField('hotelPrice')),
    [T.UPDATE_SEATPRICE]: repriced(setField('seatPrice')),
    [T.UPDATE_BAGGAGEPRICE]: repriced(setField('baggagePrice')),
    [T.UPDATE_IRPRICE]: repriced(
      (state, payload: { priceDiffrence: number; redeemAmount: Record<string, number> | null }) => ({
        ...state,
        irPrice: {
          totalIR: state.irPrice.totalIR - payload.priceDiffrence,
          redeemAmount: payload.redeemAmount,
        },
      }),
    ),
    [T.UPDATE_CARPRICE]: repriced((state, payload: PriceDetails['carPrice']) => ({
      ...state,
      carPrice: {
        totalPriceCar: payload.totalPriceCar,
        amountPayableAtBooking: payload.amountPayableAtBooking,
      },
    })),
    [T.UPDATE_PRICEDETAILS]: storePriceRecord,
    [T.UPDATE_PRICEDATA]: storePriceRecord,
    [T.SHOW_LOADER]: setField('isShowLoader'),
  },
  { comparesContent: true },
);
