import { type PriceParts, splitPrice } from '../../common/dollarAndCents';
import { store } from '../store/carStore';
import { getSelectedCurrencySelector } from '../store/selectors';

export { considerCurrencyCodeAsSymbol } from '../../common/dollarAndCents';

/** An amount in the currency that the traveller has chosen at this moment. */
export const getDollarAndCents = (amount = 0): PriceParts =>
  splitPrice(amount, getSelectedCurrencySelector(store.getState()));
