import { rateBetween } from '../../common/currencyRates';
import { DEFAULT_CURRENCY, portalOf, presentPortal } from '../../common/tables/portals';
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

type Named = { currencies: Currency[]; selected: Currency };
/** What the host and the traveller chose last, as it was named. Each site counts it anew, or does without it. */
let named: Named | undefined;

/** How much of the currency that prices are shown in a US dollar buys. Nothing while nobody has told. */
export function shownPerDollar(shown = globalThis.appSettings.selectedCurrency): number | undefined {
  return globalThis.appSettings.DefaultCurrency === 'USD' ? shown.ratio : rateBetween('USD', shown.code);
}

/** Notes what prices are shown in. Hosts, services and the Trips app read it in the settings record. */
function noteShown(selectedCurrency: Currency): void {
  const { code, symbol } = selectedCurrency;
  Object.assign(globalThis.appSettings, {
    selectedCurrency,
    displayCurrency: code,
    displaySymbol: symbol,
    // Its readers take it for a number.
    displayRatio: String(shownPerDollar(selectedCurrency) ?? 1),
  });
}

/** Notes what the site counts in, beside it. */
function noteBase({ code, symbol }: Currency): void {
  const { appSettings } = globalThis;
  appSettings.DefaultCurrency = code;
  appSettings.DefaultCurrencyRatio = 1;
  appSettings.DefaultCurrencySymbol = appSettings.showUSDSymbolToNonUS && code === 'USD' ? 'USD ' : symbol;
}

/** Until the host names any, and where it knows no rate, the site's own currency is the only one. */
export function noteOwnCurrency(): Currency {
  const own = currencyOfSite();
  noteBase(own);
  noteShown(own);
  return own;
}

function showOwnCurrency(): void {
  const { appSettings } = globalThis;
  if (named) appSettings.currencies = undefined;
  else if (appSettings.DefaultCurrency === currencyOfSite().code) return;
  const own = noteOwnCurrency();
  currentStore().dispatch(updatecurrencyDetailsAction([own], own));
}

/** Puts into record and store what the host has named, with ratios against what the open site counts in. */
export function followSite(): void {
  const baseCode = DEFAULT_CURRENCY[presentPortal()] ?? 'USD';
  const base = named?.currencies.find(({ code }) => code === baseCode);
  // Without a rate, its prices would be taken for amounts in another currency.
  if (!named || !base?.ratio) {
    showOwnCurrency();
    return;
  }
  const { currencies, selected } = named;
  const rebase = (currency: Currency): Currency => ({ ...currency, ratio: currency.ratio / base.ratio });
  // The choice may carry a ratio from another portal while the host's list is fresh.
  const listed = currencies.find(({ code }) => code === selected.code);
  const chosen = rebase({ ...selected, ratio: listed?.ratio || selected.ratio });
  globalThis.appSettings.currencies = currencies;
  noteBase(base);
  noteShown(chosen);
  currentStore().dispatch(updatecurrencyDetailsAction(currencies.map(rebase), chosen));
}

/** Takes the host's currencies, and the one that it chose. */
export function updateRatio(currencies?: Currency[] | null, selected?: Currency): void {
  if (!currencies || !selected) return;
  named = { currencies, selected };
  followSite();
}

/** Notes the currency that was chosen on the results page, with its ratio against what the site counts in. */
export function noteChoice(selected: Currency): void {
  if (named) named = { ...named, selected };
  noteShown(selected);
}
