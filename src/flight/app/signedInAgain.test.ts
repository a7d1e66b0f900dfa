import { until } from '../../../test/waiting';
import { pause } from '../../common/async/pause';
import { openCheckout, path, startTestsOnResults } from '../checkout/checkout.fixture';
import { getBookingMidscreenData } from '../checkout/outcome/pollBookingStatus';
import { rebook } from '../checkout/outcome/rebook';
import { purchaseState } from '../checkout/payment/purchaseState';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';

startTestsOnResults();

test('a member who signs in again while a new price is being accepted reaches the confirmation', async () => {
  const { ready, payWithCard, dispatch, state, store, options, callsOf } = await openCheckout({
    cases: 'priceUp',
  });
  const signIn = () => dispatch({ type: LOGIN_USER, userLogin: { PersonId: 7 } });
  signIn();
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  // After an app restart, the purchase is unknown.
  purchaseState(store.getState).purchase = null;
  options.intercept = ({ path: asked }) => (asked.endsWith('/rebook') ? pause(1000) : undefined);
  void dispatch(rebook(0));
  await until(() => callsOf('/rebook').length > 0);
  dispatch({ type: LOGOUT_USER });
  signIn();
  await until(() => path() === '/confirmationnext');
});
