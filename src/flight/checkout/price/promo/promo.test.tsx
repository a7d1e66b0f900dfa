import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { kinds } from '../../../../../services/offers/kinds';
import { stopClock, until } from '../../../../../test/waiting';
import { parameterizedString } from '../../../../common/text/placeholders';
import { promoCodeTexts as frenchCodes } from '../../../../data/resources/fr-ca/PromoCodes';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../../config/airStorage';
import { createNativeReducer } from '../../../store';
import { openCheckout } from '../../checkout.fixture';
import { PriceDetails } from '../panel/PriceDetails';

const promotion = (code: string, text: string) => ({
  code,
  amount: 20,
  category: 'domestic',
  content: { 'en-us': { text } },
});

/** Renders the review page's price panel, with a host that has promotions. */
async function openPrice(options: Parameters<typeof openCheckout>[0] = {}) {
  const checkout = await openCheckout(options);
  await checkout.open('review');
  await until(checkout.isChecked);
  const { store } = checkout;
  const listingPromoData = [promotion('APP10', 'First ## ## off'), promotion('WELCOME20', 'Welcome')];
  const globalSettingsReducer = (state = { listingPromoData }) => state;
  store.replaceReducer(createNativeReducer({ globalSettingsReducer } as never) as never);
  render(
    <Provider store={store}>
      <PriceDetails step="review" />
    </Provider>,
  );
  const apply = (code: string) => {
    fireEvent.changeText(screen.getByTestId('promo-code'), code);
    fireEvent.press(screen.getByTestId('apply-code'));
  };
  return { ...checkout, apply };
}

beforeEach(async () => {
  stopClock();
  await saveInLocalStorage('app10_applied', null);
  await saveInLocalStorage('loyal10_applied', null);
});

test.each([
  ['BAD', 'Invalid promo code.', 'Apply Code: APP10', []],
  ['welcome20x', 'Invalid promo code.', 'Apply Code: APP10', []],
  [
    'app10',
    'This coupon code is only applicable for your 1st app booking.',
    'Apply Code: WELCOME20',
    ['app10_applied'],
  ],
  [
    'ONCE20',
    'This coupon code is applicable only once per user.',
    'Apply Code: APP10',
    ['app10_applied', 'loyal10_applied'],
  ],
  ['LOYAL10', 'Please sign in to apply this coupon code.', 'Sign In', []],
])('the promo code %s is refused with the message: %s', async (code, headline, button, used) => {
  const { apply, state } = await openPrice({ cases: 'bookedBefore' });
  apply(code);
  expect(await screen.findByText(headline)).toBeTruthy();
  expect(screen.getByText(button)).toBeTruthy();
  expect(screen.getByTestId('promo-code').props.value).toBe('');
  const keys = ['app10_applied', 'loyal10_applied'];
  const stored = await Promise.all(keys.map((key) => getDataFromLocalStorage(key)));
  expect(keys.filter((_, index) => stored[index])).toEqual(used);
  fireEvent.press(screen.getByText(button));
  await waitFor(() => expect(screen.queryByText(headline)).toBeNull());
  if (button === 'Apply Code: WELCOME20') {
    await until(() => state().airPayment.priceDetails.flightPrice.promoCode === 'WELCOME20');
  }
});

test.each([
  ['LOYAL10', frenchCodes.SignInForCode, frenchCodes.SignInForOffer],
  ['', frenchCodes.PromoErrorMessage1, parameterizedString(frenchCodes.ApplyCodeNamed!, 'APP10')],
])(
  'the French pop-up shows the right reason and button when the promo code "%s" is refused',
  async (code, headline, button) => {
    const PaymentResources = { ...globalThis.iLn.PaymentResources, ...frenchCodes };
    const inFrench = Object.assign(Object.create(globalThis.iLn), { PaymentResources });
    const language = jest.replaceProperty(globalThis, 'iLn', inFrench);
    const { apply } = await openPrice();
    apply(code);
    const sheet = within(await screen.findByLabelText(frenchCodes.UhOh!));
    const told = [headline, button].filter((text) => sheet.queryByText(text!));
    language.restore();
    expect(told).toEqual([headline, button]);
  },
);

test.each([
  [92, true],
  [91, false],
])('site %s has a field for promo codes: %s', async (site, isTaken) => {
  const there = jest.replaceProperty(globalThis, 'PORTAL_ID', site);
  await openPrice();
  expect(Boolean(screen.queryByTestId('promo-code'))).toBe(isTaken);
  there.restore();
});

