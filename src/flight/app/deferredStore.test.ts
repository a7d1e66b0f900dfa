import { updateSettings } from '../../entry/hostSettings';
import { store } from './store';

test('currencies that the host sets before the store exists are applied in order', () => {
  const currencies = ['USD', 'CAD', 'MXN'].map((code) => ({ code, symbol: '$', ratio: 1 }));
  updateSettings('currency', currencies, currencies[1]);
  updateSettings('currency', currencies, currencies[2]);
  const chosen = () => store.getState().currencyDetails.selectedCurrency.code;
  expect(chosen()).toBe('MXN');
  updateSettings('currency', currencies, currencies[0]);
  expect(chosen()).toBe('USD');
});
