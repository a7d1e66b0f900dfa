import { AppState } from 'react-native';
import {
  currentPersonKey,
  isOwn,
  type Owner,
  onPersonLeft,
  onPersonSignedIn,
  onRestoredMemberMissing,
  rememberRestoredOwner,
} from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { ownedRecord } from '../../common/signIn/ownedRecord';
import { readPresentSession } from '../../common/signIn/presentSession';
import { currentPortal } from '../../common/tables/portals';
import { isAfterBooking, isAtBooking, isInCheckout } from '../checkout/checkoutRoutes';
import { isWithinWeek } from '../checkout/keptByContract';
import { saveFareChoices } from '../checkout/payment/checkoutCleanup';
import { savePickedSeats } from '../checkout/seatmap/seatChoice';
import { airHistory } from '../config/airHistory';
import { isOwnKey, saveInSessionStorage } from '../config/airStorage';
import { sessionValues } from '../config/sessionValues';
import { hasSessionEnded, signInBySession } from '../signIn/signInActions';
import type { FlightDispatch, FlightThunk } from '../store';
import { selectPayment } from '../store/payment/paymentSelectors';
import { resetPayment } from '../store/payment/resetPayment';
import { readSearchLink } from '../webcommon/readSearchLink';
import { clearPersonalValues, clearSavedChoices } from './forgetChoice';

const ROUTE = 'lastRoute';
const VERSION = 2;

/**
 * Session values that are not stored on the device: names and passports are private, and a fraud check is only valid
 * for one run of the app.
 */
const unsavedKeys: readonly string[] = ['travelersDetails', 'fortertoken'];
const isKept = (key: string) => isOwnKey(key) && !unsavedKeys.includes(key);

/**
 * Stored with the last route, so that its page only reopens for its owner, on its portal and with its extras. `choices`
 * are the values that the app's pages saved in the session, except those in `unsavedKeys`. The host's own values are not
 * included.
 */
type Visit = {
  route: string;
  site: number;
  choices: [key: string, value: unknown][];
  /** Older versions stored only some of the choices, with which an upgraded fare would reopen as a different one. */
  version?: number;
  /** Missing for searches, which stay valid until their flights have left, and in data of older versions. */
  leftAt?: number;
};
export const lastVisit = ownedRecord<Visit>('lastVisit');

/** Searches are not private, so they reopen for any traveller. */
const isPublicPage = (pathname: string) => ['/', '/air/listing', '/air/clienthandler'].includes(pathname);
const isAtStart = () => airHistory.location.pathname === '/' && !airHistory.location.search;

function saveLastRoute(dispatch: FlightDispatch): void {
  const { pathname, search } = airHistory.location;
  if (isInCheckout()) dispatch(saveFareChoices());
  const route = pathname + search;
  const visit = { route, site: currentPortal(), version: VERSION };
  if (isPublicPage(pathname)) void lastVisit.save({ ...visit, choices: [] }, {});
  else void lastVisit.save({ ...visit, leftAt: Date.now(), choices: sessionValues.readAll(isKept) });
  void globalThis.saveInLocalStorage(ROUTE, route);
}

/**
 * Call this if the last page must not be reopened, for example because it failed or the host switched to another
 * portal.
 */
export function forgetLastRoute(): void {
  void globalThis.saveInLocalStorage(ROUTE, undefined);
  lastVisit.forget();
}

/**
 * Restores the session's choices. Must run before a checkout opens, because its price depends on them. Values that were
 * saved or removed since the start take precedence.
 */
function restoreSavedChoices(choices: Visit['choices']): void {
  for (const [key, value] of choices) if (!sessionValues.has(key)) void saveInSessionStorage(key, value);
}

/**
 * Resolves to whether the page belongs to the current traveller, who is signed in for this if there is a session.
 * Resolves to undefined as long as the owner may still sign in.
 */
async function checkOwner(owner: Owner, dispatch: FlightDispatch): Promise<boolean | undefined> {
  const token = await readPresentSession();
  if (isOwn(owner)) return true;
  if (currentPersonKey()) return false;
  if (!token) return undefined;
  const failure = await dispatch(signInBySession(token));
  return failure ? undefined : isOwn(owner);
}

/**
 * Opens the last page if it belongs to the current traveller. Resolves to whether this is decided, or to "onTrust" if
 * only the session shows whose page it is.
 */
