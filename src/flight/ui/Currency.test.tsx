/*
 * Renders prices from a small store and compares the separate texts for sign, whole part, decimals
 * and code. It also checks the short blank after a change of currency.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { Currency } from './Currency';

const dollar = { code: 'USD', symbol: '$', ratio: 1 };
/**
 * The ratio of 2 makes conversion visible: 6.25 becomes 12.50.
 */
const canadian = { code: 'CAD', symbol: '$', ratio: 2 };

/**
 * Returns a function that selects another currency in the same store, so a test can change it
 * after rendering.
 */
function draw(props: ComponentProps<typeof Currency>, first = dollar) {
  const store = configureStore({
    reducer: (state = { currencyDetails: { selectedCurrency: first } }, action) =>
      action.type === 'choose' ? { currencyDetails: { selectedCurrency: action.payload } } : state,
  });
  render(
    <Provider store={store}>
      <Currency {...props} />
    </Provider>,
  );
  return (payload: typeof dollar) => act(() => void store.dispatch({ type: 'choose', payload }));
}

/**
 * Gives the texts in the order they are drawn, or undefined while no price is rendered.
 */
const shown = () =>
  screen
    .queryByTestId('currency-component')
    ?.children.map((text) => (typeof text === 'string' ? text : text.props.children));

// The setting is global and would otherwise leak from one case into the next.
afterEach(() => {
  globalThis.appSettings.showUSDSymbolToNonUS = false;
  jest.useRealTimers();
});

// 999.999 rounds up into a new thousands group, while a whole price is cut, so 12.99 shows 12.
// With the setting on, CAD swaps its sign for a code at the end, but USD keeps its sign.
test.each<[ComponentProps<typeof Currency>, typeof dollar, boolean, string[]]>([
  [{ amount: 1234567.891 }, dollar, true, ['$', '1,234,567', '.89']],
  [{ amount: '999.999' }, dollar, false, ['$', '1,000', '.00']],
  [{ amount: 12.99, isWholePrice: true }, dollar, false, ['$', '12']],
  [{ amount: 6.25, hideSymbol: true }, canadian, false, ['12', '.50']],
  [{ amount: 6.25 }, canadian, false, ['$', '12', '.50']],
  [{ amount: 6.25 }, canadian, true, ['12', '.50', ' CAD']],
])('the price %j in %j is split into the right parts', (props, currency, codeForDollars, parts) => {
  globalThis.appSettings.showUSDSymbolToNonUS = codeForDollars;
  draw(props, currency);
  expect(shown()).toEqual(parts);
});

test('a price is hidden for a moment when the currency changes', () => {
  jest.useFakeTimers();
  const choose = draw({ amount: 5 });
  choose({ code: 'EUR', symbol: '€', ratio: 0.5 });
  expect(shown()).toBeUndefined();
  // 10 ms is the full length of the blank. Then 5 × 0.5 is drawn as 2.50.
  act(() => void jest.advanceTimersByTime(10));
  expect(shown()).toEqual(['€', '2', '.50']);
});
