import type { ReactElement } from 'react';
import type { UnknownAction } from 'redux';
import { notePerson } from '../../../common/person';
import { isOffline } from '../../../platform/networkState';
import { DOUBLE_TAP_MS } from '../../../platform/useIsFresh';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { isStillInFront } from '../frame/bookingInFront';
import { reloadBookingAtHome } from '../homeCard/homeCardCalls';
import { callConfirmation } from '../openBooking/openBookingCalls';
import { lossesInRecord } from './boughtInRecord';
import { dropLateAtPress } from './cartAfterDeparture';
import { dropBoughtAtPress } from './cartAfterReload';
import { purchaseNotice } from './feedback/purchaseNotice';
import { type BoughtGood, isPaid } from './paidGoods';
import { isInDoubt, type PaymentDoubt } from './paymentDoubts';
import { dropPaymentDoubt, goodsPaid, paymentInDoubt, purchaseRefused } from './purchaseActions';
import { followBuyer } from './tellBuyerWhoLeft';

type PurchaseNotice = { text: string; icon: ReactElement };

type PurchaseToFinish<Request, Result> = {
  /** The booking that is paid for. */
  booking: { guid?: string; portalId?: number; flightTripType?: number };
  /** Names all that is bought. What may have been bought before is not paid for again. */
  goods: readonly string[];
  /**
   * The same by purchase, where several are made one after the other. `action` tells when each is sent, and its answer:
   * what was not sent when the app is closed was not bought.
   */
  parts?: Readonly<Record<string, readonly string[]>>;
  /** What was bought for certain. It counts as such until the booking shows it. */
  bought: (result: Result) => readonly BoughtGood[];
  /** Those of the goods that may be bought, as when no answer has come. */
  uncertain: (result: Result) => readonly string[];
  /** Whether this kind of purchase is under way. */
  isRunning: (state: TripsState) => unknown;
  /** What is bought, with the sums that were shown. Without a request nothing is. */
  build: () => Request | undefined;
  action: (
    request: Request,
    onAnswer: (result: Result) => void,
    onStep: (part: string, result?: Result) => void,
  ) => UnknownAction;
  /**
   * Tells what came of it, to the traveller and as events, and clears the cart of the booking that paid. What belongs
   * to the open booking, such as chosen seats, is cleared only while that one is in front.
   */
  feedback: (result: Result, isInFront: boolean) => PurchaseNotice & { refused?: string };
  /** Loads the open booking anew, while it is still the one that paid. */
  reload?: (result: Result) => void;
  reloadAtHome?: (result: Result) => void;
  showSnackbar?: (notice: PurchaseNotice) => void;
  close?: () => void;
};

/** When a press last changed the cart in place of paying for it. */
let changedAt = 0;

/** The second tap of a double tap meets the same button, with a sum that nobody has read. */
const isSecondTap = (): boolean => Math.abs(Date.now() - changedAt) < DOUBLE_TAP_MS;

/**
 * Each purchase after the booking ends here. One press buys once: a second one does nothing while the first is paid
 * for. The request that was sent comes back, for the events of the press; nothing when the press did not count.
 */
export function finishPurchase<Request, Result>({
  booking: { guid, portalId, flightTripType },
  goods,
  parts,
  bought,
  uncertain,
  isRunning,
  build,
  action,
  feedback,
  reload = () => callConfirmation(guid, portalId),
  reloadAtHome = () => reloadBookingAtHome(guid, portalId, flightTripType),
  showSnackbar,
  close,
}: PurchaseToFinish<Request, Result>): Request | undefined {
  // Read from the store: a quick second tap still comes from a page that was drawn before the first.
  const state = tripsState();
  if (isSecondTap() || isRunning(state) || isInDoubt(state, guid, goods)) return undefined;
  const { LeftBeforePayment, BoughtBeforePayment } = globalThis.iLn.SelfServeResources;
  // A question about an earlier payment has no goods.
  const isLate = goods.length > 0 && dropLateAtPress(state, guid);
  if (isLate || dropBoughtAtPress(state, guid, goods)) {
    changedAt = Date.now();
    showSnackbar?.(purchaseNotice(isLate ? LeftBeforePayment : BoughtBeforePayment, true));
    close?.();
    return undefined;
  }
  // Its answer has come just now, and the lists are still to follow.
  if (isPaid(state, guid, goods)) return undefined;
  const request = build();
  if (!request) return undefined;
  const isStill = isStillInFront();
  const isSamePerson = notePerson();
  const buyer = followBuyer(guid);
  const note = (names: readonly string[], stage?: Pick<PaymentDoubt, 'isUnderWay' | 'isHeld'>) => {
    if (names.length) dispatchTrips(paymentInDoubt({ guid, goods: names, since: Date.now(), ...stage }));
  };
  // As of now: when the answer comes, the record may know of this purchase.
  const countLosses = lossesInRecord(guid);
  const notePaid = (result: Result) => {
    const paid = bought(result).map((good) => ({
      ...good,
      guid,
      since: Date.now(),
      lossesBefore: countLosses(good),
    }));
    if (paid.length) dispatchTrips(goodsPaid(paid));
  };
  const onStep = (part: string, result?: Result) => {
    const names = parts?.[part] ?? [];
    if (!result) return note(names, { isUnderWay: true });
    notePaid(result);
    const left = uncertain(result);
    const certain = names.filter((name) => !left.includes(name));
    note(certain, { isHeld: true });
  };
  note(goods, parts ? { isHeld: true } : { isUnderWay: true });
  const onAnswer = (result: Result) => {
    const isInFront = isStill();
    notePaid(result);
    if (goods.length) dispatchTrips(dropPaymentDoubt({ guid, goods }));
    note(uncertain(result));
    const { text, icon, refused = '' } = feedback(result, isInFront);
    // It may name those who travel.
    if (isSamePerson()) dispatchTrips(purchaseRefused({ guid, text: refused }));
    const isBack = buyer.answer(text, isInFront);
    const isHere = isStillInFront();
    // Without a signal the page is all that a traveller has: it goes only for what can be loaded.
    void isOffline().then((hasNoSignal) => {
      if (hasNoSignal) return;
      if ((isInFront || isBack) && isHere()) reload(result);
      reloadAtHome(result);
    });
    if (isInFront) showSnackbar?.({ text, icon });
    close?.();
  };
  dispatchTrips(action(request, onAnswer, onStep));
  return request;
}
