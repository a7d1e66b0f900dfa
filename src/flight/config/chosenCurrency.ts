import { WAITING_TIMEOUT_MS } from '../../common/createHttpClient';
import { DEFAULT_CURRENCY } from '../../common/tables/portals';
import type { Currency } from '../../platform/globals';
import { currentStore, type FlightStore } from './appServices';
import { siteApi } from './siteApi';

export const updatecurrencyDetailsAction = (currencies?: Currency[] | null, selectedCurrency?: Currency) => ({
  type: 'UPDATE_CURRENCY',
  payload: { currencies, selectedCurrency },
});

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

type CurrencyAnswer = { Data?: { ratio?: number; symbol?: string | null } };

/** Asks the site to switch the currency and takes over the ratio that it answers. */
export const onCurrencyChange =
  (code: string) => async (dispatch: FlightStore['dispatch'], getState: FlightStore['getState']) => {
    const { currencies } = getState().currencyDetails;
    const { data } = await siteApi().post<CurrencyAnswer>(
      `${globalThis.URL_PREFIX}/appsetting/currency/set`,
      { CurrencyCode: code },
      { timeout: WAITING_TIMEOUT_MS },
    );
    const { ratio, symbol } = data?.Data ?? {};
    if (ratio)
      dispatch(
        updatecurrencyDetailsAction(currencies, { code, ratio, symbol: (symbol ?? '').toUpperCase() }),
      );
  };

export default { updatecurrencyDetailsAction, onCurrencyChange };
