import type { ReactElement } from 'react';
import type { UnknownAction } from 'redux';
import { rememberPerson } from '../../../common/person';
import { isOffline } from '../../../platform/networkState';
import { DOUBLE_TAP_MS } from '../../../platform/useHasJustAppeared';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import { reloadBookingAtHome } from '../homeCard/homeCardCalls';
import { callConfirmation } from '../openBooking/openBookingCalls';
import { lossesInRecord } from './boughtInRecord';
import { removeDepartedBeforePayment } from './cartAfterDeparture';
import { removeBoughtBeforePayment } from './cartAfterReload';
import { purchaseNotice } from './feedback/purchaseNotice';
import { type BoughtGood, isPaid } from './paidGoods';
import { isInDoubt, type PaymentDoubt } from './paymentDoubts';
import { dropPaymentDoubt, goodsPaid, paymentInDoubt, purchaseRefused } from './purchaseActions';
import { watchBuyer } from './watchBuyer';

type PurchaseNotice = { text: string; icon: ReactElement };

type PurchaseToFinish<Request, Result> = {
  booking: { guid?: string; portalId?: number; flightTripType?: number };
  /** Names of everything that is being bought. Nothing is paid for if one of the goods may already have been bought. */
  goods: readonly string[];
  /**
   * The same names, grouped by purchase, if several purchases are made one after the other. `action` reports when each
   * one is sent and when it is answered: purchases that were not sent before the app closed were never made.
   */
  goodsByPurchase?: Readonly<Record<string, readonly string[]>>;
  /** Returns what was certainly bought. These goods count as bought until the booking shows them. */
  bought: (result: Result) => readonly BoughtGood[];
  /** Returns the names of goods that may have been bought, for example because the response was lost. */
  uncertain: (result: Result) => readonly string[];
  /** Returns whether a purchase of this kind is already running. */
  isRunning: (state: TripsState) => unknown;
  /** Returns the request with the prices that the traveller saw, or undefined to buy nothing. */
  buildRequest: () => Request | undefined;
  action: (
    request: Request,
    onAnswer: (result: Result) => void,
    onStep: (part: string, result?: Result) => void,
  ) => UnknownAction;
  /**
   * Reports the result to the traveller and to analytics, and clears the cart of the booking that paid. Data of the
   * open booking, such as selected seats, may only be cleared if `isInFront` is true.
   */
  feedback: (result: Result, isInFront: boolean) => PurchaseNotice & { refusedText?: string };
  /** Reloads the open booking. Only called if that is still the one that paid. */
  reload?: (result: Result) => void;
  reloadAtHome?: (result: Result) => void;
  showSnackbar?: (notice: PurchaseNotice) => void;
  close?: () => void;
};

/** Time of the last press on "pay" that changed the cart instead of paying. */
let changedAt = 0;

/**
 * Returns whether a press is the second tap of a double tap. Such a tap hits the same button again, but with a total
 * that the traveller has not read.
 */
const isSecondTap = (): boolean => Math.abs(Date.now() - changedAt) < DOUBLE_TAP_MS;

/**
 * Every purchase for an existing booking goes through this function. A second press does nothing while the first
 * purchase is running. Returns the request that was sent, for the caller's events, or undefined if the press was
 * ignored.
 */
export function finishPurchase<Request, Result>({
  booking: { guid, portalId, flightTripType },
  goods,
  goodsByPurchase,
  bought,
  uncertain,
  isRunning,
  buildRequest,
  action,
  feedback,
  reload = () => callConfirmation(guid, portalId),
  reloadAtHome = () => reloadBookingAtHome(guid, portalId, flightTripType),
  showSnackbar,
  close,
}: PurchaseToFinish<Request, Result>): Request | undefined {
  // Read from the store, because a quick second tap still comes from the page as it was rendered before the first tap.
  const state = tripsState();
  if (isSecondTap() || isRunning(state) || isInDoubt(state, guid, goods)) return undefined;
  const { LeftBeforePayment, BoughtBeforePayment } = globalThis.iLn.SelfServeResources;
  // A request that only checks an earlier payment has no goods.
  const isLate = goods.length > 0 && removeDepartedBeforePayment(state, guid);
  if (isLate || removeBoughtBeforePayment(state, guid, goods)) {
    changedAt = Date.now();
    showSnackbar?.(purchaseNotice(isLate ? LeftBeforePayment : BoughtBeforePayment, true));
    close?.();
    return undefined;
  }
  // The response to the purchase has just arrived, but the booking's lists do not show the goods yet.
  if (isPaid(state, guid, goods)) return undefined;
  const request = buildRequest();
  if (!request) return undefined;
  const isStillOpen = rememberOpenedBooking();
  const isSamePerson = rememberPerson();
  const buyer = watchBuyer(guid);
  const note = (names: readonly string[], stage?: Pick<PaymentDoubt, 'isUnderWay' | 'isHeld'>) => {
    if (names.length) dispatchTrips(paymentInDoubt({ guid, goods: names, since: Date.now(), ...stage }));
  };
  // Counted before the purchase, because the record may include the purchase by the time of the response.
  const countLosses = lossesInRecord(guid);
  const recordPaidGoods = (result: Result) => {
    const paid = bought(result).map((good) => ({
      ...good,
      guid,
      since: Date.now(),
      lossesBefore: countLosses(good),
    }));
    if (paid.length) dispatchTrips(goodsPaid(paid));
  };
  const onStep = (part: string, result?: Result) => {
    const names = goodsByPurchase?.[part] ?? [];
    if (!result) return note(names, { isUnderWay: true });
    recordPaidGoods(result);
    const left = uncertain(result);
    const certain = names.filter((name) => !left.includes(name));
    note(certain, { isHeld: true });
  };
  note(goods, goodsByPurchase ? { isHeld: true } : { isUnderWay: true });
  const onAnswer = (result: Result) => {
    const isInFront = isStillOpen();
    recordPaidGoods(result);
    if (goods.length) dispatchTrips(dropPaymentDoubt({ guid, goods }));
    note(uncertain(result));
    const { text, icon, refusedText = '' } = feedback(result, isInFront);
    // The text may contain the names of travellers, so another person must not see it.
    if (isSamePerson()) dispatchTrips(purchaseRefused({ guid, text: refusedText }));
    const isBack = buyer.answer(text, isInFront);
    const isSameBooking = rememberOpenedBooking();
    // Without a connection, the current page is all that the traveller has. It is only replaced if the booking can be
    // reloaded.
    void isOffline().then((hasNoSignal) => {
      if (hasNoSignal) return;
      if ((isInFront || isBack) && isSameBooking()) reload(result);
      reloadAtHome(result);
    });
    if (isInFront) showSnackbar?.({ text, icon });
    close?.();
  };
  dispatchTrips(action(request, onAnswer, onStep));
  return request;
}
