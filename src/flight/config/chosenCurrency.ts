import { DEFAULT_CURRENCY } from '../../common/tables/portals';
import type { Currency } from '../../platform/globals';
import { currentStore } from './appServices';

export const updatecurrencyDetailsAction = (currencies?: Currency[] | null, selectedCurrency?: Currency) => ({
  type: 'UPDATE_CURRENCY',
  payload: { currencies, selectedCurrency },
});

/** What prices are shown in until the host or the services say otherwise. */
export function currencyOfSite(): Currency {
  const { defaultCurrencySymbol, defaultCurrency } = globalThis.torvikSetting?.ApplicationSettings ?? {};
  return { symbol: defaultCurrencySymbol || '$', code: defaultCurrency || 'USD', ratio: 1 };
}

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

  const { appSettings } = globalThis;
  if (base?.ratio && appSettings) {
    appSettings.selectedCurrency = choice;
    appSettings.DefaultCurrency = baseCode;
    appSettings.DefaultCurrencyRatio = 1;
    appSettings.DefaultCurrencySymbol =
      appSettings.showUSDSymbolToNonUS && baseCode === 'USD' ? 'USD ' : base.symbol;
  }
  currentStore().dispatch(updatecurrencyDetailsAction(rebased, choice));
}
