import { createCookie, refreshCookies } from '../../common/deviceCookies';
import { updateCulture } from '../../common/longTexts';
import { logFailure } from '../../common/safeLog';
import { followMember } from '../../common/signIn/lastMember';
import { MAIN_PORTAL, portalOfCode } from '../../common/tables/portals';
import type { Currency } from '../../platform/globals';
import { currentStore, service } from './appServices';
import { followSite, updateRatio } from './chosenCurrency';

export { DEFAULT_CURRENCY, PORTAL_ID, PORTALS } from '../../common/tables/portals';
export { updateRatio } from './chosenCurrency';

export type UserRecord = { Pguid?: unknown; [field: string]: unknown };

export const updateUserLogin = (userLogin: UserRecord) => ({ type: 'LOGIN_USER', userLogin });
export const updateUserLogout = () => ({ type: 'LOGOUT_USER' });

/** For callers that cannot wait for a cookie. */
function readCookiesAnew(): void {
  refreshCookies().catch((error) => logFailure('The cookies were not read', error));
}

/** What the requests say of the traveller follows him, from the person before him and from site to site. */
function tellSiteWhoIsThere(): void {
  if (!globalThis.pguid) return;
  followMember(globalThis.pguid).catch((error) => logFailure('The site knows him by no id', error));
}

/** The site's own pages and services know it by a cookie, and each site has cookies of its own. */
function tellSiteCurrency({ code } = globalThis.appSettings.selectedCurrency): void {
  createCookie('currency', code).catch((error) => logFailure('The currency was not stored', error));
}

function updatePortal(code?: string): void {
  // Each portal's site has cookies of its own.
  readCookiesAnew();
  tellSiteWhoIsThere();
  const portal = portalOfCode(code);
  globalThis.CONSOLE_LOG?.('current portal:', portal);
  service('updatePortalStyles')(portal ?? MAIN_PORTAL);
  service('initApiClient')();
  if (!globalThis.isReactHomeApp) {
    followSite();
    tellSiteCurrency();
  }
  globalThis.refreshApp?.();
}

function updateCurrency(currencies?: Currency[], selected?: Currency): void {
  if (!currencies || !selected) return;
  if (globalThis.isReactHomeApp) {
    tellSiteCurrency(selected);
    return;
  }
  updateRatio(currencies, selected);
  tellSiteCurrency();
}

function updateUserLoginAction(given: UserRecord | string): void {
  const store = currentStore();
  const user: UserRecord = typeof given === 'string' ? JSON.parse(given) : given;
  const guid = typeof user.Pguid === 'string' ? user.Pguid.replace(/[^A-Za-z0-9-]/g, '') : user.Pguid;
  globalThis.pguid = guid as string | undefined;
  store.dispatch(updateUserLogin(user));
  tellSiteWhoIsThere();
  store.dispatch(service('getRedemptionData')(globalThis.pguid, globalThis.irModuleSource));
  globalThis.irModuleSource = '';
}

const updateUserLogoutAction = () => currentStore().dispatch(updateUserLogout());

function updateUserDetails(given?: UserRecord | string): void {
  // The host changes the session's cookies along with the user.
  readCookiesAnew();
  if (given) updateUserLoginAction(given);
  else updateUserLogoutAction();
}

const updateLanguageAction = (_code?: string) => globalThis.refreshApp?.();

function updateAffiliate(affiliateId?: string, vqSubAffiliate?: string): void {
  if (!affiliateId || !vqSubAffiliate) return;
  const payload = { affiliateId, vqSubAffiliate };
  // The affiliate belongs to this app's own searches, so a store of the host never gets it.
  service('store').dispatch({ type: 'UPDATE_APPSETTINGS', payload });
  Object.assign(globalThis.appSettings, payload);
  globalThis.refreshApp?.();
}

const handlers = {
  portal: updatePortal,
  currency: updateCurrency,
  userDetails: updateUserDetails,
  culture: updateLanguageAction,
  affiliate: updateAffiliate,
};

export type SettingsKind = keyof typeof handlers;

/** Takes a settings change of the host; what each kind passes is told by its handler. */
export function updateSettings<Kind extends SettingsKind>(
  kind: Kind,
  ...values: Parameters<(typeof handlers)[Kind]>
): void {
  updateCulture();
  const handle = handlers[kind] as ((...values: unknown[]) => void) | undefined;
  handle?.(...values);
}

export default { updateUserLogin, updateUserLogout };
