import { logFailure } from '../../common/safeLog';
import { updateLastMember } from '../../common/signIn/lastMember';
import { createCookie, refreshCookies } from '../../common/storage/deviceCookies';
import { MAIN_PORTAL, portalOfCode } from '../../common/tables/portals';
import { updateCulture } from '../../common/text/longTexts';
import type { Currency } from '../../platform/globals';
import { currentStore, service } from './appServices';
import { recalculateCurrencies, updateRatio } from './chosenCurrency';

export { DEFAULT_CURRENCY, PORTAL_ID, PORTALS } from '../../common/tables/portals';
export { updateRatio } from './chosenCurrency';

export type UserRecord = { Pguid?: unknown; [field: string]: unknown };

export const updateUserLogin = (userLogin: UserRecord) => ({ type: 'LOGIN_USER', userLogin });
export const updateUserLogout = () => ({ type: 'LOGOUT_USER' });

/** Reloads the cookies for callers that cannot wait for them. */
function readCookiesAnew(): void {
  refreshCookies().catch((error) => logFailure('The cookies were not read', error));
}

/** Updates the visitor cookie that requests send, after a sign-in or a change of site. */
function identifyMemberToSite(): void {
  if (!globalThis.pguid) return;
  updateLastMember(globalThis.pguid).catch((error) =>
    logFailure('Failed to store the member id for the site', error),
  );
}

/** Saves the currency in a cookie for the site's own pages and services. Each site has its own cookies. */
function saveCurrencyCookie({ code } = globalThis.appSettings.selectedCurrency): void {
  createCookie('currency', code).catch((error) => logFailure('The currency was not stored', error));
}

function updatePortal(code?: string): void {
  // Each portal's site has cookies of its own.
  readCookiesAnew();
  identifyMemberToSite();
  const portal = portalOfCode(code);
  globalThis.CONSOLE_LOG?.('current portal:', portal);
  service('updatePortalStyles')(portal ?? MAIN_PORTAL);
  service('initApiClient')();
  if (!globalThis.isReactHomeApp) {
    recalculateCurrencies();
    saveCurrencyCookie();
  }
  globalThis.refreshApp?.();
}

function updateCurrency(currencies?: Currency[], selected?: Currency): void {
  if (!currencies || !selected) return;
  if (globalThis.isReactHomeApp) {
    saveCurrencyCookie(selected);
    return;
  }
  updateRatio(currencies, selected);
  saveCurrencyCookie();
}

function updateUserLoginAction(userData: UserRecord | string): void {
  const store = currentStore();
  const user: UserRecord = typeof userData === 'string' ? JSON.parse(userData) : userData;
  const guid = typeof user.Pguid === 'string' ? user.Pguid.replace(/[^A-Za-z0-9-]/g, '') : user.Pguid;
  globalThis.pguid = guid as string | undefined;
  store.dispatch(updateUserLogin(user));
  identifyMemberToSite();
  store.dispatch(service('getRedemptionData')(globalThis.pguid, globalThis.irModuleSource));
  globalThis.irModuleSource = '';
}

const updateUserLogoutAction = () => currentStore().dispatch(updateUserLogout());

function updateUserDetails(userData?: UserRecord | string): void {
  // The host changes the session's cookies along with the user.
  readCookiesAnew();
  if (userData) updateUserLoginAction(userData);
  else updateUserLogoutAction();
}

const updateLanguageAction = (_code?: string) => globalThis.refreshApp?.();

function updateAffiliate(affiliateId?: string, vqSubAffiliate?: string): void {
  if (!affiliateId || !vqSubAffiliate) return;
  const payload = { affiliateId, vqSubAffiliate };
  // The affiliate belongs to this app's own searches, so a store provided by the host never receives it.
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

/** Applies a settings change from the host. */
export function updateSettings<Kind extends SettingsKind>(
  kind: Kind,
  ...values: Parameters<(typeof handlers)[Kind]>
): void {
  updateCulture();
  const handle = handlers[kind] as ((...values: unknown[]) => void) | undefined;
  handle?.(...values);
}

export default { updateUserLogin, updateUserLogout };
