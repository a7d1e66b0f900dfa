import { Alert } from 'react-native';
import { connectServices } from '../../../test/standIn';
import { createCookie } from '../../common/deviceCookies';
import { tellWhoIsSignedIn } from '../../common/person';
import { nativeStore } from '../app/nativeStore';
import type { FlightDispatch } from '../store';
import { listingActionTypes as L } from '../store/listing/listingActionTypes';
import { LOGIN_USER } from '../store/session';
import { subscribe } from './fareAlertSignUp';
import { recallSignUp } from './rememberedSignUp';

const route = { origin: 'LAX', destination: 'JFK', fromDate: '2099-11-15', toDate: '' };
const EMAIL = 'sam@mail.example';

function open() {
  const { store } = nativeStore();
  return { ...connectServices(), store, dispatch: store.dispatch as FlightDispatch };
}

type Opened = ReturnType<typeof open>;

test('an alert is told to marketing and to the search; with a booking only the newsletter is', async () => {
  const { store, dispatch, callsOf } = open();
  await createCookie('culture', 'es-US');
  await dispatch(subscribe({ email: EMAIL, type: 13, route, newsletterOnly: true }));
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

  await dispatch(subscribe({ email: EMAIL, type: 2, route, listingPromoCode: 'AUG20' }));
  expect(callsOf('Subscription/DealAlert')[0]!.body).toMatchObject({
    PageCategory: 'mWeb_Listings_BellIcon',
    PageComponent: 'mWeb_Listings_BellIcon_native-es',
  });
  expect(callsOf('farealertsignup').map(({ body }) => body)).toEqual([
    `{'sid':0,'listingPromoCode':'AUG20','userInfo':{"email":"${EMAIL}"}}`,
  ]);

  // Neither the newsletter nor a new start of the app takes the alert away.
  const hasAlert = () => store.getState().airListing.promoCode.isFareAlertSignUp;
  await dispatch(subscribe({ email: EMAIL, type: 13, route, newsletterOnly: true }));
  expect(hasAlert()).toBe(true);
  store.dispatch({ type: L.RESET_LISTING });
  await dispatch(recallSignUp(0));
  expect(hasAlert()).toBe(true);
});

test('members sign up their own address alone', async () => {
  const { dispatch, callsOf } = open();
  dispatch({ type: LOGIN_USER, userLogin: { email: 'Sam@mail.example' } });
  await dispatch(subscribe({ email: 'ann@mail.example', type: 4, route }));
  expect(callsOf('Subscription/DealAlert')).toEqual([]);
  await dispatch(subscribe({ email: EMAIL, type: 4, route }));
  expect(callsOf('Subscription/DealAlert')).toHaveLength(1);
  expect(callsOf('farealertsignup')).toEqual([]);
});

test.each([
  ['somebody else has signed in', () => tellWhoIsSignedIn({ PersonId: 8, Email: 'ann@mail.example' })],
  [
    'another search is on show',
    ({ dispatch }: Opened) => dispatch({ type: L.UPDATE_LISTING, payload: { listingData: { sid: 42 } } }),
  ],
])('an alert that is set when %s is not taken for his', async (_name, goOn) => {
  tellWhoIsSignedIn({ PersonId: 7, Email: EMAIL });
  const opened = open();
  opened.dispatch({ type: L.UPDATE_LISTING, payload: { listingData: { sid: 41 } } });
  opened.options.meanwhile = ({ path }) => {
    if (path.includes('DealAlert')) goOn(opened);
    return undefined;
  };
  await opened.dispatch(subscribe({ email: EMAIL, type: 2, route }));
  expect(opened.callsOf('Subscription/DealAlert')).toHaveLength(1);
  expect(opened.store.getState().airListing.promoCode.isNewsletterSignUp).toBeFalsy();
  tellWhoIsSignedIn(null);
});

const notSet = [['', globalThis.iLn.ListingResources.FareAlertFailed]];
test.each([
  ['the bell', 2, { cases: 'status500@DealAlert' }, notSet],
  ['the bell, in a network that wants a sign-in', 2, { meanwhile: () => '<html>Wi-Fi</html>' }, notSet],
  ['a search that has grown old, which goes on anyway', 4, { cases: 'status500@DealAlert' }, []],
])('an alert that is not set is told to who asked at %s', async (_place, type, answers, told) => {
  const notice = jest.spyOn(Alert, 'alert').mockImplementation();
  const { dispatch, options } = open();
  Object.assign(options, answers);
  await expect(dispatch(subscribe({ email: EMAIL, type, route }))).rejects.toThrow();
  expect(notice.mock.calls.map(([title, text]) => [title, text])).toEqual(told);
  notice.mockRestore();
});
