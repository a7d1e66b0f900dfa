import { updatecurrencyDetailsAction } from '../../../config/chosenCurrency';
import type { FlightThunk } from '../../../store';
import { setFrenchCanadianSymbol } from './currencyActions';

/** Puts the host's currencies into the store. */
export const getCurrencyData = (): FlightThunk => (dispatch) => {
  const { appSettings } = globalThis;
  const { selectedCurrency, currencies } = appSettings;
  setFrenchCanadianSymbol(selectedCurrency);
  if (!currencies) {
    appSettings.DefaultCurrency ||= selectedCurrency.code;
    appSettings.DefaultCurrencySymbol ||= selectedCurrency.symbol;
  }
  dispatch(updatecurrencyDetailsAction(currencies ?? [selectedCurrency], selectedCurrency));
};