test.each([
  ['true', true],
  ['missing', undefined],
])('a gift card needs an email address when EnableGiftCard is %s', async (_, EnableGiftCard) => {
  const { callsOf, state } = await openPrice({
    intercept: ({ path }, answer) => {
      const { PriceDetails: price } = (answer as { Data?: { PriceDetails?: object } }).Data ?? {};
      if (path.endsWith('getpayment')) Object.assign(price!, { EnableGiftCard });
      return undefined;
    },
  });
  fireEvent.changeText(screen.getByTestId('promo-code'), 'gc0');
  fireEvent.changeText(screen.getByTestId('promoCodeGiftCardEmail'), 'sam@');
  fireEvent.press(screen.getByTestId('apply-code'));
  expect(await screen.findByText(globalThis.iLn.PaymentResources.EmailAddress)).toBeTruthy();
  expect(callsOf('applypromocodeorgiftcard')).toHaveLength(0);
  fireEvent.changeText(screen.getByTestId('promoCodeGiftCardEmail'), 'sam@my-mail.example');
  fireEvent.press(screen.getByTestId('apply-code'));
  expect(await screen.findByText('Invalid gift card')).toBeTruthy();
  expect(screen.queryByText('Uh oh!')).toBeNull();

  fireEvent.changeText(screen.getByTestId('promo-code'), 'gc12');
  fireEvent.press(screen.getByTestId('apply-code'));
  await until(() => state().airPayment.priceDetails.flightPrice.giftCardAmount === 25);
  expect(await screen.findByText('Remove')).toBeTruthy();
  expect(screen.queryByTestId('promo-code')).toBeNull();
});

test('applying and removing a promo code is reported to the host', async () => {
  const addQXAttribute = jest.fn();
  globalThis.NativeUtility = { addQXAttribute } as never;
  const { apply } = await openPrice();
  apply('WELCOME20');
  fireEvent.press(await screen.findByText(globalThis.iLn.PaymentResources.Remove));
  globalThis.NativeUtility = undefined;
  expect(addQXAttribute.mock.calls).toEqual([
    ['promocode_applied', true],
    ['promocode_applied', false],
  ]);
});

test('a second press of "apply" shows no error while the promo code is being checked', async () => {
  const { apply, callsOf, options, state } = await openPrice();
  let answer = () => {};
  const asked = new Promise<void>((resolve) => {
    answer = resolve;
  });
  options.intercept = ({ path }) => (path.endsWith('applypromocodeorgiftcard') ? asked : undefined);
  apply('WELCOME20');
  fireEvent.press(screen.getByTestId('apply-code'));
  await until(() => callsOf('applypromocodeorgiftcard').length > 0);
  answer();
  await until(() => state().airPayment.priceDetails.flightPrice.promoCode === 'WELCOME20');
  expect(state().airPayment.promoData.promoErrorMessage).toBe('');
  expect(screen.queryByText('Uh oh!')).toBeNull();
});

test.each([
  ['no code', { promoCode: null }, 'Promo code is applied - '],
  ['a number as the code', { promoCode: 2025 }, '2025 is applied - '],
  ['no discount', { promoDiscount: null }, 'PC10 is applied - '],
  ['an empty card fee', { CardFeeList: [null] }, 'PC10 is applied - '],
])('a promo code is applied even if its response has %s', async (_, change, words) => {
  const { apply, state } = await openPrice({
    intercept: ({ path }, answer) => {
      if (path.endsWith('applypromocodeorgiftcard')) Object.assign((answer as { Data: object }).Data, change);
      return undefined;
    },
  });
  apply('PC10');
  expect(await screen.findByText(words)).toBeTruthy();
  expect(screen.queryByText(/NaN|null|undefined/)).toBeNull();
  expect(state().airPayment.priceDetails.flightPrice.CardFeeList).not.toContain(null);
});

test('a promo code that could not be checked returns to its field with a message', async () => {
  const { apply } = await openPrice({ cases: 'noAnswer@applypromocodeorgiftcard' });
  apply('WELCOME20');
  expect(screen.getByTestId('promo-code').props.value).toBe('');
  expect(await screen.findByText(globalThis.iLn.PaymentResources.CodeNotChecked)).toBeTruthy();
  expect(screen.getByTestId('promo-code').props.value).toBe('WELCOME20');
  expect(screen.queryByText('Uh oh!')).toBeNull();
});

test('a fare without an agency fee refuses promo codes because it is already the best deal', async () => {
  const { apply } = await openPrice({ XmlId: kinds.noAgencyFee });
  apply('BAD');
  expect(await screen.findByText(/^Promo code on this deal is not allowed/)).toBeTruthy();
  expect(screen.getByText(globalThis.iLn.PaymentResources.BestDeal)).toBeTruthy();
  expect(screen.queryByTestId('apply-other-code')).toBeNull();
});
