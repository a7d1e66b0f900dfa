import { type AirPayment, airPaymentReducer, initialState } from './index';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { Traveler } from './records';

const run = (actions: [type: string, payload?: unknown][], start: AirPayment = initialState) =>
  actions.reduce((state, [type, payload]) => airPaymentReducer(state, { type, payload }), start);

const traveler = (FirstName: string) => ({ FirstName, Email: '', IsDealAlert: false }) as Traveler;

test('an action for one payment record leaves the others unchanged', () => {
  const before = run([[T.SET_NEXT_STEP, 'pax']]);
  const after = run([[T.UPDATE_BRAND_ORDER, { brandOrder: 2 }]], before);

  expect(after.payment.brandOrder).toBe(2);
  expect(after).toEqual({ ...before, payment: after.payment });
  for (const key of ['priceDetails', 'seatMapData', 'travelerData'] as const)
    expect(after[key]).toBe(before[key]);
});

test('loading a fare replaces the whole payment state, and a reset restores the initial one', () => {
  const used = run([
    [T.UPDATE_OPTIONALSERVICES, [{ ServiceType: 'Insurance' }]],
    [T.SET_LOADING_CLASS, true],
    [T.UPDATE_BILLING_INFO, { city: 'Reno' }],
  ]);
  const load = { ...initialState, payment: { ...initialState.payment, isPaymentData: true, engine: '1,19' } };

  const loaded = run([[T.UPDATE_PAYMENT, load]], used);
  expect(loaded).toBe(load);
  expect(run([[T.RESET_PAYMENT, initialState]], loaded).payment).not.toHaveProperty('engine');
});

test.each([
  [25, '24CancellationAndDVL'],
  [25.5, 'NudgesPriceAnd24CancellationAndDVL'],
  [null, '24CancellationAndDVL'],
])('an average price of %p gives the notice %s', (price, notice) => {
  const payment = { ...initialState.payment, CancellationAndDVLStatus: '24CancellationAndDVL' };
  const state = run([[T.UPDATE_SOCIAL_NUDGE_PRICE, price]], { ...initialState, payment });
  expect(state.payment).toMatchObject({ socialNudgePrice: price, CancellationAndDVLStatus: notice });
});

test.each([T.SET_CARINPATH_VARIATION, T.UPDATE_PROMOCODE, T.UPDATE_SEAT_DATA, T.UPDATE_TRAVELER_DATA])(
  '%s without a payload empties its fields instead of failing',
  (type) => {
    const bare = run([[type]]);
    expect(bare).not.toEqual(initialState);
    expect(bare).toEqual(run([[type, {}]]));
  },
);

test('an applied promo code clears the error message and closes the input', () => {
  const { promoData } = run([
    [T.UPDATE_PROMOERRORMESSAGE, 'This code has expired'],
    [T.UPDATE_PROMOCODE, { promoErrorMessage: '' }],
  ]);
  expect(promoData).toMatchObject({ promoErrorMessage: '', isPromoApplied: true });
  expect(promoData.showPromoCodeComponent).toBeUndefined();
});

describe('travellers', () => {
  const travelerList = [traveler('Ann'), traveler('Bob')];
  const withTravelers = run([[T.UPDATE_TRAVELER_DATA, { travelerList, isTravelerValidated: true }]]);
  const contact = { Email: 'ann@example.com', IsDealAlert: true };

  test('the contact details are stored with the first traveller, in a new list', () => {
    const changed = run(
      [[T.UPDATE_TRAVELER_EMAIL_ISDEALALERT, { travelerEmail: contact }]],
      withTravelers,
    ).travelerData;
    expect(changed.travelerList).toEqual([{ ...traveler('Ann'), ...contact }, traveler('Bob')]);
    expect(travelerList[0]?.Email).toBe('');
  });

  test('contact details without travellers change nothing', () => {
    const { travelerData } = run([[T.UPDATE_TRAVELER_EMAIL_ISDEALALERT, { travelerEmail: contact }]]);
    expect(travelerData).toBe(initialState.travelerData);
  });

  test('a profile is stored by the action UPDATE_PROFILE_DATA, not by UPDATE_PROFILE_TRAVELER_DATA', () => {
    const profile = { travelerList: [traveler('Cleo')], savedTravelerList: [] };
    expect(run([['UPDATE_PROFILE_TRAVELER_DATA', profile]], withTravelers).travelerData).toBe(
      withTravelers.travelerData,
    );
    expect(run([['UPDATE_PROFILE_DATA', profile]], withTravelers).travelerData).toMatchObject({
      ...profile,
      isTravelerValidated: true,
      isPaxFilledFromProfile: true,
    });
  });
});
