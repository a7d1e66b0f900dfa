import { shownCurrency } from '../../common/money/shownCurrency';
import { baggageRulesAddress, getBaseUrls, getDomain } from '../addresses/siteAddresses';
import { removeTags } from '../text/textUtils';
import { type ConfirmationTrip, tripsApp } from '../tripsApp';

export function generateFarerulesUrl(trip: ConfirmationTrip, guid?: string): string {
  const booking = tripsApp().getBooking(trip, guid);
  const first = tripsApp().getTransactionGuidFromConfirmationTrip(trip);
  const flags = (['isLCCBooking', 'isBasicEconomy', 'isEconoLowest', 'isAmericanAirlinesBooking'] as const)
    .map((flag) => `&${flag}=${Boolean(booking[flag])}`)
    .join('');
  return `${getDomain()}/confirmation/FareRules?guid=${first}${flags}`;
}

export function generateBaggagePolicyUrl(trip: ConfirmationTrip, guid?: string): string {
  const { transaction } = tripsApp().getBooking(trip, guid);
  const airline = tripsApp().getFlights(trip, guid)[0]?.airlineCode;
  return baggageRulesAddress(airline, Boolean(transaction?.isDomestic));
}

export const generateCarPolicyUrl = (guid?: string): string =>
  `${getBaseUrls().VQNAP}/CarPolicy?t=c&guid=${guid}&intent=policy`;

export const generateCurrency = (): string => shownCurrency()?.code || 'USD';

export const generateConversionRatio = (): number => shownCurrency()?.ratio || 1;

export const generateCurrencyAmount = (amount?: number): string => tripsApp().bookingAmount(amount);

export const generateUsdAmount = (amount?: number): string =>
  tripsApp().bookingAmount(amount, { showsSymbol: false, converts: false });

export const generateHotelCancelPolicy = (trip: ConfirmationTrip, guid?: string): string =>
  removeTags(tripsApp().getBooking(trip, guid).bookingDetails?.cancelPolicy);

export function generateResortFee(trip: ConfirmationTrip, guid?: string): string {
  const { priceDetails, bookingDetails } = tripsApp().getBooking(trip, guid);
  return tripsApp().bookingAmount(priceDetails?.resortFee || bookingDetails?.resortFee);
}
