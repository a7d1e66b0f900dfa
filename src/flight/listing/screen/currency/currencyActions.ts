import { sessionHasEnded } from '../../../../common/http/createHttpHooks';
import { currentPortal } from '../../../../common/tables/portals';
import type { Currency } from '../../../../platform/globals';
import { appsettingApi, settingApi } from '../../../config/apiClients';
import { recordCurrencyChoice, updatecurrencyDetailsAction } from '../../../config/chosenCurrency';
import type { FlightThunk } from '../../../store';
import { logAndShowFailure } from '../../../ui/showFailure';

type CurrencyAnswer = { Data?: { ratio?: number; symbol?: string | null } | null };

const CANADIAN = 'C$';
const FRENCH_CANADIAN = '$ CA';

/**
 * Replaces the sign "C$" of the selected currency with the French "$ CA", also in the host's list and settings. Only if
 * the host has set `DisplayFrCaSymbol`.
 */
export function setFrenchCanadianSymbol(selected: Currency): void {
  const { appSettings } = globalThis;
  if (!appSettings.DisplayFrCaSymbol || selected.symbol !== CANADIAN) return;
  selected.symbol = FRENCH_CANADIAN;
  appSettings.displaySymbol = FRENCH_CANADIAN;
  appSettings.DefaultCurrencySymbol = FRENCH_CANADIAN;
  for (const currency of appSettings.currencies ?? []) {
    if (currency.symbol === CANADIAN) currency.symbol = FRENCH_CANADIAN;
  }
}

/** Number of the last currency change sent, and of the newest one that the service accepted. */
const choices = { sent: 0, accepted: 0 };

/** Sends the chosen currency to the settings service and shows all prices in it. */
export const updateCurrencySelected =
  (CurrencyCode: string): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!CurrencyCode) return;
    const client = globalThis.torvikSetting.ApplicationSettings.enabledSettingAPI
      ? settingApi
      : appsettingApi;
    const portal = currentPortal();
    const turn = ++choices.sent;
    const isLatest = () => turn === choices.sent;
    const showCurrencyError = logAndShowFailure('Failed to change the currency');
    const { data } = await client()
      .post<CurrencyAnswer>('currency/set', { CurrencyCode })
      .catch((error) => {
        if (isLatest()) showCurrencyError(error);
        throw error;
      });
    const { ratio, symbol } = data?.Data ?? {};
    // The ratio is relative to the base currency of the portal that was asked.
    if (currentPortal() !== portal || turn < choices.accepted) return;
    if (!ratio) {
      if (isLatest() && !sessionHasEnded(data)) showCurrencyError('The service returned no exchange rate');
      return;
    }
    // An earlier choice stays in effect until the service accepts a newer one.
    choices.accepted = turn;

    const { appSettings } = globalThis;
    const selected: Currency = { code: CurrencyCode, ratio, symbol: (symbol ?? '').toUpperCase() };
    setFrenchCanadianSymbol(selected);
    if (appSettings.showUSDSymbolToNonUS && selected.code === 'USD' && selected.symbol === '$') {
      selected.symbol = 'USD ';
    }
    recordCurrencyChoice(selected);
    dispatch({ type: 'CURRENCY_UPDATE', payload: CurrencyCode });
    dispatch(updatecurrencyDetailsAction(appSettings.currencies, selected));
  };
