import { pause, until } from '../../../test/waiting';
import { setSignedInPerson } from '../../common/person';
import { getBillingDataFromStorage, saveBillingDataIntoStorage } from '../checkout/billing';
import { billing, openCheckout, path } from '../checkout/checkout.fixture';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { getOptionalService } from '../checkout/extras/optionalServices';
import { getProfileData } from '../checkout/payment/getProfileData';
import { initPayment } from '../checkout/payment/load/initPayment';
import { updateCardInfo } from '../checkout/payment/methodActions';
import { purchaseState } from '../checkout/payment/purchaseState';
import { getOpenBookings, recordBookingStatus } from '../checkout/payment/sentBookings';
import { updateBillingInfo } from '../checkout/paymentActions';
import { managePromoGiftCode } from '../checkout/price/promo/tryPromoCode';
import { readSentContracts } from '../checkout/sentContracts';
import { ensureTravelersSaved, savePaxInfo } from '../checkout/travellers/passengerRequests';
import { savePaxDataIntoStorage } from '../checkout/travellers/rememberedPassengers';
import { airHistory } from '../config/airHistory';
import {
  getDataFromLocalStorage,
  getDataFromSessionStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from '../config/airStorage';
import { saveRecentlyViewedContract } from '../config/helpers/viewedContracts';
import { applyNewsLetterSignUp } from '../fareAlert/rememberedSignUp';
import { type ChosenFare, updatePaymentData } from '../listing/choice/fareForCheckout';
import { updateContracts } from '../listing/list/listUpdates';
import type { FlightDispatch } from '../store';
import { selectContract } from '../store/payment/paymentSelectors';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';
import type { Contract } from '../store/types';
import { nativeStore } from './nativeStore';

const CARD = '4111 1111 1111 1111';
const tracesIn = (...records: unknown[]): string[] => [
  ...new Set(JSON.stringify(records).match(/\bSam\b|Rivera|4111(?: ?1111){3}|Main Street/g)),
];
const member = (PersonId: number, FirstName: string) => ({
  type: LOGIN_USER,
  userLogin: { PersonId, FirstName, Email: `${FirstName}.rivera@mail.example` },
});

/** Opens the payment step as a member, with saved travellers, a card, an address and a promo code. */
async function openAsSam() {
  const checkout = await openCheckout();
  const { dispatch, state, options, ready, open } = checkout;
  const texts = globalThis.iLn.PaymentResources;
  dispatch(member(7, 'Sam'));
  options.intercept = ({ path: called }) => {
    if (!called.endsWith('getprofiledatav2')) return undefined;
    const FirstName = state().userDetails?.FirstName;
    const profileCardsList = FirstName ? [{ CardType: 'VI', IsDefault: true, FirstName }] : null;
    const travelerList = checkout.person.kept().paxinfo;
    return { Data: { profileCardsList, travelerList, savedTravelerList: [{ FirstName, Type: 'ADULT' }] } };
  };
  await ready();
  const travelers = state().airPayment.travelerData.travelerList!.map((one) => ({
    ...one,
    LastName: 'Rivera',
  }));
  await dispatch(savePaxInfo(travelers, null));
  savePaxDataIntoStorage({ travelers, cubaDestinationDetail: null });
  await open('book');
  await dispatch(getProfileData());
  dispatch(updateCardInfo([{ cardNumber: CARD, cvvNumber: '123' } as never]));
  dispatch(updateBillingInfo(billing));
  saveBillingDataIntoStorage(billing);
  await globalThis.saveInLocalStorage('lastRoute', '/air/book');
  await dispatch(managePromoGiftCode('WELCOME20', texts));
  expect(state().airPayment.priceDetails.flightPrice.promoCode).toBe('WELCOME20');
  return checkout;
}

test.each([
  ['signs out', { type: LOGOUT_USER }],
  ['signs out in another app', undefined],
  ['is replaced by another member', member(8, 'Ann')],
])('a member who %s leaves no personal data in the checkout', async (_case, action) => {
  const { dispatch, state, open, isChecked } = await openAsSam();
  expect(tracesIn(state().airPayment).sort()).toEqual([CARD, 'Main Street', 'Rivera', 'Sam']);
  if (action) dispatch(action);
  else setSignedInPerson(null);
  expect(state().userDetails?.FirstName).not.toBe('Sam');
  expect(path()).toBe('/air/pax');
  await until(() => !state().airPayment.priceDetails.flightPrice.promoCode);
  const kept = await Promise.all([
    getDataFromLocalStorage('billingDetails'),
    getDataFromSessionStorage('travelersDetails'),
  ]);
  const { airPayment, userActivity } = state();
  expect(tracesIn(airPayment, userActivity, kept)).toEqual([]);
  expect(await globalThis.getDataFromLocalStorage('lastRoute')).toBeFalsy();

  dispatch(member(8, 'Ann'));
  await dispatch(getProfileData());
  expect(state().airPayment.paymentMethods.profileCreditCardList).toEqual([
    expect.objectContaining({ FirstName: 'Ann' }),
  ]);
  // The service still has the previous travellers.
  await open('pax', 1);
  await open('pax', 0);
  await until(isChecked);
  expect(state().airPayment.travelerData.isTravelerValidated).toBe(false);
  expect(tracesIn(state().airPayment.travelerData)).toEqual([]);
});

test('a billing address stored on the device is available only to its owner', async () => {
  setSignedInPerson({ PersonId: 7 });
  saveBillingDataIntoStorage(billing);
  const kept = await getDataFromLocalStorage('billingDetails');
  setSignedInPerson(null);
  await saveInLocalStorage('billingDetails', kept);
  const city = async () => (await getBillingDataFromStorage('US')).city;
  expect(await city()).toBe('');
  setSignedInPerson({ PersonId: 7 });
  expect(await city()).toBe(billing.city);
});

test("a member's fare alert is not shown as set to the next member", async () => {
  const { store } = nativeStore();
  store.dispatch(member(7, 'Sam'));
  await saveInSessionStorage('_isNewsletterSignUpFor', 41);
  store.dispatch(applyNewsLetterSignUp(true));
  store.dispatch(member(8, 'Ann'));
  expect(store.getState().airListing.promoCode.isNewsletterSignUp).toBe(false);
  expect(await getDataFromSessionStorage('_isNewsletterSignUpFor')).toBeFalsy();
});

test("receiving the same member's record again leaves the checkout unchanged", async () => {
  const { dispatch, state } = await openAsSam();
  const before = state().airPayment;
  dispatch({ type: LOGIN_USER, userLogin: { loyaltyData: { TotalPoint: 5 } } });
  dispatch(member(7, 'Sam'));
  expect(state().airPayment).toBe(before);
});

test('travellers sent by one member before an app restart are not shown to the next member', async () => {
  const { dispatch, state, person, open, isChecked } = await openCheckout();
  await person.savePax();
  dispatch(member(7, 'Sam'));
  await open('book');
  await until(isChecked);
  expect(tracesIn(state().airPayment.travelerData)).not.toEqual([]);
  dispatch(member(8, 'Ann'));
  await open('pax', 1);
  await open('pax', 0);
  await until(isChecked);
  expect(tracesIn(state().airPayment.travelerData)).toEqual([]);
});

test.each([
  ['another member', member(8, 'Ann'), []],
  ['the same member', member(7, 'Sam'), ['Rivera']],
])(
  "after an app restart, a fare shows a member's travellers only to that member (signed in: %s)",
  async (_, next, names) => {
    const { dispatch, query } = await openAsSam();
    const { store } = nativeStore();
    dispatch(next);
    airHistory.push({ pathname: '/air/pax', search: query });
    await (store.dispatch as FlightDispatch)(initPayment(query, 'pax'));
    await until(() => store.getState().airPayment.payment.verificationStatus === 'SUCCESS');
    expect(tracesIn(store.getState().airPayment.travelerData)).toEqual(names);
  },
);

test('travellers whose saving failed are not sent again after a sign-out', async () => {
  const { dispatch, state, options, callsOf } = await openAsSam();
  options.cases = 'status500@savepax';
  const { travelerList } = state().airPayment.travelerData;
  await expect(dispatch(savePaxInfo([...travelerList!], null))).rejects.toThrow();
  const calls = callsOf('savepax').length;
  dispatch({ type: LOGOUT_USER });
  await dispatch(ensureTravelersSaved());
  expect(callsOf('savepax')).toHaveLength(calls);
});

test.each([
  ['/air/bookingnext', 'guid=G1'],
  ['/confirmationnext', 'guid=G1'],
  ['/changemytrip', 'https://www.zentaro.example/changemytrip?guid=G1'],
])('signing out closes the page %s, and going back does not reopen it', async (pathname, search) => {
  const { dispatch } = nativeStore().store;
  dispatch(member(7, 'Sam'));
  airHistory.push('/air/listing');
  airHistory.push({ pathname: '/confirmationnext', search: 'guid=G1' });
  airHistory.push('/');
  airHistory.push({ pathname, search });
  dispatch({ type: LOGOUT_USER });
  expect(path()).toBe('/');
  airHistory.goBack();
  expect(path()).toBe('/air/listing');
});

test('a member who signs in again before the payment is answered stays on the confirmation', async () => {
  const { store } = nativeStore();
  store.dispatch(member(7, 'Sam'));
  const answer = pause(50);
  purchaseState(store.getState).runningAttempt = answer;
  store.dispatch({ type: LOGOUT_USER });
  store.dispatch(member(7, 'Sam'));
  airHistory.push({ pathname: '/air/bookingnext', search: 'guid=G1' });
  await answer;
  await pause();
  expect(path()).toBe('/air/bookingnext');
});

test('fares viewed by one member are not marked as viewed for the next one', async () => {
  const { store } = nativeStore();
  const fare = { XmlId: 1, ContractLocatorKey: 'K1' } as Contract;
  const isViewed = () => Boolean(store.getState().airListing.contractList.contracts[0]?.isRecentViewContract);
  store.dispatch(member(7, 'Sam'));
  await saveRecentlyViewedContract('1K1');
  await (store.dispatch as FlightDispatch)(updateContracts([fare]));
  expect(isViewed()).toBe(true);
  store.dispatch({ type: LOGOUT_USER });
  expect(isViewed()).toBe(false);
  await (store.dispatch as FlightDispatch)(updateContracts([fare]));
  expect(isViewed()).toBe(false);
});

test.each([
  ['known to its member after the next sign-in', 7, 1],
  ['unknown to the next member', 8, 0],
])('a booking without a response is %s, also after an app restart', async (_, next, count) => {
  const booking = { locatorkey: 'K1', cid: 1 };
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  dispatch(member(7, 'Sam'));
  dispatch(recordBookingStatus(booking, 'running'));
  dispatch({ type: LOGOUT_USER });
  dispatch(recordBookingStatus(booking, 'unknown', { lostAt: Date.now() }));
  dispatch(member(next, 'Sam'));
  const { store: anew } = nativeStore();
  await (anew.dispatch as FlightDispatch)(readSentContracts());
  expect(getOpenBookings(anew.getState)).toHaveLength(count);
});

test.each([
  ['is chosen from the results', false],
  ['was open already', true],
])(
  'protection that the next member adds to a fare that %s survives a late booking response',
  async (_, isOpen) => {
    const { ready, payWithCard, dispatch, open, isChecked, options, callsOf, person, state } =
      await openCheckout();
    dispatch(member(7, 'Sam'));
    await ready();
    let release = () => {};
    const held = new Promise<void>((done) => {
      release = done;
    });
    options.intercept = ({ path: called }) => (called.endsWith('book/book') ? held : undefined);
    void payWithCard();
    await until(() => callsOf('book/book').length > 0);
    airHistory.push('/air/listing');
    const protection = () => getOptionalService(state().airPayment.optionalServices, 'Insurance');
    const openOther = async () => {
      const ContractDetail = selectContract(state())!;
      const fare = { ContractDetail, BrandOrder: 0, VerificationStatus: 'INPROGRESS' } as ChosenFare;
      const contractLocatorKey = person.key.replace(/000$/, '001');
      dispatch(updatePaymentData(fare, { sid: 1, xmlid: 1, contractLocatorKey, cntIndex: 0 }));
      await open('review', 1);
      await until(isChecked);
      await until(() => Boolean(protection()));
    };
    if (isOpen) await openOther();
    dispatch(member(8, 'Ann'));
    if (!isOpen) await openOther();
    await dispatch(manageOptionalService('Insurance', true, 'review'));
    release();
    await pause(1000);
    expect(protection()?.Selected).toBe(true);
  },
);

test('a member who signs out and in again gets the saved cards for the same fare again', async () => {
  const { dispatch, state } = await openAsSam();
  const cards = () => state().airPayment.paymentMethods.profileCreditCardList;
  dispatch({ type: LOGOUT_USER });
  expect(cards()).toBeNull();
  dispatch(member(7, 'Sam'));
  await dispatch(getProfileData());
  expect(cards()).toHaveLength(1);
});
