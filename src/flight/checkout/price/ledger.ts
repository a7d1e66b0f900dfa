import { createSelector } from '@reduxjs/toolkit';
import type { FlightState } from '../../store';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { FlightPrice, PriceBreakUpRow } from '../../store/payment/priceDetails';
import { convert, toPointsAmount } from './money';

/**
 * The sums of the price by name, for all that show or send one. The store's `priceDetails` keeps the lines and counts
 * their two totals; what is made of them is counted here alone. Amounts are in the portal's default currency, for the
 * whole party and unrounded: `money.ts` brings what is shown or sent to cents.
 */
export const selectLedger = createSelector([selectPriceDetails], (prices) => {
  const { flightPrice, hotelPrice, carPrice, seatPrice, baggagePrice, irPrice } = prices;
  const fare = flightPrice.totalPrice;
  /** The fare, less discounts and points, with all that is bought for the flight. */
  const flight = prices.totalPriceWithDisount;
  const hotel = hotelPrice.totalPriceHotel;
  const carNow = carPrice.amountPayableAtBooking;
  const carDesk = carPrice.totalPriceCar - carNow;
  const due = flight + hotel + carNow;
  return {
    fare,
    /** Discount, promo code and gift card together; 0 or above. */
    off: fare - flightPrice.totalPriceWithDisount,
    services: prices.additionServiceTotalPrice,
    seats: seatPrice.totalPrice,
    bags: baggagePrice.price + baggagePrice.baggageFee,
    protection: prices.pellmoraPrice,
    /** What points pay; 0 or above. Points that were taken back leave no remainder that would count as some. */
    points: toPointsAmount(0 - irPrice.totalIR),
    flight,
    hotel,
    carNow,
    carDesk,
    /** What pressing "book" costs: shown, asked of cards and wallets, and named in the booking. */
    due,
    /** With what is paid at the rental desk. */
    total: due + carDesk,
    flightAndCarNow: flight + carNow,
  };
});

export const selectDue = (state: FlightState): number => selectLedger(state).due;

/** The currency in which the supplier charges, while it is another than the portal's and its rate is known. */
export const selectProviderCurrency = createSelector(
  [selectPriceDetails, () => globalThis.appSettings?.DefaultCurrency],
  ({ flightPrice, priceDetails }, ownCode) => {
    const code = flightPrice.providerCurrency || priceDetails?.providerCurrency || '';
    const ratio = Number(flightPrice.conversionRatio || priceDetails?.conversionRatio);
    return code && code !== ownCode && ratio > 0 ? { code, ratio } : null;
  },
);

/** An amount as the supplier charges it. */
export const inProviderCurrency = (state: FlightState, amount: number): number =>
  convert(amount, selectProviderCurrency(state)?.ratio);

/** What changed since a price was offered anew: the extras, which such an offer does not hold. */
export const selectExtrasDue = (state: FlightState): number => {
  const { due, fare, off } = selectLedger(state);
  return due - (fare - off);
};

/** The fare by kind of traveller; none of it where a part is missing: the rest would add up to another sum. */
export const fareRows = ({ priceBreakUp }: Pick<FlightPrice, 'priceBreakUp'>): PriceBreakUpRow[] =>
  Array.isArray(priceBreakUp) &&
  priceBreakUp.every((row: PriceBreakUpRow | null) =>
    [row?.pax, row?.basePrice, row?.tax].every(Number.isFinite),
  )
    ? priceBreakUp
    : [];

/** What each traveller of one kind pays for the fare, and what they pay together. */
export const farePrices = ({ pax, basePrice, tax }: PriceBreakUpRow) => ({
  each: basePrice + tax,
  all: (basePrice + tax) * pax,
});
