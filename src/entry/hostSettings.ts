import { portalOfCode } from '../common/tables/portals';
import { chooseStore } from '../flight/app/store';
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

/** Fares, prices and bookings in hand belong to the site that named them: on another, the traveller starts anew. */
function leaveFares(): void {
  const isFarePage = (pathname: string) => pathname.startsWith('/air/');
  if (!isFarePage(airHistory.location.pathname)) return;
  const { dispatch } = chooseStore();
  dispatch(resetListing());
  dispatch(resetPayment());
  airHistory.push('/');
  airHistory.forget(({ pathname }) => isFarePage(pathname));
}

/** What the host calls when a setting changes: "portal", "currency", "userDetails", "culture" or "affiliate". */
export function updateSettings(kind: string, ...values: unknown[]): void {
  const [code] = values as [string | undefined];
  if (kind === 'portal') {
    const portal = portalOfCode(code);
    // Half a change would show one brand's colours over the addresses of the other.
    if (!portal) return;
    if (portal !== Number(globalThis.PORTAL_ID)) leaveFares();
    updatePortal(portal);
    // The texts belong to the portal as well.
    updateCulture(writtenCulture(globalThis.culture));
  }
  if (kind === 'culture' && code) updateCulture(writtenCulture(code));
  widgetBridge.updateSettings(kind, code);
  (flightBridge.updateSettings as typeof updateSettings)(kind, ...values);
}
