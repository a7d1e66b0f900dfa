import { connectServices } from '../../../test/standIn';
import { createCookie } from '../../common/deviceCookies';
import { nativeStore } from '../app/nativeStore';
import type { FlightDispatch } from '../store';
import { LOGIN_USER } from '../store/session';
import { signUp } from './fareAlertSignUp';

const route = { origin: 'LAX', destination: 'JFK', fromDate: '2099-11-15', toDate: '' };
const EMAIL = 'sam@mail.example';

function open() {
  const { store } = nativeStore();
  return { ...connectServices(), store, dispatch: store.dispatch as FlightDispatch };
}

test('an alert is told to marketing and to the search; with a booking only the newsletter is', async () => {
  const { store, dispatch, callsOf } = open();
  await createCookie('culture', 'es-US');
  await dispatch(signUp(EMAIL, 13, route, 1, '', true, true));
  expect(callsOf('Subscription/Newsletter').map(({ body }) => body)).toEqual([
    {
      IsActive: true,
      SubscriptionData: expect.objectContaining({
        Lastname: 'Anonymous',
        ddress1: '',
        CampaignId: '5',
        PageCategory: 'PaymentPage',
        PageComponent: 'native-flighttravellerstep-es',
      }),
    },
  ]);
  expect(callsOf('Subscription/DealAlert')).toEqual([]);
  const { promoCode } = store.getState().airListing;
  expect([promoCode.isNewsletterSignUp, promoCode.isFareAlertSignUp]).toEqual([true, undefined]);

  await dispatch(signUp(EMAIL, 2, route, 1, 'AUG20'));
  expect(callsOf('Subscription/DealAlert')[0]!.body).toMatchObject({
    PageCategory: 'mWeb_Listings_BellIcon',
    PageComponent: 'mWeb_Listings_BellIcon_native-es',
  });
  expect(callsOf('farealertsignup').map(({ body }) => body)).toEqual([
    `{'sid':0,'listingPromoCode':'AUG20','userInfo':{"email":"${EMAIL}"}}`,
  ]);
});

test('members sign up their own address alone', async () => {
  const { dispatch, callsOf } = open();
  dispatch({ type: LOGIN_USER, userLogin: { email: 'Sam@mail.example' } });
  await dispatch(signUp('ann@mail.example', 4, route, 1, ''));
  expect(callsOf('Subscription/DealAlert')).toEqual([]);
  await dispatch(signUp(EMAIL, 4, route, 1, ''));
  expect(callsOf('Subscription/DealAlert')).toHaveLength(1);
  expect(callsOf('farealertsignup')).toEqual([]);
});
