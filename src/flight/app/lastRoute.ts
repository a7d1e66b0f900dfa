import { AppState } from 'react-native';
import {
  isOwn,
  type Owner,
  onPersonCame,
  onPersonDoubted,
  onPersonLeft,
  presentName,
  recognise,
} from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { ownValue } from '../../common/signIn/ownValue';
import { readPresentSession } from '../../common/signIn/presentSession';
import { presentPortal } from '../../common/tables/portals';
import { isAfterBooking, isAtBooking, isInCheckout } from '../checkout/checkoutRoutes';
import { forAWeek } from '../checkout/keptByContract';
import { keepChoice } from '../checkout/payment/leftovers';
import { keepPickedSeats } from '../checkout/seatmap/seatChoice';
import { airHistory } from '../config/airHistory';
import { isOwnKey, saveInSessionStorage } from '../config/airStorage';
import { sessionValues } from '../config/sessionValues';
import { hasSessionEnded, signInBySession } from '../signIn/signInActions';
import type { FlightDispatch, FlightThunk } from '../store';
import { selectPayment } from '../store/payment/paymentSelectors';
import { resetPayment } from '../store/payment/resetPayment';
import { readSearchLink } from '../webcommon/readSearchLink';
import { dropChoices, dropPersonal } from './forgetChoice';

const ROUTE = 'lastRoute';
const VERSION = 2;

/** These end with the app: names and passports are not kept on the device, and a fraud check is good for one run. */
const passing: readonly string[] = ['travelersDetails', 'fortertoken'];
const isKept = (key: string) => isOwnKey(key) && !passing.includes(key);

/**
 * What belongs to the last route: without it the page would open for anybody, on any site, and without its extras.
 * `choices` is all that the app's pages have saved in the session; what the host keeps there ends with the app.
 */
type Visit = {
  route: string;
  site: number;
  choices: [key: string, value: unknown][];
  /** Older versions kept a part of the choices: an upgraded fare would come back as another one. */
  version?: number;
  /** Not of a search, which finds fares anew until its flights have left. Older versions did not keep it. */
  leftAt?: number;
};
export const lastVisit = ownValue<Visit>('lastVisit');

/** A search is nobody's secret: it opens for anybody. */
const isForAnybody = (pathname: string) => ['/', '/air/listing', '/air/clienthandler'].includes(pathname);
const isAtStart = () => airHistory.location.pathname === '/' && !airHistory.location.search;

function saveLastRoute(dispatch: FlightDispatch): void {
  const { pathname, search } = airHistory.location;
  if (isInCheckout()) dispatch(keepChoice());
  const route = pathname + search;
  const visit = { route, site: presentPortal(), version: VERSION };
  if (isForAnybody(pathname)) void lastVisit.save({ ...visit, choices: [] }, {});
  else void lastVisit.save({ ...visit, leftAt: Date.now(), choices: sessionValues.readAll(isKept) });
  void globalThis.saveInLocalStorage(ROUTE, route);
}

/** Where there is nothing to come back to: the page failed, or the host has led the app to another site. */
export function forgetLastRoute(): void {
  void globalThis.saveInLocalStorage(ROUTE, undefined);
  lastVisit.forget();
}

/**
 * Has to run before a checkout opens, since its price is counted from these. What was saved or emptied since the start
 * is newer.
 */
function bringBack(choices: Visit['choices']): void {
  for (const [key, value] of choices) if (!sessionValues.has(key)) void saveInSessionStorage(key, value);
}

/**
 * Tells whether it belongs to the present traveller, who is signed in for that if there is a session. Nothing while that
 * can't be told, since the owner may still sign in.
 */
async function checkOwner(owner: Owner, dispatch: FlightDispatch): Promise<boolean | undefined> {
  const token = await readPresentSession();
  if (isOwn(owner)) return true;
  if (presentName()) return false;
  if (!token) return undefined;
  const failure = await dispatch(signInBySession(token));
  return failure ? undefined : isOwn(owner);
}

/**
 * Opens the last page, if it belongs to the present traveller. Resolves with whether that is settled; with "onTrust" if
 * only the session says whose the page is.
 */
