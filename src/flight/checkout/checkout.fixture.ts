import { traveller } from '../../../test/bookingTraveller';
import { connectServices } from '../../../test/standIn';
import { stopClock, until } from '../../../test/waiting';
import { createCookie } from '../../common/storage/deviceCookies';
import { nativeStore } from '../app/nativeStore';
import { airHistory } from '../config/airHistory';
import { saveInLocalStorage } from '../config/airStorage';
import type { FlightDispatch, FlightState } from '../store';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import type { BillingInfo } from '../store/payment/records';
import { createNewCardBooking } from './payment/bookWithMethod';
import { initPayment } from './payment/load/initPayment';
import { approvePurchase, startPurchase } from './payment/purchase';
import { purchaseState } from './payment/purchaseState';
import { selectDue } from './price/ledger';
import { toCents } from './price/money';
import { sentContracts } from './sentContracts';

export const billing: BillingInfo = {
  address1: '1 Main Street',
  billingPhone: '2125550142',
  city: 'New York',
  country: 'US',
  email: 'sam.rivera@mail.example',
  postalCode: '10001',
  state: 'NY',
  countryIsdCode: '1',
};

export const visa = {
  cardType: 'VI',
  accountHolder: 'Sam Rivera',
  cardNumber: '4111 1111 1111 1111',
  cvvNumber: '123',
  expiryDate: '05/90',
};

/** Mocks Affirm, which grants each loan with a card in the name that `holder` returns. */
export function approveLoans(holder: () => string): void {
  globalThis.AffirmCheckout = ({ checkout_data, success }) =>
    success({
      cardholder_name: holder(),
      number: '4111111111111111',
      cvv: '123',
      expiration: '0590',
      checkout_token: `af-${checkout_data.total}`,
    });
}

/** Prepares the tests of a file: time only passes while a test waits, and each test starts on the results page. */
export function startTestsOnResults(): void {
  beforeEach(() => {
    stopClock();
    for (let steps = 0; steps < 30; steps++) airHistory.goBack();
    airHistory.push({ pathname: '/air/listing', search: 'sid=1' });
    // All tests book the same flights.
    forgetSentBookings();
  });
}

/** Deletes the stored bookings, as on a phone that was never used to book. */
export const forgetSentBookings = (): void =>
  ['sentBookings', 'bookingMethods'].forEach((key) => void saveInLocalStorage(key, null));

let opened = 0;

/**
 * Makes the app request the extras again, as after a restart. It remembers offers by their request, which contains the
 * visitor's id.
 */
export const forgetOfferedExtras = (): Promise<void> => createCookie('uid', String(++opened), 1);

/** Lets time pass until the promise is settled. */
export async function untilSettled<Result>(promise: Promise<Result>): Promise<Result> {
  let isOver = false;
  const end = () => {
    isOver = true;
  };
  promise.then(end, end);
  await until(() => isOver);
  return promise;
}

export const path = () => airHistory.location.pathname;

/** Opens a checkout with the app's real store, and stand-in services that remember what was done. */
export async function openCheckout({
  cases = '',
  XmlId = 0,
  from,
  intercept,
}: {
  cases?: string;
  XmlId?: number;
  from?: string;
  intercept?: NonNullable<Parameters<typeof connectServices>[0]>['intercept'];
} = {}) {
  const services = connectServices({ cases, intercept });
  // Each search gets its own number, as from the real service, because the app remembers responses by it.
  opened++;
  for (let number = 0; number < opened; number++) services.state.nextNumber();
  const person = await traveller({ XmlId, state: services.state, ...(from && { from }) });
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  const state = (): FlightState => store.getState();
  const queryOf = (cid: number) =>
    `locatorkey=${person.key.slice(0, -3)}${String(cid).padStart(3, '0')}&cid=${cid}&cntIndex=0`;
  const open = async (page: 'review' | 'pax' | 'book', cid = XmlId) => {
    const query = queryOf(cid);
    airHistory.push({ pathname: `/air/${page}`, search: query });
    await dispatch(initPayment(query, page));
  };
  const payWithCard = () => {
    const card = { ...visa, amount: selectDue(state()).toFixed(2) };
    return dispatch(createNewCardBooking(false, [card], billing));
  };
  /** Simulates a loan that PayBright grants, and the return to the app. */
  const borrow = async (query = queryOf(XmlId)) => {
    const purchase = await dispatch(startPurchase('paybright'));
    if (!purchase) return;
    const cents = toCents(purchase.due);
    const loan = { orderNo: `pb-${cents}`, reference: 'Thu', amount: String(cents / 100) };
    purchase.loan = loan;
    const answer = `x_gateway_reference=${loan.orderNo}&x_reference=Thu&x_result=Completed&x_amount=${loan.amount}`;
    await dispatch(approvePurchase(purchase, initPayment(`${query}?${answer}`, 'book', true)));
  };
  return {
    ...services,
    borrow,
    person,
    query: queryOf(XmlId),
    store,
    dispatch,
    state,
    open,
    payWithCard,
    bookings: () => services.state.map('bookings').size,
    /** Simulates an app restart before a response arrived: only the device still knows what was sent. */
    startAnew() {
      purchaseState(store.getState).runningAttempt = null;
      sentContracts(store.getState).bookings.clear();
    },
    /** True if the open fare is available at its price. */
    isChecked: () => state().airPayment.payment.verificationStatus === 'SUCCESS',
    /** Goes to the book step, with a verified fare and saved travellers. */
    async ready() {
      await open('review');
      await until(() => state().airPayment.payment.verificationStatus !== 'INPROGRESS');
      await person.savePax();
      const { travelerList } = state().airPayment.travelerData;
      dispatch({ type: T.UPDATE_TRAVELER_DATA, payload: { travelerList, isTravelerValidated: true } });
      await open('book');
      await until(() => services.callsOf('getflightbookingstatus').length > 0);
    },
  };
}
