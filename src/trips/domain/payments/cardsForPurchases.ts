/*
 * Decides whether the card that paid for a booking, or a new card, may pay for a cart, for seats
 * or for a boarding pass. Each answer combines a test for one kind of card with the rules that
 * `getPaymentSettings` returns at the time of the call. A cart passes only if each kind of
 * purchase with at least one item in it passes, so an empty cart passes for either card.
 */
import type { BookingData } from '../records/confirmationTrip';
import { getListOfPaymentLinesForBooking } from './paymentLines';
import {
  checkIfPurchaseAllowedOnExistingCard,
  checkIfPurchaseAllowedOnNewCard,
  getPaymentSettings,
  type PaymentRule,
} from './purchaseRules';

type Lines = readonly unknown[] | null;
type Booking = BookingData | null;
type Flow = number | null;
type Test = (rule?: PaymentRule | null) => boolean;

/**
 * Looks up the payments once and returns a test that uses them for every rule it is given.
 */
const onExistingCard = (booking?: Booking, flowType?: Flow): Test => {
  const payments = getListOfPaymentLinesForBooking(booking, flowType);
  return (rule) => checkIfPurchaseAllowedOnExistingCard(payments, rule);
};

/**
 * A missing rule, or one without `newCardPaymentAllowed`, gives undefined, which counts as a
 * refusal here.
 */
const onNewCard: Test = (rule) => Boolean(checkIfPurchaseAllowedOnNewCard(rule));

/** Whether the rule of each kind in the cart lets the card pay. */
function allowsAll(test: Test, addOns?: Lines, baggage?: Lines, seats?: Lines): boolean {
  const settings = getPaymentSettings();
  return (
    (!addOns?.length || test(settings.paymentSettingsForAddOns)) &&
    (!baggage?.length || test(settings.paymentSettingsForBaggage)) &&
    (!seats?.length || test(settings.paymentSettingsForSeat))
  );
}

/** Whether the booking's card may pay for all that is in the cart. */
export const isExistingCardAllowedForPurchases = (
  booking?: Booking,
  flowType?: Flow,
  addOns?: Lines,
  baggage?: Lines,
  seats?: Lines,
): boolean => allowsAll(onExistingCard(booking, flowType), addOns, baggage, seats);

export const isNewCardAllowedForPurchases = (addOns?: Lines, baggage?: Lines, seats?: Lines): boolean =>
  allowsAll(onNewCard, addOns, baggage, seats);

export const isExistingCardAllowedForBoardingPass = (booking?: Booking, flowType?: Flow): boolean =>
  onExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForBoardingPass);

export const isNewCardAllowedForBoardingpass = (): boolean =>
  onNewCard(getPaymentSettings().paymentSettingsForBoardingPass);

export const isExistingCardAllowedForSeats = (booking?: Booking, flowType?: Flow): boolean =>
  onExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForSeat);

export const isNewCardAllowedForSeats = (): boolean => onNewCard(getPaymentSettings().paymentSettingsForSeat);
