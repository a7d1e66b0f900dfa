import { pause, until } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import { LOGIN_USER } from '../../store/session';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { clearAlbum, getAlbum, savePicture } from './pictures/album';
import { getBookingMidscreenData } from './pollBookingStatus';
import { rebook } from './rebook';
import { READING_MS } from './waitTimes';

startTestsOnResults();
afterEach(() => setSignedInPerson(null));

const unpaid = [expect.stringContaining('not paid yet')];

test.each([
  { cases: 'cardDeclined', call: 'savescreenblob', next: 7, told: unpaid },
  { cases: 'cardDeclined', call: 'getbookingstatus', next: 7, told: unpaid },
  { cases: 'soldOut', call: 'getrecommendedlisting', next: 8, told: [] },
])(
  'a booking\'s end ($cases) is reported only to its own member, even if "$call" is answered late',
  async ({ cases, call, next, told }) => {
    const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
    alert.mockClear();
    const { dispatch, open, payWithCard, ready, options, callsOf } = await openCheckout({ cases });
    const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
    signIn(7);
    await ready();
    await payWithCard();
    options.cases = `slow=50000@${call}`;
    clearAlbum();
    savePicture(getAlbum(), 'review1', 'picture', 'PaymentContent');
    await dispatch(getBookingMidscreenData());
    await until(() => callsOf(call).length > 0);
    options.cases = '';
    airHistory.push('/air/listing');
    signIn(next);
    await open('book', 1);
    await pause();
    await untilSettled(payWithCard());
    await dispatch(getBookingMidscreenData());
    await pause(90_000);
    expect(path()).toBe('/confirmationnext');
    expect(alert.mock.calls.map(([, text]) => text)).toEqual(told);
  },
);

test("a member who signs in right after another member's booking is not sent to its next page", async () => {
  const { dispatch, payWithCard, ready, state } = await openCheckout({ cases: 'nextPage' });
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'SUCCESS');
  airHistory.push('/air/listing');
  signIn(8);
  await pause(2 * READING_MS);
  expect(path()).toBe('/air/listing');
});

test.each([
  ['nextPage', 'SUCCESS', 'BookedWithoutPage'],
  ['soldOut,slow=9000@getrecommendedlisting', 'SOLDOUT', 'NotBookedElsewhere'],
] as const)(
  "a fare opened right after a booking has ended is not replaced by the booking's next page (%s)",
  async (cases, status, text) => {
    const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
    alert.mockClear();
    const { dispatch, open, payWithCard, ready, state, options } = await openCheckout({ cases });
    await ready();
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => state().bookingMidScreenData.bookingStatus === status);
    // The outcome is known, so it must be announced without another status response.
    options.cases = `${cases},noAnswer@getbookingstatus`;
    await open('review', 1);
    await pause(30_000);
    expect(path()).toBe('/air/review');
    expect(alert.mock.calls.map(([, told]) => told)).toEqual([globalThis.iLn.PaymentResources[text]]);
  },
);

test('when another flight was booked meanwhile, the first booking is reported with its number', async () => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  alert.mockClear();
  const { dispatch, open, payWithCard, ready } = await openCheckout();
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  airHistory.push('/air/listing');
  await open('book', 1);
  await pause();
  await untilSettled(payWithCard());
  await dispatch(getBookingMidscreenData());
  await pause(30_000);
  expect(path()).toBe('/confirmationnext');
  expect(alert.mock.calls).toEqual([
    [expect.stringMatching(/number: \d+$/), globalThis.iLn.PaymentResources.BookedWithoutPage],
  ]);
});

test("another fare's book button is released once an accepted price is answered", async () => {
  const { dispatch, open, payWithCard, ready, state, options, callsOf, isChecked } = await openCheckout({
    cases: 'priceUp',
  });
  await ready();
  await payWithCard();
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path: asked }) => (asked.endsWith('/rebook') ? held : undefined);
  const rebooked = dispatch(rebook(0));
  await until(() => callsOf('/rebook').length > 0);
  await open('review', 1);
  await until(isChecked);
  void payWithCard();
  release();
  await untilSettled(rebooked);
  expect(state().airPayment.addLoadingClass).toBe(false);
});
