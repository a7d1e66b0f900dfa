import { createSelector } from '@reduxjs/toolkit';
import type { FlightState } from '../../store';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { FlightPrice, PriceBreakUpRow } from '../../store/payment/priceDetails';
import { convert, toPointsAmount } from './money';

/**
 * Named amounts of the price, for everything that shows or sends one. The store's `priceDetails` holds the lines and
 * their two totals. All other amounts are calculated only here. They are in the portal's default currency, for the
 * whole party and unrounded. `money.ts` rounds them to cents when they are shown or sent.
 */
export const selectLedger = createSelector([selectPriceDetails], (prices) => {
  const { flightPrice, hotelPrice, carPrice, seatPrice, baggagePrice, irPrice } = prices;
  const fare = flightPrice.totalPrice;
  /** Fare minus discounts and points, plus everything bought for the flight. */
  const flight = prices.totalPriceWithDisount;
  const hotel = hotelPrice.totalPriceHotel;
  const carNow = carPrice.amountPayableAtBooking;
  const carDesk = carPrice.totalPriceCar - carNow;
  const due = flight + hotel + carNow;
  return {
    fare,
    /** Discount, promo code and gift card together, 0 or more. */
    off: fare - flightPrice.totalPriceWithDisount,
    services: prices.additionServiceTotalPrice,
    seats: seatPrice.totalPrice,
    bags: baggagePrice.price + baggagePrice.baggageFee,
    protection: prices.pellmoraPrice,
    /** Amount paid by points, 0 or more. Rounded, so that returned points leave no tiny remainder. */
    points: toPointsAmount(0 - irPrice.totalIR),
    flight,
    hotel,
    carNow,
    carDesk,
    /**
     * Amount charged when the book button is pressed. Shown to the traveller, requested from cards and wallets, and
     * sent with the booking.
     */
    due,
    total: due + carDesk,
    flightAndCarNow: flight + carNow,
  };
});

export const selectDue = (state: FlightState): number => selectLedger(state).due;

/** Returns the supplier's currency and its rate, or null if it is the portal's currency or the rate is unknown. */
export const selectProviderCurrency = createSelector(
  [selectPriceDetails, () => globalThis.appSettings?.DefaultCurrency],
  ({ flightPrice, priceDetails }, defaultCurrency) => {
    const code = flightPrice.providerCurrency || priceDetails?.providerCurrency || '';
    const ratio = Number(flightPrice.conversionRatio || priceDetails?.conversionRatio);
    return code && code !== defaultCurrency && ratio > 0 ? { code, ratio } : null;
  },
);

export const inProviderCurrency = (state: FlightState, amount: number): number =>
  convert(amount, selectProviderCurrency(state)?.ratio);

/**
 * Returns what the selections add to the fare. A new price offered after the booking was sent does not include them.
 */
export const selectExtrasDue = (state: FlightState): number => {
  const { due, fare, off } = selectLedger(state);
  return due - (fare - off);
};

/**
 * Returns the fare by traveller type, or no rows if one is incomplete, because the others would add up to a wrong
 * total.
 */
export const fareRows = ({ priceBreakUp }: Pick<FlightPrice, 'priceBreakUp'>): PriceBreakUpRow[] =>
  Array.isArray(priceBreakUp) &&
  priceBreakUp.every((row: PriceBreakUpRow | null) =>
    [row?.pax, row?.basePrice, row?.tax].every(Number.isFinite),
  )
    ? priceBreakUp
    : [];

export const farePrices = ({ pax, basePrice, tax }: PriceBreakUpRow) => ({
  each: basePrice + tax,
  all: (basePrice + tax) * pax,
});
