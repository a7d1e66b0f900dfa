import { sessionHasEnded } from '../../../../common/createHttpHooks';
import { presentPortal } from '../../../../common/tables/portals';
import type { Currency } from '../../../../platform/globals';
import { appsettingApi, settingApi } from '../../../config/apiClients';
import { recordCurrencyChoice, updatecurrencyDetailsAction } from '../../../config/chosenCurrency';
import type { FlightThunk } from '../../../store';
import { logAndShowFailure } from '../../../ui/showFailure';

type CurrencyAnswer = { Data?: { ratio?: number; symbol?: string | null } | null };

const CANADIAN = 'C$';
const FRENCH_CANADIAN = '$ CA';

/**
 * Uses the French sign of the Canadian dollar in the host's list and settings. Only for hosts that format prices
 * themselves and set `DisplayFrCaSymbol`. The app's own prices are formatted by `common/prices.ts`.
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
    const portal = presentPortal();
    const turn = ++choices.sent;
    const isLatest = () => turn === choices.sent;
    const tell = logAndShowFailure('The currency was not changed');
    const { data } = await client()
      .post<CurrencyAnswer>('currency/set', { CurrencyCode })
      .catch((error) => {
        if (isLatest()) tell(error);
        throw error;
      });
    const { ratio, symbol } = data?.Data ?? {};
    // The ratio is relative to the base currency of the portal that was asked.
    if (presentPortal() !== portal || turn < choices.accepted) return;
    if (!ratio) {
      if (isLatest() && !sessionHasEnded(data)) tell('The service named no ratio');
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
