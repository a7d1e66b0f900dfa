import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import { saveInLocalStorage } from '../../config/airStorage';
import type { FlightDispatch } from '../../store';
import { initialState } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { BillingInfo, PaymentMethod, ProfileCard } from '../../store/payment/records';
import type { Contract, ContractFlight, Criteria } from '../../store/types';
import { getBillingDataFromStorage } from '../billing';
import { getHashCode } from '../outcome/bookingEvents';
import { createPaymentDeeplink } from '../paymentDeeplink';
import { getSelectedCard } from '../siteCards';
import { getPathForControl, manageSteps, redirectFirstStep, stepRedirect } from '../steps';
import { priceRange } from './load/visitor';
import { submitValidation } from './methods/allowedRegions';
import { getProfileCards } from './preselectedMethod';

const where = () => airHistory.location.pathname + airHistory.location.search;
const contract = { locatorkey: 'K1', cid: 12, cntIndex: 0 };

test.each([
  ['review', null, {}, 'pax'],
  ['pax', null, {}, 'book'],
  ['pax', null, { seats: true }, 'seatmap'],
  ['pax', null, { redesign: 'variation' }, 'protect'],
  ['seatmap', null, { redesign: 'variation' }, 'protect'],
  ['protect', null, {}, 'addon'],
  ['book', null, {}, 'review'],
  ['review', 'book', {}, 'pax'],
  ['review', 'book', { valid: true }, 'book'],
  ['book', 'review', {}, 'review'],
] as const)('the step after %s (requested: %s, conditions: %j) is %s', (current, asked, more, next) => {
  const {
    seats = false,
    valid = false,
    redesign = 'control',
  } = { ...more } as {
    seats?: boolean;
    valid?: boolean;
    redesign?: string;
  };
  const step = getPathForControl(
    current,
    asked,
    { isSeatMapAvailable: seats },
    { isTravelerValidated: valid },
    initialState.upsellDetails,
    redesign,
    [],
  );
  expect(step).toBe(next);
});

test('the traveller step leads to the payment if an experiment adds steps that only the site has', () => {
  const { store } = nativeStore();
  const { payment } = initialState;
  const fare = { ...payment, ...contract, verificationStatus: 'SUCCESS', flightRedesignVar: 'variation' };
  const payload = { ...initialState, payment: fare, optionalServices: [] };
  store.dispatch({ type: T.UPDATE_PAYMENT, payload });
  (store.dispatch as FlightDispatch)(manageSteps('pax'));
  expect(where()).toMatch(/^\/air\/book\?locatorkey=K1&cid=12/);
});

test('a step opens only once, and a later step opened too early leads to the first one', () => {
  airHistory.push({ pathname: '/air/review', search: 'locatorkey=K1&cid=12' });
  stepRedirect('pax', contract, 2);
  expect(where()).toBe('/air/pax?locatorkey=K1&cid=12&cntIndex=0&ffcid=-1&ispaxchange=2');
  stepRedirect('book', contract);
  stepRedirect('book', contract);
  airHistory.goBack();
  expect(airHistory.location.pathname).toBe('/air/pax');
  redirectFirstStep(false, 'book', contract, 'SUCCESS');
  expect(where()).toBe('/air/review?locatorkey=K1&cid=12&cntIndex=0&ffcid=-1');
});

test('the link back to a fare numbers its flights consecutively and counts older children', () => {
  const flight = { AirlineCode: 'AA', departDate: '2099-12-31T23:30:00' } as ContractFlight;
  const trips = [{ ListOfFlight: [flight, flight] }, { ListOfFlight: [flight] }] as Contract['trips'];
  const party = { adults: 1, seniors: 0, children: 2, kids: 1, seatInfants: 0, lapInfants: 0 };
  const criteria = { tripType: 2, seatClass: 1, numTravelers: party, flights: [] } as unknown as Criteria;
  const link = createPaymentDeeplink(criteria, { trips })!;
  expect(link).toMatch(/^&pos=us&dispr=0&ulang=en&cbn1=&carr1=AA&dd1=20991231/);
  expect(link).toMatch(/&slice1=1,2&.*&slice2=3$/);
  const searched = {
    originAirportCode: 'LAX',
    destinationAirportCode: 'JFK',
    flightDate: '2099-11-15T00:00',
  };
  const flights = [searched] as Criteria['flights'];
  expect(createPaymentDeeplink({ ...criteria, flights }, { trips })).toMatch(
    /^t=f&tripType=2&ad=1&se=0&ch=3&.*&segments=LAXJFK20991115&pos=us/,
  );
});

test.each([
  ['US', 'WV', undefined, 'not available to West Virginia '],
  ['us', 'NY', undefined, 'only available for United States '],
  ['CA', 'ON', 'paybright', ''],
  ['US', 'NY', 'paybright', 'only available for Canadian '],
  ['US', 'NY', 'venmo', ''],
] as [string, string, PaymentMethod | undefined, string][])(
  'paying later in %s, %s with %s gives the message "%s"',
  (country, state, method, text) => expect(submitValidation(country, state, method)).toBe(text),
);

test('a billing address stored on the device is used only if it has the current version', async () => {
  const billingDetails = { address1: '1 Main Street', city: 'Boston' } as BillingInfo;
  await saveInLocalStorage('billingDetails', { billingDetails, version: '2.0' });
  expect(await getBillingDataFromStorage('CA')).toMatchObject({ address1: '', city: '', country: 'CA' });
  await saveInLocalStorage('billingDetails', { billingDetails, version: '1.0' });
  expect(await getBillingDataFromStorage('CA')).toEqual({ ...billingDetails, password: '' });
});

test('only saved cards that the fare accepts are offered, with the default card chosen first', () => {
  const card = { CardType: 'VI', IsDefault: false, PostalCode: 'a1', BillingPhone: '1-555' } as ProfileCard;
  const cards = [card, { ...card, IsDefault: true }];
  expect(getProfileCards(cards, [{ Value: 'AX' }])).toBeNull();
  expect(getSelectedCard(cards, -1, 'a@b.c')).toMatchObject({
    selectedCardIndex: 1,
    userBillingInfo: { postalCode: 'A1', billingPhone: '555' },
  });
  expect(getSelectedCard([], -1, '')).toEqual({ selectedCardIndex: -1, userBillingInfo: null });
});

test('amounts are reported as price ranges, and values as hash codes', () => {
  expect([120, 100, 3000, 3000.01].map(priceRange)).toEqual([
    '100 - 150',
    '50 - 100',
    '2950 - 3000',
    'More-than-3000',
  ]);
  expect(['abc', '', 7, { a: 1 }].map(getHashCode)).toEqual([96354, 0, 0, -1442153986]);
});