async function restoreLastRoute(dispatch: FlightDispatch): Promise<boolean | 'onTrust'> {
  const route = await globalThis.getDataFromLocalStorage<string>(ROUTE);
  // Undefined if an older version stored only the route.
  const visit = await lastVisit.readAny();
  // If the device's storage was full, the route may have been saved without its owner.
  if (!route || (visit && visit.route !== route)) return true;
  if (visit?.choices.length && visit.version !== VERSION) return true;
  // After a week, the fare is sold out and the result of a booking has long been known.
  if (visit?.leftAt && !isWithinWeek(visit.leftAt)) return true;
  // Without a date, the search could only fail.
  if (readSearchLink(route.split('?')[1] ?? '')?.segments.some(({ date }) => !date)) return true;
  // The page stays stored until its portal is open again.
  if (visit && visit.site !== currentPortal()) return false;
  const isOwnPage = visit ? await checkOwner(visit.owner, dispatch) : true;
  if (!isOwnPage) return isOwnPage === false;
  // The traveller has already opened another page.
  if (!isAtStart()) return true;
  if (visit) {
    rememberRestoredOwner(visit.owner);
    restoreSavedChoices(visit.choices);
  }
  airHistory.push(route);
  return visit?.owner.session && !currentPersonKey() ? 'onTrust' : true;
}

/** Calls the function if the checkout is closed before its fare has loaded. */
const onFareMissed =
  (call: () => void): FlightThunk =>
  (_dispatch, getState) => {
    if (!isInCheckout()) return;
    const stop = airHistory.listen(() => {
      if (isInCheckout()) return;
      stop();
      if (!selectPayment(getState()).isPaymentData) call();
    });
  };

/** Saves the choices when the traveller leaves the checkout, because they may return to the fare by its address. */
function saveChoiceOnLeaving(dispatch: FlightDispatch): () => void {
  let wasInCheckout = isInCheckout();
  return airHistory.listen(() => {
    if (wasInCheckout && !isInCheckout()) dispatch(saveFareChoices());
    wasInCheckout = isInCheckout();
  });
}

/**
 * Saves the route when the app goes to the background, and on the pages of a booking, because the app is not unmounted
 * when the phone closes it or when it crashes.
 */
function saveBeforeAppEnds(save: () => void): () => void {
  const states = AppState.addEventListener('change', (state) => {
    if (state === 'background') save();
  });
  // Otherwise the next start would open the checkout, where the same flight could be booked again.
  const stop = airHistory.listen(() => {
    if (isAtBooking() || isAfterBooking()) save();
  });
  return () => {
    states.remove();
    stop();
  };
}

/** Closes a personal page. The device keeps it for its owner. */
const closePage = (): FlightThunk => (dispatch) => {
  const isPersonal = ({ pathname }: { pathname: string }) => !isPublicPage(pathname);
  airHistory.removeEntries(isPersonal);
  if (isPersonal(airHistory.location)) airHistory.replace('/');
  clearPersonalValues();
  clearSavedChoices();
  dispatch(resetPayment());
};

/**
 * Reopens the page on which the app was left, once its owner is known, and saves the open page for the next start.
 * Returns a function to call when the app is left.
 */
export function followLastRoute(dispatch: FlightDispatch): () => void {
  // Inside the host's home screen, the host controls the route.
  let isDecided = Boolean(globalThis.isHomeReactNative);
  let isOnTrust = false;
  const close = () => {
    if (!isOnTrust) return;
    isOnTrust = false;
    isDecided = false;
    dispatch(closePage());
  };
  const closeIfSessionEnded = async () => {
    if (isOnTrust && (await hasSessionEnded())) close();
  };
  const restore = async () => {
    if (isDecided) return;
    const outcome = await restoreLastRoute(dispatch);
    isDecided ||= Boolean(outcome);
    isOnTrust = outcome === 'onTrust';
    // Without a connection the fare could not load, so the next start tries again.
    dispatch(
      onFareMissed(() => {
        isDecided = false;
      }),
    );
    await closeIfSessionEnded();
  };
  const tryRestore = () =>
    void restore().catch((error) => logFailure('Failed to restore the last route', error));
  tryRestore();
  const save = () => {
    if (isDecided || !isAtStart()) saveLastRoute(dispatch);
  };
  const stops = [
    saveChoiceOnLeaving(dispatch),
    saveBeforeAppEnds(save),
    onPersonLeft(close),
    onRestoredMemberMissing(
      () =>
        void closeIfSessionEnded().catch((error) =>
          logFailure('Failed to check whether the session has ended', error),
        ),
    ),
    onPersonSignedIn(() => {
      isOnTrust = false;
      tryRestore();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
    if (airHistory.location.pathname === '/air/seatmap') dispatch(savePickedSeats());
    save();
  };
}
