import { createCookie } from '../common/deviceCookies';
import { logFailure } from '../common/safeLog';
import { portalOfCode, presentPortal } from '../common/tables/portals';
import { dropChoices } from '../flight/app/forgetChoice';
import { forgetLastRoute } from '../flight/app/lastRoute';
import { chooseStore } from '../flight/app/store';
import { leaveBookings } from '../flight/checkout/outcome/bookingsElsewhere';
import { putAwayCheckout } from '../flight/checkout/payment/leftovers';
import { airHistory } from '../flight/config/airHistory';
import * as flightBridge from '../flight/config/settingsBridge';
import { updateCulture, updatePortal } from '../flight/config/startup';
import * as widgetBridge from '../flight/config/widgetSettingsBridge';
import { resetListing } from '../flight/listing/search/listingRun';
import { resetPayment } from '../flight/store/payment/resetPayment';

const cultures: Record<string, string> = { en: 'en-US', es: 'es-US', fr: 'fr-CA' };

/** A culture of the host as the settings record holds it: screens and reports compare with "fr-CA" exactly. */
export function writtenCulture(code: string): string {
  const [language = '', country = ''] = (cultures[code.toLowerCase()] ?? code).split('-');
  return country ? `${language.toLowerCase()}-${country.toUpperCase()}` : language;
}

/**
 * Fares, prices and bookings in hand belong to the site that named them: on another, the traveller starts anew. The function
 * that it gives tells him there of what is being booked.
 */
function leaveFares(): () => void {
  const { dispatch } = chooseStore();
  // Their sums count in another currency there.
  dropChoices();
  const tell = dispatch(leaveBookings());
  const isFarePage = ({ pathname }: { pathname: string }) => pathname.startsWith('/air/');
  const isAtFare = isFarePage(airHistory.location);
  // A host may name its site only after each start. What is kept of the last visit knows its own.
  if (isAtFare) {
    forgetLastRoute();
    void putAwayCheckout();
  }
  dispatch(resetListing());
  dispatch(resetPayment());
  if (isAtFare) airHistory.push('/');
  // From a confirmation, too, the step back would lead to them.
  airHistory.forget(isFarePage);
  return tell;
}

/** The site's own pages and services know the language by a cookie, and each site has cookies of its own. */
function changeCulture(code: string): void {
  const culture = writtenCulture(code);
  updateCulture(culture);
  createCookie('culture', culture).catch((error) => logFailure('The language was not stored', error));
}

/** What the host calls when a setting changes: "portal", "currency", "userDetails", "culture" or "affiliate". */
export function updateSettings(kind: string, ...values: unknown[]): void {
  const [code] = values as [string | undefined];
  if (kind === 'portal') {
    const portal = portalOfCode(code);
    // Half a change would show one brand's colours over the addresses of the other.
    if (!portal) return;
    // In the language that the host may set right after the site.
    if (portal !== presentPortal()) void Promise.resolve().then(leaveFares());
    updatePortal(portal);
    // The texts belong to the portal as well.
    changeCulture(globalThis.culture);
  }
  if (kind === 'culture' && code) changeCulture(code);
  widgetBridge.updateSettings(kind, code);
  (flightBridge.updateSettings as typeof updateSettings)(kind, ...values);
  // The store tells the flight app's screens, but not those of booked trips.
  if (kind === 'currency') globalThis.refreshApp?.();
}
