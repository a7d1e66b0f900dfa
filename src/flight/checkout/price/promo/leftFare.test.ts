import { pause, until } from '../../../../../test/waiting';
import { saveInSessionStorage } from '../../../config/airStorage';
import { PROMO_CODE_ACCEPTED } from '../../../fare/promotedCode';
import { listingActionTypes as L } from '../../../store/listing/listingActionTypes';
import { openCheckout, startTestsOnResults } from '../../checkout.fixture';

startTestsOnResults();
afterEach(() => saveInSessionStorage(PROMO_CODE_ACCEPTED, null));

test('a promo code that could not be checked on one fare shows no error on another that accepts it', async () => {
  const { open, isChecked, state, dispatch, options, callsOf } = await openCheckout();
  await saveInSessionStorage(PROMO_CODE_ACCEPTED, true);
  dispatch({ type: L.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails: { code: 'WELCOME20' } } });
  const codeOn = () => state().airPayment.priceDetails.flightPrice.promoCode;
  await open('review', 1);
  await until(() => codeOn() === 'WELCOME20');
  let release = () => {};
  const held = new Promise((done) => {
    release = () => done('<html>Back soon</html>');
  });
  const path = 'applypromocodeorgiftcard';
  options.intercept = ({ path: asked }) => (asked.endsWith(path) ? held : undefined);
  const tries = callsOf(path).length;
  await open('review');
  await until(() => callsOf(path).length > tries);
  options.intercept = undefined;
  await open('review', 1);
  await until(isChecked);
  release();
  await pause(1000);
  expect([codeOn(), state().airPayment.promoData.promoErrorMessage]).toEqual(['WELCOME20', '']);
});
