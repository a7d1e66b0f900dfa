import axios, { type AxiosAdapter, CanceledError } from 'axios';
import { until } from '../../../../test/waiting';
import { pause } from '../../../common/pause';
import { tellWhoIsSignedIn } from '../../../common/person';
import { airHistory } from '../../config/airHistory';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { selectTravelers } from '../../store/payment/paymentSelectors';
import { LOGIN_USER, selectCurrency } from '../../store/session';
import { writePrice } from '../../ui/Currency';
import { openCheckout, path } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { getOptionalService } from '../extras/optionalServices';
import { selectDue } from '../price/ledger';
import { toCents } from '../price/money';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { savePaxInfo } from '../travellers/passengerRequests';
import { TOTAL_CHANGED } from './agreedTotal';
import { lastRefusal } from './page/BookAnswer';
import { presentPurchase } from './presentPurchase';

beforeEach(() => {
  for (let steps = 0; steps < 30; steps++) airHistory.goBack();
});
afterEach(() => tellWhoIsSignedIn(null));

test('a fare is loaded once, verified, and booked by two presses as one booking', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  expect(checkout.callsOf('getpayment')).toHaveLength(2);
  expect(checkout.callsOf('getflightbookingstatus')).toHaveLength(1);

  await Promise.all([checkout.payWithCard(), checkout.payWithCard()]);
  expect(path()).toBe('/air/bookingmidscreen');
  expect(checkout.complaints).toEqual([]);
  expect([checkout.bookings(), checkout.callsOf('book/book').length]).toEqual([1, 1]);

  // Back from the wait, the same press leads there again.
  airHistory.goBack();
  await checkout.payWithCard();
  expect([path(), checkout.callsOf('book/book').length]).toEqual(['/air/bookingmidscreen', 1]);
});

test.each([
  ['pointsShort', '/air/book', 'INSUFFICIENT_POINTS'],
  ['', '/air/pax', 'PAX_DETAILS_MISSING'],
])(
  'a booking refused with "%s" leads to %s, where the traveller may press again',
  async (cases, page, error) => {
    const { ready, payWithCard, state, person, dispatch } = await openCheckout({ cases });
    await ready();
    if (!cases) {
      person.kept().paxinfo = undefined;
      dispatch({ type: 'UPDATE_TRAVELER_DATA', payload: { travelerList: [], isTravelerValidated: true } });
    }
    await payWithCard();
    expect([path(), globalThis.BookResponseError]).toEqual([page, error]);
    expect(state().airPayment.addLoadingClass).toBe(false);
    expect(state().bookingMidScreenData.showErrorMessage).toBe(true);
  },
);

test('a refusal without a reason is told of', async () => {
  const { ready, payWithCard, state, options } = await openCheckout();
  await ready();
  options.meanwhile = ({ path: asked }) =>
    asked.endsWith('book/book') ? { IsSuccess: false, Error: null } : undefined;
  await payWithCard();
  expect(lastRefusal(state())).toBe(globalThis.iLn.PaymentResources.TechnicalError);
});

test('a booking that was answered with nothing is looked for', async () => {
  const { ready, payWithCard, options, callsOf } = await openCheckout();
  await ready();
  options.meanwhile = ({ path: asked }) => (asked.endsWith('book/book') ? '' : undefined);
  await payWithCard();
  expect([path(), callsOf('book/book').length]).toEqual(['/air/bookingmidscreen', 1]);
});

