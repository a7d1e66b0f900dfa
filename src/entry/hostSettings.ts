import { logFailure } from '../common/safeLog';
import { createCookie } from '../common/storage/deviceCookies';
import { currentPortal, portalOfCode } from '../common/tables/portals';
import { clearSavedChoices } from '../flight/app/forgetChoice';
import { forgetLastRoute } from '../flight/app/lastRoute';
import { chooseStore } from '../flight/app/store';
import { prepareBookingNotices } from '../flight/checkout/outcome/bookingsElsewhere';
import { clearCheckoutStorage } from '../flight/checkout/payment/checkoutCleanup';
import { airHistory } from '../flight/config/airHistory';
import * as flightBridge from '../flight/config/settingsBridge';
import { updateCulture, updatePortal } from '../flight/config/startup';
import * as widgetBridge from '../flight/config/widgetSettingsBridge';
import { resetListing } from '../flight/listing/search/listingRun';
import { resetPayment } from '../flight/store/payment/resetPayment';

const cultures: Record<string, string> = { en: 'en-US', es: 'es-US', fr: 'fr-CA' };

/**
 * Returns the host's culture code in the spelling of the settings. Screens and reports compare with "fr-CA" exactly.
 */
export function normalizeCulture(code: string): string {
  const [language = '', country = ''] = (cultures[code.toLowerCase()] ?? code).split('-');
  return country ? `${language.toLowerCase()}-${country.toUpperCase()}` : language;
}

/**
 * Discards the open search and checkout when the host switches to another portal, because their prices belong to the
 * previous one. Returns a function that tells the traveller about bookings in progress. Call it once the new portal is
 * set.
 */
function discardFares(): () => void {
  const { dispatch } = chooseStore();
  // The prices of chosen extras are in the previous portal's currency.
  clearSavedChoices();
  const showNotices = dispatch(prepareBookingNotices());
  const isFarePage = ({ pathname }: { pathname: string }) => pathname.startsWith('/air/');
  const isAtFare = isFarePage(airHistory.location);
  // Only if a fare page is open: a host may set its portal only after each start of the app, and that must not delete
  // the last visit, which is stored with its own portal.
  if (isAtFare) {
    forgetLastRoute();
    void clearCheckoutStorage();
  }
  dispatch(resetListing());
  dispatch(resetPayment());
  if (isAtFare) airHistory.push('/');
  // Otherwise going back, for example from a confirmation, would reopen these pages.
  airHistory.removeEntries(isFarePage);
  return showNotices;
}

/**
 * Changes the language, and saves it in a cookie for the web site's pages and services. Each portal has its own
 * cookies.
 */
function changeCulture(code: string): void {
  const culture = normalizeCulture(code);
  updateCulture(culture);
  createCookie('culture', culture).catch((error) => logFailure('The language was not stored', error));
}

/** Called by the host when a setting changes: "portal", "currency", "userDetails", "culture" or "affiliate". */
export function updateSettings(kind: string, ...values: unknown[]): void {
  const [code] = values as [string | undefined];
  if (kind === 'portal') {
    const portal = portalOfCode(code);
    // A partial change would mix one brand's colours with the other's addresses.
    if (!portal) return;
    // The message to the traveller is deferred, because the host may set the language right after the portal.
    if (portal !== currentPortal()) void Promise.resolve().then(discardFares());
    updatePortal(portal);
    // The texts depend on the portal, too.
    changeCulture(globalThis.culture);
  }
  if (kind === 'culture' && code) changeCulture(code);
  widgetBridge.updateSettings(kind, code);
  (flightBridge.updateSettings as typeof updateSettings)(kind, ...values);
  // The store updates the flight app's screens, but not those of booked trips.
  if (kind === 'currency') globalThis.refreshApp?.();
}
