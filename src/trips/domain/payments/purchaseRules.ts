import { getParsedData } from '../../../common/storage/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getDLocalStatusFromBooking } from '../booking/localCurrency';
import type { BookingData } from '../records/confirmationTrip';
import type { PaymentLine } from '../records/invoice';
import { PaymentPaidForStr } from '../vocabulary/payments';
import { getListOfPaymentLinesForBooking } from './paidWith';

type Names = readonly string[] | null;

/** Rule about the cards that may pay for one kind of purchase after the booking. "*" means all. */
export type PaymentRule = {
  allowedPaymentMethods?: Names;
  allowedPaymentProcessors?: Names;
  restrictedPaymentMethods?: Names;
  restrictedPaymentProcessors?: Names;
  /**
   * Purposes whose payments are checked, in this order. The first payment that is explicitly allowed or restricted
   * decides.
   */
  paymentLinesChecked?: Names;
  newCardPaymentAllowed?: boolean;
};

type MaybeRule = PaymentRule | null | undefined;

const ALL = '*';

/** Null in the settings means an empty list. Only a missing list gets the default. */
const listOf = (names: Names | undefined, missing: readonly string[]) =>
  names === undefined ? missing : (names ?? []);

const includesName = (names: readonly string[], name?: string) => Boolean(name) && names.includes(name!);

/** Returns whether the card that paid for the booking may be charged again. */
export function checkIfPurchaseAllowedOnExistingCard(
  lines?: readonly PaymentLine[] | null,
  rule?: MaybeRule,
): boolean {
  const allowedMethods = listOf(rule?.allowedPaymentMethods, [ALL]);
  const allowedProcessors = listOf(rule?.allowedPaymentProcessors, [ALL]);
  const refusedMethods = listOf(rule?.restrictedPaymentMethods, []);
  const refusedProcessors = listOf(rule?.restrictedPaymentProcessors, []);
  if (refusedMethods.includes(ALL) || refusedProcessors.includes(ALL)) return false;

  for (const purpose of listOf(rule?.paymentLinesChecked, [PaymentPaidForStr.MAINBOOKING])) {
    const { paymentMethod, processor } = lines?.find(({ paidFor }) => paidFor === purpose) ?? {};
    if (includesName(refusedMethods, paymentMethod) || includesName(refusedProcessors, processor))
      return false;
    if (includesName(allowedMethods, paymentMethod) || includesName(allowedProcessors, processor))
      return true;
  }
  return allowedMethods.includes(ALL) || allowedProcessors.includes(ALL);
}

export const checkIfPurchaseAllowedOnNewCard = (rule?: MaybeRule): boolean | undefined =>
  rule?.newCardPaymentAllowed;

type Rules = { addOns?: MaybeRule; seat?: MaybeRule; baggage?: MaybeRule; boardingPass?: MaybeRule };

/**
 * Returns the current rules from the remote settings. Without a rule for a kind of purchase, the booking's card may
 * pay.
 */
export function getPaymentSettings() {
  const text =
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.ServiceModePaymentMethodsAllowedConfig;
  const { addOns, seat, baggage, boardingPass } = getParsedData<Rules | null>(text, {}) ?? {};
  return {
    paymentSettingsForAddOns: addOns,
    paymentSettingsForSeat: seat,
    paymentSettingsForBaggage: baggage,
    paymentSettingsForBoardingPass: boardingPass,
  };
}

type Booking = BookingData | null;
type Flow = number | null;
type Test = (rule?: MaybeRule) => boolean;

const allowsExistingCard = (booking?: Booking, flowType?: Flow): Test => {
  const lines = getListOfPaymentLinesForBooking(booking, flowType);
  return (rule) => checkIfPurchaseAllowedOnExistingCard(lines, rule);
};

const allowsNewCard: Test = (rule) => Boolean(checkIfPurchaseAllowedOnNewCard(rule));

export type PurchasesEnabled = { addOns: boolean; seat: boolean; baggage: boolean; boardingPass: boolean };

/** Returns what can be bought for the booking, either with the card that paid for the booking or with a new one. */
export function whatCanBeBought(booking?: Booking, flowType?: Flow): PurchasesEnabled {
  const isAllowedOnExisting = allowsExistingCard(booking, flowType);
  const isAllowed = (rule: MaybeRule) => isAllowedOnExisting(rule) || allowsNewCard(rule);
  const settings = getPaymentSettings();
  const isDLocal = getDLocalStatusFromBooking(booking);

  return {
    addOns: isAllowed(settings.paymentSettingsForAddOns),
    seat: !isDLocal && isAllowed(settings.paymentSettingsForSeat),
    baggage: !isDLocal && isAllowed(settings.paymentSettingsForBaggage),
    boardingPass: isAllowed(settings.paymentSettingsForBoardingPass),
  };
}

/** Like `whatCanBeBought`, for a booking that has just been opened. Reports an event if anything cannot be bought. */
export function getPurchasesEnabledForBooking(booking?: Booking, flowType?: Flow): PurchasesEnabled {
  const enabled = whatCanBeBought(booking, flowType);
  if (Object.values(enabled).includes(false))
    logEvent(EventNames.PURCHASES_CONFIG, {
      addOnsPurchaseAllowed: enabled.addOns,
      seatPurchaseAllowed: enabled.seat,
      baggagePurchaseAllowed: enabled.baggage,
      boardingPassPurchaseAllowed: enabled.boardingPass,
    });
  return enabled;
}

/** Returns whether the booking was paid with something that cannot be charged again, such as a loan. */
export const isNonCardBooking = (booking?: Booking, flowType?: Flow): boolean =>
  !allowsExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForAddOns);

type InCart = readonly unknown[] | null;

function allowsAll(test: Test, addOns?: InCart, baggage?: InCart, seats?: InCart): boolean {
  const settings = getPaymentSettings();
  return (
    (!addOns?.length || test(settings.paymentSettingsForAddOns)) &&
    (!baggage?.length || test(settings.paymentSettingsForBaggage)) &&
    (!seats?.length || test(settings.paymentSettingsForSeat))
  );
}

export const isExistingCardAllowedForPurchases = (
  booking?: Booking,
  flowType?: Flow,
  addOns?: InCart,
  baggage?: InCart,
  seats?: InCart,
): boolean => allowsAll(allowsExistingCard(booking, flowType), addOns, baggage, seats);

export const isNewCardAllowedForPurchases = (addOns?: InCart, baggage?: InCart, seats?: InCart): boolean =>
  allowsAll(allowsNewCard, addOns, baggage, seats);

export const isExistingCardAllowedForBoardingPass = (booking?: Booking, flowType?: Flow): boolean =>
  allowsExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForBoardingPass);

export const isNewCardAllowedForBoardingpass = (): boolean =>
  allowsNewCard(getPaymentSettings().paymentSettingsForBoardingPass);

export const isExistingCardAllowedForSeats = (booking?: Booking, flowType?: Flow): boolean =>
  allowsExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForSeat);

export const isNewCardAllowedForSeats = (): boolean =>
  allowsNewCard(getPaymentSettings().paymentSettingsForSeat);
