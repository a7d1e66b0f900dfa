import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { stopClock, until } from '../../../../../test/waiting';
import { useTextScale } from '../../../../platform/textScale';
import { openCheckout } from '../../checkout.fixture';
import { PriceDetails } from './PriceDetails';

jest.mock('../../../../platform/textScale', () => ({ useTextScale: jest.fn() }));

beforeEach(stopClock);

const withoutRows = (_: unknown, answer: unknown) =>
  answer && JSON.parse(JSON.stringify(answer, (key, value) => (key === 'priceBreakUp' ? [] : value)));

// Large texts have no room for columns: there the rows bear the headings.
test.each([1, 3])(
  'a price without rows still leads to taxes and fees, with texts %d times as large',
  async (scale) => {
    jest.mocked(useTextScale).mockReturnValue(scale);
    const { open, isChecked, store } = await openCheckout({ meanwhile: withoutRows });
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