test.each([true, false])(
  'nobody is booked under a name that he has changed (travellers go along: %s)',
  async (isSent) => {
    const settings = globalThis.torvikSetting.ApplicationSettings;
    const { savePaxFallBack } = settings;
    settings.savePaxFallBack = isSent;
    const { ready, dispatch, state, payWithCard, person, bookings, options } = await openCheckout();
    await ready();
    const [traveller] = selectTravelers(state())!;
    options.cases = 'status500@savepax';
    await expect(dispatch(savePaxInfo([{ ...traveller!, FirstName: 'Zed' }], null))).rejects.toThrow();
    await payWithCard();
    expect(bookings()).toBe(isSent ? 1 : 0);
    if (!isSent) {
      expect(lastRefusal(state())).toBe(globalThis.iLn.PaymentResources.TravelersNotSaved);
      options.cases = '';
      await payWithCard();
    }
    expect([bookings(), person.kept().paxinfo]).toMatchObject([1, [{ FirstName: 'Zed' }]]);
    settings.savePaxFallBack = savePaxFallBack;
  },
);

test.each([
  ['was mended', 7],
  ['the next person has typed', 8],
])('a name that %s is not replaced by the one before, which was held up on its way', async (_, next) => {
  const { ready, dispatch, state, person } = await openCheckout();
  const signIn = (PersonId: number) => dispatch({ type: LOGIN_USER, userLogin: { PersonId } });
  signIn(7);
  await ready();
  const [traveller] = selectTravelers(state())!;
  const arrive = axios.defaults.adapter as AxiosAdapter;
  axios.defaults.adapter = async (config) => {
    if (String(config.data).includes('Zde')) await pause(1000);
    if (config.signal?.aborted) throw new CanceledError();
    return arrive(config);
  };
  const save = (FirstName: string) => dispatch(savePaxInfo([{ ...traveller!, FirstName }], null));
  const first = save('Zde');
  signIn(next);
  await Promise.allSettled([first, save('Zed')]);
  expect(person.kept().paxinfo).toMatchObject([{ FirstName: 'Zed' }]);
});

test('a press waits for the code that is being tried, and books no total but the one that was shown', async () => {
  const { ready, dispatch, state, store, payWithCard, callsOf, complaints } = await openCheckout();
  await ready();
  const press = () => {
    presentPurchase(store.getState).pressedSum = selectDue(state());
    return payWithCard();
  };
  const tryCode = (code: string) => dispatch(managePromoGiftCode(code, globalThis.iLn.PaymentResources));
  void tryCode('WELCOME20');
  await press();
  expect(callsOf('book/book')).toHaveLength(0);
  expect([globalThis.BookResponseError, state().airPayment.addLoadingClass]).toEqual([TOTAL_CHANGED, false]);
  expect(lastRefusal(state())).toContain(writePrice(selectDue(state()), selectCurrency(state())));

  const removed = tryCode('REMOVE');
  const left = press();
  airHistory.push('/air/pax');
  await Promise.all([left, removed]);
  expect(callsOf('book/book')).toHaveLength(0);

  await press();
  expect(path()).toBe('/air/bookingmidscreen');
  expect(complaints).toEqual([]);
});

test('a total that was shown counts for one press', async () => {
  const { ready, store, payWithCard, callsOf } = await openCheckout();
  await ready();
  presentPurchase(store.getState).pressedSum = 1;
  // Pressed twice at once.
  await Promise.all([payWithCard(), payWithCard()]);
  expect(callsOf('book/book')).toHaveLength(0);
  await payWithCard();
  expect(callsOf('book/book')).toHaveLength(1);
});

test('after the return from a lender all is booked that was shown when he was opened', async () => {
  const { ready, dispatch, state, borrow, complaints, callsOf } = await openCheckout();
  await ready();
  const services = () => state().airPayment.optionalServices;
  await until(() => Boolean(getOptionalService(services(), 'PriceDrop')));
  await dispatch(manageOptionalService('PriceDrop', true, 'book'));
  const due = selectDue(state());
  const amount = toCents(due) / 100;
  await borrow();
  await until(() => path() === '/air/bookingmidscreen');
  expect(callsOf('book/book')[0]?.body).toMatchObject({
    oldSelectedPrice: amount,
    selectedAncillaryItems: ['PriceDrop'],
  });
  expect(complaints).toEqual([]);
  expect(await getDataFromSessionStorage('selectedPaymentOption')).toBe('paybright');
});
