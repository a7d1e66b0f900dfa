import { pause, until } from '../../../test/waiting';
import { tellWhoIsSignedIn } from '../../common/person';
import { getBillingDataFromStorage, saveBillingDataIntoStorage } from '../checkout/billing';
import { billing, openCheckout, path } from '../checkout/checkout.fixture';
import { manageOptionalService } from '../checkout/extras/chooseExtra';
import { getOptionalService } from '../checkout/extras/optionalServices';
import { getProfileData } from '../checkout/payment/getProfileData';
import { initPayment } from '../checkout/payment/load/initPayment';
import { updateCardInfo } from '../checkout/payment/methodActions';
import { presentPurchase } from '../checkout/payment/presentPurchase';
import { noteStanding, openBookings } from '../checkout/payment/sentBookings';
import { updateBillingInfo } from '../checkout/paymentActions';
import { managePromoGiftCode } from '../checkout/price/promo/tryPromoCode';
import { readSentContracts } from '../checkout/sentContracts';
import { finishSaving, savePaxInfo } from '../checkout/travellers/passengerRequests';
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

/** A member at the payment step, with all that he brings there. */
async function openAsSam() {
  const checkout = await openCheckout();
  const { dispatch, state, options, ready, open } = checkout;
  const texts = globalThis.iLn.PaymentResources;
  dispatch(member(7, 'Sam'));
  options.meanwhile = ({ path: called }) => {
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
  ['has signed out', { type: LOGOUT_USER }],
  ['has signed out in another app', undefined],
  ['is followed by somebody else', member(8, 'Ann')],
])('a person who %s leaves nothing to the next one', async (_case, action) => {
  const { dispatch, state, open, isChecked } = await openAsSam();
  expect(tracesIn(state().airPayment).sort()).toEqual([CARD, 'Main Street', 'Rivera', 'Sam']);
  if (action) dispatch(action);
  else tellWhoIsSignedIn(null);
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
  // The service still knows the travellers of before.
  await open('pax', 1);
  await open('pax', 0);
  await until(isChecked);
  expect(state().airPayment.travelerData.isTravelerValidated).toBe(false);
  expect(tracesIn(state().airPayment.travelerData)).toEqual([]);
});

test('an address on the device is there for its owner alone, though his session ended while the app was closed', async () => {
  tellWhoIsSignedIn({ PersonId: 7 });
  saveBillingDataIntoStorage(billing);
  const kept = await getDataFromLocalStorage('billingDetails');
  tellWhoIsSignedIn(null);
  await saveInLocalStorage('billingDetails', kept);
  const city = async () => (await getBillingDataFromStorage('US')).city;
  expect(await city()).toBe('');
  tellWhoIsSignedIn({ PersonId: 7 });
  expect(await city()).toBe(billing.city);
});

test('a fare alert is there for whoever set it', async () => {
  const { store } = nativeStore();
  store.dispatch(member(7, 'Sam'));
  await saveInSessionStorage('_isNewsletterSignUpFor', 41);
  store.dispatch(applyNewsLetterSignUp(true));
  store.dispatch(member(8, 'Ann'));
  expect(store.getState().airListing.promoCode.isNewsletterSignUp).toBe(false);
  expect(await getDataFromSessionStorage('_isNewsletterSignUpFor')).toBeFalsy();
});

test('a member whose record is told anew keeps his checkout', async () => {
  const { dispatch, state } = await openAsSam();
  const before = state().airPayment;
  dispatch({ type: LOGIN_USER, userLogin: { loyaltyData: { TotalPoint: 5 } } });
  dispatch(member(7, 'Sam'));
  expect(state().airPayment).toBe(before);
});

test('travellers whom he sent before the app was started anew are not shown to the next person', async () => {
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
  ['nobody else', member(8, 'Ann'), []],
  ['himself', member(7, 'Sam'), ['Rivera']],
])('after a new start of the app a fare shows the travellers that he sent to %s', async (_, next, names) => {
  const { dispatch, query } = await openAsSam();
  const { store } = nativeStore();
  dispatch(next);
  airHistory.push({ pathname: '/air/pax', search: query });
  await (store.dispatch as FlightDispatch)(initPayment(query, 'pax'));
  await until(() => store.getState().airPayment.payment.verificationStatus === 'SUCCESS');
  expect(tracesIn(store.getState().airPayment.travelerData)).toEqual(names);
});

test('travellers who did not reach the service are not sent for the next person', async () => {
  const { dispatch, state, options, callsOf } = await openAsSam();
  options.cases = 'status500@savepax';
  const { travelerList } = state().airPayment.travelerData;
  await expect(dispatch(savePaxInfo([...travelerList!], null))).rejects.toThrow();
  const calls = callsOf('savepax').length;
  dispatch({ type: LOGOUT_USER });
  await dispatch(finishSaving());
  expect(callsOf('savepax')).toHaveLength(calls);
});

test.each([
  ['/air/bookingnext', 'guid=G1'],
  ['/confirmationnext', 'guid=G1'],
  ['/changemytrip', 'https://www.zentaro.example/changemytrip?guid=G1'],
])(
  'the page %s closes with the departure of who booked, and no step back leads there',
  async (pathname, search) => {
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
  },
);

test('whoever has signed in again before his card was answered stays at his confirmation', async () => {
  const { store } = nativeStore();
  store.dispatch(member(7, 'Sam'));
  const answer = pause(50);
  presentPurchase(store.getState).unanswered = answer;
  store.dispatch({ type: LOGOUT_USER });
  store.dispatch(member(7, 'Sam'));
  airHistory.push({ pathname: '/air/bookingnext', search: 'guid=G1' });
  await answer;
  await pause();
  expect(path()).toBe('/air/bookingnext');
});

test('the fares that somebody has viewed are not marked for the next one', async () => {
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
  ['known to him when he signs in again', 7, 1],
  ['unknown to the next person', 8, 0],
])('a booking without an answer is %s, also after a new start of the app', async (_, next, count) => {
  const booking = { locatorkey: 'K1', cid: 1 };
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  dispatch(member(7, 'Sam'));
  dispatch(noteStanding(booking, 'running'));
  dispatch({ type: LOGOUT_USER });
  dispatch(noteStanding(booking, 'unknown', { lostAt: Date.now() }));
  dispatch(member(next, 'Sam'));
  const { store: anew } = nativeStore();
  await (anew.dispatch as FlightDispatch)(readSentContracts());
  expect(openBookings(anew.getState)).toHaveLength(count);
});

test.each([
  ['he chooses among the results', false],
  ['was open already', true],
])(
  'what the next person adds to a fare that %s stays when the booking of the one before is answered',
  async (_, isOpen) => {
    const { ready, payWithCard, dispatch, open, isChecked, options, callsOf, person, state } =
      await openCheckout();
    dispatch(member(7, 'Sam'));
    await ready();
    let release = () => {};
    const held = new Promise<void>((done) => {
      release = done;
    });
    options.meanwhile = ({ path: called }) => (called.endsWith('book/book') ? held : undefined);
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
