import { Alert } from 'react-native';
import { connectServices } from '../../../test/standIn';
import { setSignedInPerson } from '../../common/person';
import { createCookie } from '../../common/storage/deviceCookies';
import { nativeStore } from '../app/nativeStore';
import type { FlightDispatch } from '../store';
import { listingActionTypes as L } from '../store/listing/listingActionTypes';
import { LOGIN_USER } from '../store/session';
import { subscribe } from './fareAlertSignUp';
import { restoreSignUp } from './rememberedSignUp';

const route = { origin: 'LAX', destination: 'JFK', fromDate: '2099-11-15', toDate: '' };
const EMAIL = 'sam@mail.example';

function open() {
  const { store } = nativeStore();
  return { ...connectServices(), store, dispatch: store.dispatch as FlightDispatch };
}

type Opened = ReturnType<typeof open>;

test('a sign-up in the checkout covers only the newsletter, and one in the results also a fare alert', async () => {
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

  // Neither a newsletter sign-up nor an app restart removes the alert.
  const hasAlert = () => store.getState().airListing.promoCode.isFareAlertSignUp;
  await dispatch(subscribe({ email: EMAIL, type: 13, route, newsletterOnly: true }));
  expect(hasAlert()).toBe(true);
  store.dispatch({ type: L.RESET_LISTING });
  await dispatch(restoreSignUp(0));
  expect(hasAlert()).toBe(true);
});

test('a member can set a fare alert only for their own email address', async () => {
  const { dispatch, callsOf } = open();
  dispatch({ type: LOGIN_USER, userLogin: { email: 'Sam@mail.example' } });
  await dispatch(subscribe({ email: 'ann@mail.example', type: 4, route }));
  expect(callsOf('Subscription/DealAlert')).toEqual([]);
  await dispatch(subscribe({ email: EMAIL, type: 4, route }));
  expect(callsOf('Subscription/DealAlert')).toHaveLength(1);
  expect(callsOf('farealertsignup')).toEqual([]);
});

test.each([
  ['another member has signed in', () => setSignedInPerson({ PersonId: 8, Email: 'ann@mail.example' })],
  [
    'another search is open',
    ({ dispatch }: Opened) => dispatch({ type: L.UPDATE_LISTING, payload: { listingData: { sid: 42 } } }),
  ],
])('a fare alert confirmed when %s is not shown as set', async (_name, goOn) => {
  setSignedInPerson({ PersonId: 7, Email: EMAIL });
  const opened = open();
  opened.dispatch({ type: L.UPDATE_LISTING, payload: { listingData: { sid: 41 } } });
  opened.options.intercept = ({ path }) => {
    if (path.includes('DealAlert')) goOn(opened);
    return undefined;
  };
  await opened.dispatch(subscribe({ email: EMAIL, type: 2, route }));
  expect(opened.callsOf('Subscription/DealAlert')).toHaveLength(1);
  expect(opened.store.getState().airListing.promoCode.isNewsletterSignUp).toBeFalsy();
  setSignedInPerson(null);
});

const notSet = [['', globalThis.iLn.ListingResources.FareAlertFailed]];
test.each([
  ['requested at the bell', 2, { cases: 'status500@DealAlert' }, notSet],
  ['requested at the bell, behind a Wi-Fi login page', 2, { intercept: () => '<html>Wi-Fi</html>' }, notSet],
  ['requested for an outdated search', 4, { cases: 'status500@DealAlert' }, []],
])(
  'a fare alert that fails shows a message only if it was requested at the bell: %s',
  async (_place, type, answers, told) => {
    const notice = jest.spyOn(Alert, 'alert').mockImplementation();
    const { dispatch, options } = open();
    Object.assign(options, answers);
    await expect(dispatch(subscribe({ email: EMAIL, type, route }))).rejects.toThrow();
    expect(notice.mock.calls.map(([title, text]) => [title, text])).toEqual(told);
    notice.mockRestore();
  },
);