async function restoreLastRoute(dispatch: FlightDispatch): Promise<boolean | 'onTrust'> {
  const route = await globalThis.getDataFromLocalStorage<string>(ROUTE);
  // An older version kept the route alone.
  const visit = await lastVisit.readAny();
  // A full device may have taken the route but not whose it is.
  if (!route || (visit && visit.route !== route)) return true;
  if (visit?.choices.length && visit.version !== VERSION) return true;
  // By now the fare is sold, and the booking long known.
  if (visit?.leftAt && !forAWeek(visit.leftAt)) return true;
  // Nobody has asked for a search that can only fail.
  if (readSearchLink(route.split('?')[1] ?? '')?.segments.some(({ date }) => !date)) return true;
  // The page waits until that site is open again.
  if (visit && visit.site !== presentPortal()) return false;
  const isOwnPage = visit ? await checkOwner(visit.owner, dispatch) : true;
  if (!isOwnPage) return isOwnPage === false;
  // A page that was opened since then is what the traveller wants to see.
  if (!isAtStart()) return true;
  if (visit) {
    recognise(visit.owner);
    bringBack(visit.choices);
  }
  airHistory.push(route);
  return visit?.owner.session && !presentName() ? 'onTrust' : true;
}

/** Calls the function when the traveller leaves the checkout, or is led out of it, before its fare has come. */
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

/** A traveller who leaves the checkout may come back to the fare by its address. */
function followFares(dispatch: FlightDispatch): () => void {
  let wasInCheckout = isInCheckout();
  return airHistory.listen(() => {
    if (wasInCheckout && !isInCheckout()) dispatch(keepChoice());
    wasInCheckout = isInCheckout();
  });
}

/** A phone may end an app in the background, and a crash may end it on any page: neither unmounts it first. */
function followEnds(save: () => void): () => void {
  const states = AppState.addEventListener('change', (state) => {
    if (state === 'background') save();
  });
  // Else the next start would open the checkout, and sell the same flight once more.
  const stop = airHistory.listen(() => {
    if (isAtBooking() || isAfterBooking()) save();
  });
  return () => {
    states.remove();
    stop();
  };
}

/** The device keeps the page for its owner. */
const closePage = (): FlightThunk => (dispatch) => {
  const isPersonal = ({ pathname }: { pathname: string }) => !isForAnybody(pathname);
  airHistory.forget(isPersonal);
  if (isPersonal(airHistory.location)) airHistory.replace('/');
  dropPersonal();
  dropChoices();
  dispatch(resetPayment());
};

/** Opens the page where the app was left, once it is known whose it is. The function that it gives leaves the app. */
export function followLastRoute(dispatch: FlightDispatch): () => void {
  // Inside the host's home screen the route is the host's.
  let isDecided = Boolean(globalThis.isHomeReactNative);
  let isOnTrust = false;
  const close = () => {
    if (!isOnTrust) return;
    isOnTrust = false;
    isDecided = false;
    dispatch(closePage());
  };
  const doubt = async () => {
    if (isOnTrust && (await hasSessionEnded())) close();
  };
  const restore = async () => {
    if (isDecided) return;
    const outcome = await restoreLastRoute(dispatch);
    isDecided ||= Boolean(outcome);
    isOnTrust = outcome === 'onTrust';
    // Without a connection there was nothing to come back to: the next start tries again.
    dispatch(
      onFareMissed(() => {
        isDecided = false;
      }),
    );
    await doubt();
  };
  const tryAgain = () => void restore().catch((error) => logFailure('The last route was not read', error));
  tryAgain();
  const save = () => {
    if (isDecided || !isAtStart()) saveLastRoute(dispatch);
  };
  const stops = [
    followFares(dispatch),
    followEnds(save),
    // Somebody else has signed in.
    onPersonLeft(close),
    onPersonDoubted(() => void doubt().catch((error) => logFailure('The session was not asked for', error))),
    onPersonCame(() => {
      isOnTrust = false;
      tryAgain();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
    if (airHistory.location.pathname === '/air/seatmap') dispatch(keepPickedSeats());
    save();
  };
}
