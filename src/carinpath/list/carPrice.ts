import { type PriceParts, splitPrice } from '../../common/prices';
import { getSelectedCurrencySelector } from '../store/carSelectors';
import { store } from '../store/carStore';

export { considerCurrencyCodeAsSymbol } from '../../common/prices';

/** An amount in the currency that the traveller has chosen at this moment. */
export const getDollarAndCents = (amount = 0): PriceParts =>
  splitPrice(amount, getSelectedCurrencySelector(store.getState()));
