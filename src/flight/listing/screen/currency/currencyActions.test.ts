import { connectServices } from '../../../../../test/standIn';
import { pause } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch } from '../../../store';
import { updateCurrencySelected } from './currencyActions';

test.each([
  ['the newer choice, even if its response comes first', 'GBP', { GBP: true, EUR: true }],
  ['the earlier choice when the newer one fails after it', 'EUR', { EUR: true, GBP: false }],
  ['the earlier choice when the newer one fails before it', 'CAD', { GBP: false, CAD: true }],
])('prices follow %s', async (_, shown, answers: Record<string, boolean>) => {
  const answer: Record<string, () => void> = {};
  connectServices({
    intercept: ({ body: { CurrencyCode } }) =>
      new Promise((accept, refuse) => {
        const code = String(CurrencyCode);
        answer[code] = () =>
          answers[code] ? accept({ Data: { ratio: 0.8 } }) : refuse(new Error('Timeout'));
      }),
  });
  const dispatch = nativeStore().store.dispatch as FlightDispatch;
  // GBP is always selected last.
  for (const code of Object.keys(answers).sort()) {
    dispatch(updateCurrencySelected(code)).catch(() => {});
    await pause();
  }
  for (const code of Object.keys(answers)) {
    answer[code]!();
    await pause();
  }
  expect(globalThis.appSettings.selectedCurrency?.code).toBe(shown);
});
