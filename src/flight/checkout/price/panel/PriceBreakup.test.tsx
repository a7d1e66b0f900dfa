import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../../test/waiting';
import { useTextScale } from '../../../../platform/textScale';
import { openCheckout } from '../../checkout.fixture';
import { PriceDetails } from './PriceDetails';

jest.mock('../../../../platform/textScale', () => ({ useTextScale: jest.fn() }));

beforeEach(stopClock);

const withoutRows = (_: unknown, answer: unknown) =>
  answer && JSON.parse(JSON.stringify(answer, (key, value) => (key === 'priceBreakUp' ? [] : value)));

// Large text leaves no room for columns, so the headings move into the rows.
test.each([1, 3])(
  'a price without rows still has a link to taxes and fees, with text %d times as large',
  async (scale) => {
    jest.mocked(useTextScale).mockReturnValue(scale);
    const { open, isChecked, store } = await openCheckout({ intercept: withoutRows });
    await open('review');
    await until(isChecked);
    render(
      <Provider store={store}>
        <PriceDetails step="review" />
      </Provider>,
    );
    const { Travelers, TaxesFees } = globalThis.iLn.PaymentResources;
    expect(await screen.findByText(Travelers)).toBeTruthy();
    expect(screen.getByRole('link', { name: TaxesFees })).toBeTruthy();
  },
);

test.each([
  ['an error', { Message: 'The service could not answer.', Data: null }],
  ['unnamed taxes', { 0: { PaxType: 'Adult', TaxBreakups: [{}] } }],
])('a tax response with %s shows a link to the page that explains the taxes', async (_case, answer) => {
  jest.mocked(useTextScale).mockReturnValue(1);
  const path = 'TaxBreakupDetails';
  const { open, callsOf, store } = await openCheckout({
    intercept: (request) => (request.path.endsWith(path) ? answer : undefined),
  });
  await open('review');
  await until(() => callsOf(path).length > 0);
  await pause();
  render(
    <Provider store={store}>
      <PriceDetails step="review" />
    </Provider>,
  );
  expect(await screen.findByRole('link', { name: globalThis.iLn.PaymentResources.TaxesFees })).toBeTruthy();
});
