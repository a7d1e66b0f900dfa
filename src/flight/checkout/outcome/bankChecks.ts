import { AppState } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { cardinalBookApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { recordBookingStatus } from '../payment/sentBookings';
import type { NextStep } from './handleBookingStatus';

/**
 * Notifies the service that the bank has checked the card. Polling the status continues unless another check is
 * required.
 */
export const verifyCentinelPay =
  (ReferenceId: string, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    const body = { LocatorKey: locatorkey, ReferenceId, Xmlid: Number.parseInt(String(cid), 10) };
    try {
      const { data } = await cardinalBookApi().post<{ CentinelModel?: unknown } | null>(
        '/verifycentinelpay',
        body,
        { showLoader: true },
      );
      if (data?.CentinelModel) {
        dispatch({ type: T.UPDATE_CENTINAL_DATA, payload: data.CentinelModel });
        return;
      }
    } catch (error) {
      logFailure('Failed to confirm the bank check of the card', error);
    }
    next.askAgain();
  };

/** Without the bank's script the check cannot run, and the traveller would wait forever. */
const failCheck = (): FlightThunk => (dispatch, getState) => {
  dispatch(recordBookingStatus(selectPayment(getState()), 'unknown'));
  dispatch({ type: T.UPDATE_BOOKING_STATUS, payload: 'CARDINALFAILED' });
  dispatch({ type: T.UPDATE_BOOKING_MESSAGE_STATUS, payload: true });
};

/** Starts the bank's script, which asks the traveller to confirm the card. */
export const startCardinal =
  (jwt: string | undefined, next: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { Cardinal } = globalThis;
    if (!Cardinal) {
      // The caller first stores the current status, which `failCheck` then replaces.
      await Promise.resolve();
      if (next.isLatest()) dispatch(failCheck());
      return;
    }
    Cardinal.configure({ logging: { level: 'on' } });
    Cardinal.setup('init', { jwt });
    Cardinal.on('payments.setupComplete', ({ sessionId }) => {
      if (next.isLatest()) void dispatch(verifyCentinelPay(sessionId, next));
    });
  };

/**
 * Opens the bank's own page for the card check. When the traveller returns to the app, the status of the booking is
 * requested again.
 */
export const checkCardAtBank =
  (address: string, next: NextStep): FlightThunk =>
  () => {
    logEvent({ ...analyticsEvents.ryanair, Label: 'site_redirected' });
    let hasLeft = false;
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') hasLeft = true;
      else if (hasLeft) {
        listener.remove();
        if (next.isLatest()) next.askAgain();
      }
    });
    globalThis.openLink?.(address);
  };
