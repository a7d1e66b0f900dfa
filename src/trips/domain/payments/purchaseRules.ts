import { getParsedData } from '../../../common/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getDLocalStatusFromBooking } from '../booking/localCurrency';
import type { BookingData } from '../records/confirmationTrip';
import type { PaymentLine } from '../records/invoice';
import { PaymentPaidForStr } from '../vocabulary/payments';
import { getListOfPaymentLinesForBooking } from './paidWith';

type Names = readonly string[] | null;

/** Which cards may pay for one kind of purchase after the booking. "*" stands for all. */
export type PaymentRule = {
  allowedPaymentMethods?: Names;
  allowedPaymentProcessors?: Names;
  restrictedPaymentMethods?: Names;
  restrictedPaymentProcessors?: Names;
  /** Whose payments are looked at, the first one that decides. */
  paymentLinesChecked?: Names;
  newCardPaymentAllowed?: boolean;
};

type MaybeRule = PaymentRule | null | undefined;

const ALL = '*';

/** A list that the settings give as null is empty; the default is for a missing one. */
const listOf = (names: Names | undefined, missing: readonly string[]) =>
  names === undefined ? missing : (names ?? []);

const holds = (names: readonly string[], name?: string) => Boolean(name) && names.includes(name!);

/** Whether the card that paid for the booking may be charged again. */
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
    if (holds(refusedMethods, paymentMethod) || holds(refusedProcessors, processor)) return false;
    if (holds(allowedMethods, paymentMethod) || holds(allowedProcessors, processor)) return true;
  }
  return allowedMethods.includes(ALL) || allowedProcessors.includes(ALL);
}

export const checkIfPurchaseAllowedOnNewCard = (rule?: MaybeRule): boolean | undefined =>
  rule?.newCardPaymentAllowed;

type Rules = { addOns?: MaybeRule; seat?: MaybeRule; baggage?: MaybeRule; boardingPass?: MaybeRule };

/** The rules of the remote settings as they stand now. A kind without one allows the booking's card. */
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

const onExistingCard = (booking?: Booking, flowType?: Flow): Test => {
  const lines = getListOfPaymentLinesForBooking(booking, flowType);
  return (rule) => checkIfPurchaseAllowedOnExistingCard(lines, rule);
};

const onNewCard: Test = (rule) => Boolean(checkIfPurchaseAllowedOnNewCard(rule));

export type PurchasesEnabled = { addOns: boolean; seat: boolean; baggage: boolean; boardingPass: boolean };

/** What can be bought for the booking, with the card it was paid with or with a new one. */
export function whatCanBeBought(booking?: Booking, flowType?: Flow): PurchasesEnabled {
  const isAllowedOnExisting = onExistingCard(booking, flowType);
  const isAllowed = (rule: MaybeRule) => isAllowedOnExisting(rule) || onNewCard(rule);
  const settings = getPaymentSettings();
  const isDLocal = getDLocalStatusFromBooking(booking);

  return {
    addOns: isAllowed(settings.paymentSettingsForAddOns),
    seat: !isDLocal && isAllowed(settings.paymentSettingsForSeat),
    baggage: !isDLocal && isAllowed(settings.paymentSettingsForBaggage),
    boardingPass: isAllowed(settings.paymentSettingsForBoardingPass),
  };
}

/** The same for the booking that has just been opened, with a report of what it cannot buy. */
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

/** Whether the booking was paid with something that cannot be charged again, such as a loan. */
export const isNonCardBooking = (booking?: Booking, flowType?: Flow): boolean =>
  !onExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForAddOns);

type InCart = readonly unknown[] | null;

/** Whether the rule of each kind in the cart lets the card pay. */
function allowsAll(test: Test, addOns?: InCart, baggage?: InCart, seats?: InCart): boolean {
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
  addOns?: InCart,
  baggage?: InCart,
  seats?: InCart,
): boolean => allowsAll(onExistingCard(booking, flowType), addOns, baggage, seats);

export const isNewCardAllowedForPurchases = (addOns?: InCart, baggage?: InCart, seats?: InCart): boolean =>
  allowsAll(onNewCard, addOns, baggage, seats);

export const isExistingCardAllowedForBoardingPass = (booking?: Booking, flowType?: Flow): boolean =>
  onExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForBoardingPass);

export const isNewCardAllowedForBoardingpass = (): boolean =>
  onNewCard(getPaymentSettings().paymentSettingsForBoardingPass);

export const isExistingCardAllowedForSeats = (booking?: Booking, flowType?: Flow): boolean =>
  onExistingCard(booking, flowType)(getPaymentSettings().paymentSettingsForSeat);

export const isNewCardAllowedForSeats = (): boolean => onNewCard(getPaymentSettings().paymentSettingsForSeat);
