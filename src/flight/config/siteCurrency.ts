import { WAITING_TIMEOUT_MS } from '../../common/http/createHttpClient';
import type { FlightStore } from './appServices';
import { updatecurrencyDetailsAction } from './chosenCurrency';
import { siteApi } from './siteApi';

type CurrencyAnswer = { Data?: { ratio?: number; symbol?: string | null } };

/** Asks the site to switch the currency, and stores the ratio that it returns. */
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
