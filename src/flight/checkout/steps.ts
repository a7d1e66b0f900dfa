import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent, logGA4Event } from '../analytics/logEvent';
import { getPortalAndDevice } from '../config/helpers/portalRules';
import type { FlightThunk } from '../store';
import type { AirPayment } from '../store/payment';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { selectPayment } from '../store/payment/paymentSelectors';
import { postponeTimeout } from '../timeout/idle';
import { currentQuery, openPage } from './checkoutRoutes';
import type { CheckoutPage, Step } from './pageType';
import { setSearchProgressMessage } from './paymentActions';

export const isVerified = (status: string | null | undefined): boolean =>
  status === 'SUCCESS' || status === 'CHANGEPRICE';

/** Steps that require valid traveller details. */
const laterSteps: readonly Step[] = ['book', 'seatmap', 'addon', 'protect'];

/** Returns the next step. A step that the traveller asked for takes precedence over the usual order. */
export function getPathForControl(
  current: Step,
  nextStep: Step | null,
  { isSeatMapAvailable }: Pick<AirPayment['seatMapData'], 'isSeatMapAvailable'>,
  { isTravelerValidated }: Pick<AirPayment['travelerData'], 'isTravelerValidated'>,
  { isSeatUpsell }: Pick<AirPayment['upsellDetails'], 'isSeatUpsell'>,
  flightRedesignVar: string,
  optionalServices: AirPayment['optionalServices'],
): Step {
  const { isDesktop } = getPortalAndDevice();
  if (nextStep) {
    if (!laterSteps.includes(nextStep) || isTravelerValidated) return nextStep;
    return isDesktop ? 'payment' : 'pax';
  }
  const afterPassengers = flightRedesignVar === 'control' || !optionalServices ? 'book' : 'protect';
  switch (current) {
    case 'review':
      return 'pax';
    case 'pax':
      return isSeatMapAvailable || isSeatUpsell ? 'seatmap' : afterPassengers;
    case 'seatmap':
      return isDesktop ? 'book' : afterPassengers;
    case 'protect':
      return 'addon';
    case 'addon':
      return 'book';
    default:
      return 'review';
  }
}

type Contract = { locatorkey: string | null; cid: number | string | null; cntIndex: number | null };

export function stepRedirect(next: Step, contract: Contract, passengerIndex = -1): void {
  const { locatorkey, cid, cntIndex } = contract;
  const query = `locatorkey=${locatorkey}&cid=${cid}&cntIndex=${cntIndex}&ffcid=${currentQuery().ffcid || -1}`;
  openPage(`/air/${next}`, passengerIndex >= 0 ? `${query}&ispaxchange=${passengerIndex}` : query);
}

const stepSetter =
  (type: string) =>
  (step: string | null): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type, payload: step });
  };
/** Saves the step that the traveller asked for. It opens when the current step is completed. */
export const setNextStep = stepSetter(T.SET_NEXT_STEP);
export const setPrevStep = stepSetter(T.SET_PREV_STEP);

/**
 * Completes a step and opens the next one. If the fare is not verified yet, the traveller stays on the page and sees a
 * message.
 */
export const manageSteps =
  (current: Step, passengerIndex = -1): FlightThunk =>
  (dispatch, getState) => {
    dispatch(postponeTimeout());
    const { payment, nextStep, seatMapData, travelerData, upsellDetails, optionalServices } =
      getState().airPayment;
    if (!isVerified(payment.verificationStatus)) {
      dispatch(setSearchProgressMessage(true));
      return;
    }
    const following = getPathForControl(
      current,
      nextStep,
      seatMapData,
      travelerData,
      upsellDetails,
      payment.flightRedesignVar,
      optionalServices,
    );
    // Only the web site has pages for `protect` and `addon`.
    const next = following === 'protect' || following === 'addon' ? 'book' : following;
    void dispatch(setNextStep(null));
    logEvent({ ...analyticsEvents.moveStep, Label: `${current}step_to_${next}step` });
    logGA4Event('payment', `${current}_next`, next);
    const isForPassengers = next === 'payment' || next === 'pax';
    stepRedirect(next, selectPayment(getState()), isForPassengers ? passengerIndex : -1);
  };

/**
 * Redirects to the first step if a later one is opened before the traveller details are valid. A link with
 * `initstep=pax` may lead to the passenger step instead.
 */
export function redirectFirstStep(
  isTravelerValidated: boolean,
  page: CheckoutPage,
  contract: Contract,
  status: string,
): void {
  if (isTravelerValidated || page === 'recommendedpayment') return;
  const { isDesktop } = getPortalAndDevice();
  const isSentToPassengers = currentQuery().initstep?.toLowerCase() === 'pax';
  if (!isDesktop && status === 'SUCCESS' && isSentToPassengers) stepRedirect('pax', contract);
  else if (page !== 'review' && page !== 'payment') stepRedirect(isDesktop ? 'payment' : 'review', contract);
}
