import { sessionHasEnded } from '../../../../common/createHttpHooks';
import { presentPortal } from '../../../../common/tables/portals';
import type { Currency } from '../../../../platform/globals';
import { appsettingApi, settingApi } from '../../../config/apiClients';
import { noteChoice, updatecurrencyDetailsAction } from '../../../config/chosenCurrency';
import type { FlightThunk } from '../../../store';
import { tellNotTaken } from '../../../ui/tellFailure';

type CurrencyAnswer = { Data?: { ratio?: number; symbol?: string | null } | null };

const CANADIAN = 'C$';
const FRENCH_CANADIAN = '$ CA';

/**
 * For hosts that write prices themselves and ask for it: the Canadian dollar's sign in their list and settings. The
 * app's own prices are written by `common/prices.ts`.
 */
export function nameHostsDollarInFrench(selected: Currency): void {
  const { appSettings } = globalThis;
  if (!appSettings.DisplayFrCaSymbol || selected.symbol !== CANADIAN) return;
  selected.symbol = FRENCH_CANADIAN;
  appSettings.displaySymbol = FRENCH_CANADIAN;
  appSettings.DefaultCurrencySymbol = FRENCH_CANADIAN;
  for (const currency of appSettings.currencies ?? []) {
    if (currency.symbol === CANADIAN) currency.symbol = FRENCH_CANADIAN;
  }
}

/** Numbers the choices: the last one sent, and the newest that the service has accepted. */
const choices = { sent: 0, accepted: 0 };

/** Tells the settings service which currency was chosen and shows all prices in it. */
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
    const tell = tellNotTaken('The currency was not changed');
    const { data } = await client()
      .post<CurrencyAnswer>('currency/set', { CurrencyCode })
      .catch((error) => {
        if (isLatest()) tell(error);
        throw error;
      });
    const { ratio, symbol } = data?.Data ?? {};
    // A ratio stands against what its site counts in.
    if (presentPortal() !== portal || turn < choices.accepted) return;
    if (!ratio) {
      if (isLatest() && !sessionHasEnded(data)) tell('The service named no ratio');
      return;
    }
    // An earlier choice counts until a newer one is accepted, which may fail.
    choices.accepted = turn;

    const { appSettings } = globalThis;
    const selected: Currency = { code: CurrencyCode, ratio, symbol: (symbol ?? '').toUpperCase() };
    nameHostsDollarInFrench(selected);
    if (appSettings.showUSDSymbolToNonUS && selected.code === 'USD' && selected.symbol === '$') {
      selected.symbol = 'USD ';
    }
    noteChoice(selected);
    dispatch({ type: 'CURRENCY_UPDATE', payload: CurrencyCode });
    dispatch(updatecurrencyDetailsAction(appSettings.currencies, selected));
  };
