import { until } from '../../../test/waiting';
import { tellWhoIsSignedIn } from '../../common/person';
import { getBillingDataFromStorage, saveBillingDataIntoStorage } from '../checkout/billing';
import { billing, openCheckout, path } from '../checkout/checkout.fixture';
import { getProfileData } from '../checkout/payment/getProfileData';
import { updateCardInfo } from '../checkout/payment/methodActions';
import { updateBillingInfo } from '../checkout/paymentActions';
import { managePromoGiftCode } from '../checkout/price/promo/tryPromoCode';
import { areTravellersSaved, savePaxInfo } from '../checkout/travellers/passengerRequests';
import { savePaxDataIntoStorage } from '../checkout/travellers/rememberedPassengers';
import {
  getDataFromLocalStorage,
  getDataFromSessionStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from '../config/airStorage';
import { applyNewsLetterSignUp } from '../listing/listingActions';
import { LOGIN_USER, LOGOUT_USER } from '../store/session';
import { nativeStore } from './nativeStore';

const tracesIn = (...records: unknown[]): string[] => [
  ...new Set(JSON.stringify(records).match(/\bSam\b|Rivera|4111|Main Street/g)),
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
  dispatch(updateCardInfo([{ cardNumber: '4111 1111 1111 1111', cvvNumber: '123' } as never]));
  dispatch(updateBillingInfo(billing));
  saveBillingDataIntoStorage(billing);
  await saveInLocalStorage('lastRoute', '/air/book');
  await dispatch(managePromoGiftCode('WELCOME20', texts));
  expect(state().airPayment.priceDetails.flightPrice.promoCode).toBe('WELCOME20');
  return checkout;
}

test.each([
  ['has signed out', { type: LOGOUT_USER }],
  ['has signed out in another app', undefined],
  ['is followed by somebody else', member(8, 'Ann')],
])('a person who %s leaves nothing to the next one', async (_case, action) => {
  const { dispatch, state, open } = await openAsSam();
  expect(tracesIn(state().airPayment).sort()).toEqual(['4111', 'Main Street', 'Rivera', 'Sam']);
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
  expect(await getDataFromLocalStorage('lastRoute')).toBeFalsy();

  dispatch(member(8, 'Ann'));
  await dispatch(getProfileData());
  expect(state().airPayment.paymentMethods.profileCreditCardList).toEqual([
    expect.objectContaining({ FirstName: 'Ann' }),
  ]);
  // The service still knows the travellers of before.
  await open('pax', 1);
  await open('pax', 0);
  await until(() => state().airPayment.payment.verificationStatus === 'SUCCESS');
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

test('travellers who did not reach the service are not sent for the next person', async () => {
  const { dispatch, state, options, callsOf } = await openAsSam();
  options.cases = 'status500@savepax';
  const { travelerList } = state().airPayment.travelerData;
  await expect(dispatch(savePaxInfo([...travelerList!], null))).rejects.toThrow();
  const calls = callsOf('savepax').length;
  dispatch({ type: LOGOUT_USER });
  await dispatch(areTravellersSaved());
  expect(callsOf('savepax')).toHaveLength(calls);
});
