import { type PriceParts, splitPrice } from '../../common/money/prices';
import { getSelectedCurrencySelector } from '../store/carSelectors';
import { store } from '../store/carStore';

export { considerCurrencyCodeAsSymbol } from '../../common/money/prices';

/** Splits an amount in the currently selected currency for display. */
export const getDollarAndCents = (amount = 0): PriceParts =>
  splitPrice(amount, getSelectedCurrencySelector(store.getState()));
