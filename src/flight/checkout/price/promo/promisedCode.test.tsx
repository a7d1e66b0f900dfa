import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, until } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { saveInSessionStorage } from '../../../config/airStorage';
import { applyPromotionalPromoCode, PROMO_CODE_ACCEPTED } from '../../../fare/promotedCode';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { openCheckout, startTestsOnResults } from '../../checkout.fixture';
import { PriceDetails } from '../panel/PriceDetails';
import { applyRedemptionPointV2 } from '../points/applyPoints';
import { REMOVE } from './promoCodeRules';
import { managePromoGiftCode } from './tryPromoCode';

startTestsOnResults();
afterEach(async () => {
  setSignedInPerson(null);
  await saveInSessionStorage(PROMO_CODE_ACCEPTED, null);
});

/** Opens the results as a member, with a promoted code. `codeOn` opens a fare and resolves to the code in its price. */
async function openResults(code = 'WELCOME20') {
  const checkout = await openCheckout();
  const { dispatch, state, open, isChecked } = checkout;
  globalThis.pguid = 'ab-12';
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } });
  dispatch({ type: L.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails: { code, amount: 20 } } });
  return {
    ...checkout,
    use: (typed: string) => dispatch(managePromoGiftCode(typed, globalThis.iLn.PaymentResources)),
    takeUp: () => dispatch(applyPromotionalPromoCode()),
    async codeOn(cid: number) {
      await open('review', cid);
      await until(isChecked);
      await pause(1000);
      return state().airPayment.priceDetails.flightPrice.promoCode;
    },
  };
}

test('a promised promo code applies to each fare unless another one is used or it was removed', async () => {
  const { codeOn, takeUp, use, dispatch, complaints } = await openResults();
  expect(await codeOn(0)).toBe('');
  await use('PC10');
  await takeUp();
  expect(await codeOn(1)).toBe('WELCOME20');
  expect(await codeOn(0)).toBe('PC10');
  await use(REMOVE);
  await codeOn(1);
  expect([await codeOn(0), complaints]).toEqual(['', []]);

  dispatch({ type: LOGOUT_USER });
  expect(await codeOn(2)).toBe('');
});

test('a promised promo code is not applied to a fare paid with points', async () => {
  const { codeOn, takeUp, dispatch, state, callsOf } = await openResults();
  await codeOn(0);
  await dispatch(applyRedemptionPointV2('ADD', 'Air', 20));
  await takeUp();
  await codeOn(1);
  expect(state().airPayment.priceDetails.irPrice.redeemAmount?.Air).toBeGreaterThan(0);
  expect(callsOf('applypromocodeorgiftcard')).toHaveLength(0);
});

test('points redeemed while a promised promo code is being checked replace the code', async () => {
  const { codeOn, takeUp, dispatch, state, options, callsOf } = await openResults();
  let isTried = false;
  options.intercept = async ({ path: asked }) => {
    if (asked.endsWith('applypromocodeorgiftcard') && !isTried) {
      isTried = true;
      await dispatch(applyRedemptionPointV2('ADD', 'Air', 20));
    }
    return undefined;
  };
  await takeUp();
  expect(await codeOn(0)).toBe('');
  expect(state().airPayment.priceDetails.irPrice.redeemAmount?.Air).toBeGreaterThan(0);
  expect(callsOf('applypromocodeorgiftcard').map(({ body }) => body.Code)).toEqual(['WELCOME20', REMOVE]);
});

test.each([
  ['is refused', '', 'SUMMER: This promo code is not valid.'],
  [
    "can't be checked",
    'status500@applypromocodeorgiftcard',
    'SUMMER: We could not check your code. Please try again.',
  ],
])('a promised promo code that %s shows one line of text and no pop-up', async (_case, cases, line) => {
  const { codeOn, takeUp, store, options } = await openResults('SUMMER');
  options.cases = cases;
  await takeUp();
  await codeOn(0);
  render(
    <Provider store={store}>
      <PriceDetails step="review" />
    </Provider>,
  );
  expect(await screen.findByText(line)).toBeTruthy();
  await pause(1000);
  expect(screen.queryByText(globalThis.iLn.PaymentResources.UhOh)).toBeNull();
});
