import pick from 'lodash/pick';
import { DEFAULT_CURRENCY, portalOf, presentPortal } from '../../common/tables/portals';
import type { AppSettings } from '../../platform/appGlobals';
import type { Currency } from '../../platform/globals';
import { currentStore } from './appServices';

export const updatecurrencyDetailsAction = (currencies?: Currency[] | null, selectedCurrency?: Currency) => ({
  type: 'UPDATE_CURRENCY',
  payload: { currencies, selectedCurrency },
});

/** What the open site counts in, and what its prices are shown in until the host or the services say otherwise. */
export function currencyOfSite(): Currency {
  const { currency, symbol = '$', hasSettings } = portalOf(presentPortal()) ?? {};
  // The settings that stand in for missing ones are those of the main site.
  if (currency && !hasSettings) return { symbol, code: currency, ratio: 1 };
  const { defaultCurrencySymbol, defaultCurrency } = globalThis.torvikSetting?.ApplicationSettings ?? {};
  return { symbol: defaultCurrencySymbol || '$', code: defaultCurrency || 'USD', ratio: 1 };
}

/** Notes in the settings record, which hosts and services read, what the site counts in and what was chosen. */
function noteBase(base: Currency, chosen: Currency): void {
  const { appSettings } = globalThis;
  if (!appSettings) return;
  appSettings.selectedCurrency = chosen;
  appSettings.DefaultCurrency = base.code;
  appSettings.DefaultCurrencyRatio = 1;
  appSettings.DefaultCurrencySymbol =
    appSettings.showUSDSymbolToNonUS && base.code === 'USD' ? 'USD ' : base.symbol;
}

const noteShown = ({ code, symbol, ratio }: Currency) =>
  Object.assign(globalThis.appSettings, {
    displayCurrency: code,
    displaySymbol: symbol,
    displayRatio: String(ratio),
  });

/** Notes the currencies that the host names, as it names them. */
export function noteCurrencies(currencies?: Currency[], chosen?: Currency): void {
  if (!currencies || !chosen) return;
  globalThis.appSettings.currencies = currencies;
  noteShown(chosen);
}

/** For a host that has named none: notes the site's own. Tells whether it is another one than before. */
export function noteOwnCurrency(): boolean {
  const own = currencyOfSite();
  if (globalThis.appSettings.DefaultCurrency === own.code) return false;
  noteBase(own, own);
  noteShown(own);
  return true;
}

type Told = { currencies?: Currency[] | null; selectedCurrency?: Currency; shown: Partial<AppSettings> };
/** What the host has named, by the list that stands in its place while a site is open whose currency it lacks. */
const setAside = new WeakMap<Currency[], Told>();

/** Puts list and choice into the store with ratios against the portal's default currency. */
export function updateRatio(currencies?: Currency[] | null, selected?: Currency): void {
  if (!currencies || !selected) return;
  const baseCode = DEFAULT_CURRENCY[globalThis.PORTAL_ID] ?? 'USD';
  const base = currencies.find(({ code }) => code === baseCode);
  const baseRatio = base?.ratio || 1;
  const rebase = (currency: Currency): Currency => ({ ...currency, ratio: currency.ratio / baseRatio });

  const rebased = currencies.map(rebase);
  // The choice may carry a ratio from an earlier portal while the host's list is fresh.
  const listed = currencies.find(({ code }) => code === selected.code);
  const choice = rebase({ ...selected, ratio: listed?.ratio ?? selected.ratio });

  if (base?.ratio) noteBase(base, choice);
  currentStore().dispatch(updatecurrencyDetailsAction(rebased, choice));
}

/**
 * After a change of site: the currencies that the host named count against its own. Without a rate that one is alone, until a
 * site opens that has one.
 */
export function followSite(): void {
  const { appSettings } = globalThis;
  const { currencies, selectedCurrency } = currentStore().getState().currencyDetails;
  const told: Told = (currencies && setAside.get(currencies)) ?? {
    currencies,
    selectedCurrency,
    shown: pick(appSettings, 'displayCurrency', 'displaySymbol', 'displayRatio'),
  };
  const own = currencyOfSite();
  if (told.currencies?.some(({ code }) => code === own.code)) {
    Object.assign(appSettings, told.shown);
    updateRatio(told.currencies, told.selectedCurrency);
  } else if (noteOwnCurrency()) {
    const alone = [own];
    setAside.set(alone, told);
    currentStore().dispatch(updatecurrencyDetailsAction(alone, own));
  }
}
