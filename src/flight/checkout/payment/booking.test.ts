import axios, { type AxiosAdapter, CanceledError } from 'axios';
import { until } from '../../../../test/waiting';
import { pause } from '../../../common/async/pause';
import { setSignedInPerson } from '../../../common/person';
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
import { bookErrorText } from './page/BookErrorNotice';
import { purchaseState } from './purchaseState';

beforeEach(() => {
  for (let steps = 0; steps < 30; steps++) airHistory.goBack();
});
afterEach(() => setSignedInPerson(null));

test('two presses of the book button send one booking', async () => {
  const checkout = await openCheckout();
  await checkout.ready();
  expect(checkout.callsOf('getpayment')).toHaveLength(2);
  expect(checkout.callsOf('getflightbookingstatus')).toHaveLength(1);

  await Promise.all([checkout.payWithCard(), checkout.payWithCard()]);
  expect(path()).toBe('/air/bookingmidscreen');
  expect(checkout.complaints).toEqual([]);
  expect([checkout.bookings(), checkout.callsOf('book/book').length]).toEqual([1, 1]);

  // After a step back from the wait page, the same press opens it again.
  airHistory.goBack();
  await checkout.payWithCard();
  expect([path(), checkout.callsOf('book/book').length]).toEqual(['/air/bookingmidscreen', 1]);
});

test.each([
  ['pointsShort', '/air/book', 'INSUFFICIENT_POINTS'],
  ['', '/air/pax', 'PAX_DETAILS_MISSING'],
])('a booking refused with "%s" leads to %s and releases the book button', async (cases, page, error) => {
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
});

test('a booking refused without a reason shows a general error', async () => {
  const { ready, payWithCard, state, options } = await openCheckout();
  await ready();
  options.intercept = ({ path: asked }) =>
    asked.endsWith('book/book') ? { IsSuccess: false, Error: null } : undefined;
  await payWithCard();
  expect(bookErrorText(state())).toBe(globalThis.iLn.PaymentResources.TechnicalError);
});

test('after an empty response to a booking, its outcome is looked up', async () => {
  const { ready, payWithCard, options, callsOf } = await openCheckout();
  await ready();
  options.intercept = ({ path: asked }) => (asked.endsWith('book/book') ? '' : undefined);
  await payWithCard();
  expect([path(), callsOf('book/book').length]).toEqual(['/air/bookingmidscreen', 1]);
});

test.each([true, false])(
  'a flight is booked under the corrected name (travellers sent with the booking: %s)',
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
      expect(bookErrorText(state())).toBe(globalThis.iLn.PaymentResources.TravelersNotSaved);
      options.cases = '';
      await payWithCard();
    }
    expect([bookings(), person.kept().paxinfo]).toMatchObject([1, [{ FirstName: 'Zed' }]]);
    settings.savePaxFallBack = savePaxFallBack;
  },
);

test.each([
  ['was corrected', 7],
  ['the next member entered', 8],
])('a name that %s is not overwritten by an earlier one that was sent late', async (_, next) => {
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

test('pressing "book" waits for a promo code being checked, and books only the total that was shown', async () => {
  const { ready, dispatch, state, store, payWithCard, callsOf, complaints } = await openCheckout();
  await ready();
  const press = () => {
    purchaseState(store.getState).pressedPrice = selectDue(state());
    return payWithCard();
  };
  const tryCode = (code: string) => dispatch(managePromoGiftCode(code, globalThis.iLn.PaymentResources));
  void tryCode('WELCOME20');
  await press();
  expect(callsOf('book/book')).toHaveLength(0);
  expect([globalThis.BookResponseError, state().airPayment.addLoadingClass]).toEqual([TOTAL_CHANGED, false]);
  expect(bookErrorText(state())).toContain(writePrice(selectDue(state()), selectCurrency(state())));

  const removed = tryCode('REMOVE');
  const left = press();
  airHistory.push('/air/pax');
  await Promise.all([left, removed]);
  expect(callsOf('book/book')).toHaveLength(0);

  await press();
  expect(path()).toBe('/air/bookingmidscreen');
  expect(complaints).toEqual([]);
});

test('pressing "book" twice with an outdated total books nothing, and the next press books', async () => {
  const { ready, store, payWithCard, callsOf } = await openCheckout();
  await ready();
  purchaseState(store.getState).pressedPrice = 1;
  await Promise.all([payWithCard(), payWithCard()]);
  expect(callsOf('book/book')).toHaveLength(0);
  await payWithCard();
  expect(callsOf('book/book')).toHaveLength(1);
});

test("after a lender's approval, the booking contains everything that was shown before", async () => {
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
