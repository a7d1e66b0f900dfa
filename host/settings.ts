import { currencies as offered } from '../services/data/currencies';
import { type PortalCode, portals as portalRecords } from './beforeLoad';
import { changeHost, hostState } from './hostState';

const names = Object.entries(portalRecords).map(([code, { name }]) => [code, name]);
export const portals: Record<string, string> = Object.fromEntries(names);
export const cultures = {
  'en-US': 'English',
  'es-US': 'Español',
  'en-CA': 'English (Canada)',
  'fr-CA': 'Français',
};
export const currencies = Object.fromEntries(offered.map(({ code, symbol }) => [code, `${code} ${symbol}`]));
export const themes = { light: 'Light', dark: 'Dark' };

type Kind = 'portal' | 'culture' | 'currency' | 'theme';

const portalCode = () =>
  names.find(([code]) => portalRecords[code as PortalCode].id === globalThis.PORTAL_ID)?.[0] ?? 'US';

export function currentSettings(): Record<Kind, string> {
  const culture = Object.keys(cultures).find((code) => code.toLowerCase() === globalThis.culture);
  return {
    portal: portalCode(),
    culture: culture ?? 'en-US',
    currency: globalThis.appSettings.selectedCurrency.code,
    theme: globalThis.theme ?? 'light',
  };
}

const switchCurrency = (code: string) =>
  globalThis.updateSettings?.(
    'currency',
    offered,
    offered.find((currency) => currency.code === code),
  );

/** Changes a setting while the app is running, like a host's settings screen. */
export function switchTo(kind: Kind, code: string): void {
  if (kind === 'currency') switchCurrency(code);
  if (kind === 'culture') globalThis.updateSettings?.('culture', code);
  if (kind === 'theme') {
    globalThis.theme = code;
    // Selecting the portal again makes the app apply the new theme.
    globalThis.updateSettings?.('portal', portalCode());
  }
  if (kind === 'portal') {
    // The site's services read this cookie.
    void globalThis.createCookie?.('site', code);
    globalThis.brand = code === 'KQ' ? 'kq' : 'ztr';
    globalThis.updateSettings?.('portal', code);
    switchCurrency(portalRecords[code as PortalCode].currency);
  }
  changeHost({ settings: hostState().settings + 1 });
}

/** Called when the traveller opens a trip that was booked on another site. */
export function switchToPortal(id?: number): void {
  const found = names.find(([code]) => portalRecords[code as PortalCode].id === id);
  if (found) switchTo('portal', found[0]!);
}
