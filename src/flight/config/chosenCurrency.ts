import { rateBetween } from '../../common/money/currencyRates';
import { currentPortal, DEFAULT_CURRENCY, portalOf } from '../../common/tables/portals';
import type { Currency } from '../../platform/globals';
import { currentStore } from './appServices';

export const updatecurrencyDetailsAction = (currencies?: Currency[] | null, selectedCurrency?: Currency) => ({
  type: 'UPDATE_CURRENCY',
  payload: { currencies, selectedCurrency },
});

/**
 * Returns the currency that the open site calculates in. Prices are also shown in it until the host or the services say
 * otherwise.
 */
export function currencyOfSite(): Currency {
  const { currency, symbol = '$', hasSettings } = portalOf(currentPortal()) ?? {};
  // A portal without settings of its own uses those of the main site, which would name the wrong currency.
  if (currency && !hasSettings) return { symbol, code: currency, ratio: 1 };
  const { defaultCurrencySymbol, defaultCurrency } = globalThis.torvikSetting?.ApplicationSettings ?? {};
  return { symbol: defaultCurrencySymbol || '$', code: defaultCurrency || 'USD', ratio: 1 };
}

type Named = { currencies: Currency[]; selected: Currency };
/**
 * The host's currencies and the latest choice, as they were given. Each site recalculates their ratios, or does without
 * them.
 */
let named: Named | undefined;

/** Returns how much of the displayed currency one US dollar buys. Undefined if the rate is not known. */
export function shownPerDollar(shownCurrency = globalThis.appSettings.selectedCurrency): number | undefined {
  return globalThis.appSettings.DefaultCurrency === 'USD'
    ? shownCurrency.ratio
    : rateBetween('USD', shownCurrency.code);
}

/** Stores the displayed currency in the settings record, for readers such as the host and the Trips app. */
function recordShownCurrency(selectedCurrency: Currency): void {
  const { code, symbol } = selectedCurrency;
  Object.assign(globalThis.appSettings, {
    selectedCurrency,
    displayCurrency: code,
    displaySymbol: symbol,
    // Readers parse this text as a number, so there must always be one.
    displayRatio: String(shownPerDollar(selectedCurrency) ?? 1),
  });
}

/** Stores the currency that the site calculates in, next to the displayed one. */
function recordBaseCurrency({ code, symbol }: Currency): void {
  const { appSettings } = globalThis;
  appSettings.DefaultCurrency = code;
  appSettings.DefaultCurrencyRatio = 1;
  appSettings.DefaultCurrencySymbol = appSettings.showUSDSymbolToNonUS && code === 'USD' ? 'USD ' : symbol;
}

/** Makes the site's own currency the only one. Applies until the host names others, and if the host knows no rate. */
export function recordSiteCurrency(): Currency {
  const siteCurrency = currencyOfSite();
  recordBaseCurrency(siteCurrency);
  recordShownCurrency(siteCurrency);
  return siteCurrency;
}

function showSiteCurrency(): void {
  const { appSettings } = globalThis;
  if (named) appSettings.currencies = undefined;
  else if (appSettings.DefaultCurrency === currencyOfSite().code) return;
  const siteCurrency = recordSiteCurrency();
  currentStore().dispatch(updatecurrencyDetailsAction([siteCurrency], siteCurrency));
}

/**
 * Updates settings and store with the host's currencies. In the store, and for the displayed currency, ratios are
 * relative to the currency of the open site. `appSettings.currencies` keeps the host's ratios.
 */
export function recalculateCurrencies(): void {
  const baseCode = DEFAULT_CURRENCY[currentPortal()] ?? 'USD';
  const base = named?.currencies.find(({ code }) => code === baseCode);
  // Without a rate, the site's prices would be mistaken for amounts in another currency.
  if (!named || !base?.ratio) {
    showSiteCurrency();
    return;
  }
  const { currencies, selected } = named;
  const rebase = (currency: Currency): Currency => ({ ...currency, ratio: currency.ratio / base.ratio });
  // The choice may still carry the ratio of another portal, while the host's list is up to date.
  const listed = currencies.find(({ code }) => code === selected.code);
  const chosen = rebase({ ...selected, ratio: listed?.ratio || selected.ratio });
  globalThis.appSettings.currencies = currencies;
  recordBaseCurrency(base);
  recordShownCurrency(chosen);
  currentStore().dispatch(updatecurrencyDetailsAction(currencies.map(rebase), chosen));
}

/** Sets the currencies that the host offers, and the one that it selected. */
export function updateRatio(currencies?: Currency[] | null, selected?: Currency): void {
  if (!currencies || !selected) return;
  named = { currencies, selected };
  recalculateCurrencies();
}

/** Stores the currency chosen on the results page. Its ratio is relative to the currency of the site. */
export function recordCurrencyChoice(selected: Currency): void {
  if (named) named = { ...named, selected };
  recordShownCurrency(selected);
}
