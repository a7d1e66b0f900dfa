import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { connectServices } from '../../../../../test/standIn';
import { pause, until } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import { CurrencyChange } from './CurrencyChange';

function open() {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  globalThis.appSettings.currencies = ['USD', 'EUR', 'GBP'].map((code) => ({ code, symbol: code, ratio: 1 }));
  render(
    <Provider store={nativeStore().store}>
      <CurrencyChange isVisible setVisible={() => {}} />
    </Provider>,
  );
  const choose = (index: number) => {
    fireEvent.press(screen.getByTestId(`selectCta_${index}`));
    fireEvent.press(screen.getByTestId('changeCta'));
    return act(() => pause());
  };
  return { alert, choose };
}

test.each([['status500'], ['']])('a currency change that fails shows a message: "%s"', async (cases) => {
  connectServices({ cases, intercept: () => (cases ? undefined : { Data: null }) });
  const { alert, choose } = open();
  await choose(1);
  await until(() => alert.mock.calls.length > 0);
  expect(alert.mock.calls[0]![1]).toBe(globalThis.iLn.ListingResources.FilterNotApplied);
});

test('a currency change that fails after a later one has succeeded shows no message', async () => {
  let fail = () => {};
  const held = new Promise((_, reject) => {
    fail = () => reject(new Error('Timeout'));
  });
  connectServices({ intercept: ({ body }) => (body.CurrencyCode === 'EUR' ? held : { Data: { ratio: 2 } }) });
  const { alert, choose } = open();
  await choose(1);
  await choose(2);
  fail();
  await act(() => pause());
  expect(globalThis.appSettings.displayCurrency).toBe('GBP');
  expect(alert).not.toHaveBeenCalled();
});
