import { connectServices } from '../../../../../test/standIn';
import { pause } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch } from '../../../store';
import { updateCurrencySelected } from './currencyActions';

test('prices stand in the currency that was chosen last, whichever answer comes first', async () => {
  const answers: (() => void)[] = [];
  connectServices({
    meanwhile: () =>
      new Promise((resolve) => answers.push(() => resolve({ Data: { ratio: 0.8, symbol: '£' } }))),
  });
  const dispatch = nativeStore().store.dispatch as FlightDispatch;
  for (const code of ['EUR', 'GBP']) {
    void dispatch(updateCurrencySelected(code));
    await pause();
  }
  for (const answer of answers.reverse()) {
    answer();
    await pause();
  }
  expect(globalThis.appSettings.selectedCurrency?.code).toBe('GBP');
});
