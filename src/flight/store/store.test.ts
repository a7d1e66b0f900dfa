import { configureStore } from '@reduxjs/toolkit';
import type { Reducer, UnknownAction } from 'redux';
import { homeActivityReducer } from './homeActivity';
import { airReducers, createNativeReducer } from './index';
import { notifyLater } from './notifyLater';
import { paymentActionTypes } from './payment/paymentActionTypes';

const init = { type: '@@init' };

const makeStore = () =>
  configureStore({
    reducer: createNativeReducer({ homeActivityReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
    enhancers: (defaults) => defaults({ autoBatch: false }).concat(notifyLater),
  });

describe('composition', () => {
  test('an extra slice replaces the one of the same name, or is added at the end', () => {
    const form: Reducer = (state = 'own form') => state;
    const state = createNativeReducer({ flightSearchDetails: form, homeActivityReducer })(undefined, init);
    const keys = Object.keys(airReducers);
    expect(keys).toHaveLength(20);
    expect(Object.keys(state)).toEqual([...keys, 'homeActivityReducer']);
    expect(state.flightSearchDetails).toBe('own form');
    expect(state.airContext.platform).toBe('native');
  });

  test('one email action updates both slices that store the address', () => {
    const store = makeStore();
    store.dispatch({ type: 'UPDATE_USER_EMAIL', payload: 'ann@example.com' });
    const { userActivity, userSessionData } = store.getState();
    expect([userActivity.email, userSessionData.email]).toEqual(['ann@example.com', 'ann@example.com']);
  });

  test('a promo code accepted in the checkout clears the flags of the results and keeps their code', () => {
    const store = makeStore();
    store.dispatch({ type: 'PROMOCODE_API_RESPONSE', payload: { promoCodeDetails: { code: 'FLY10' } } });
    store.dispatch({ type: paymentActionTypes.UPDATE_PROMOCODE, payload: { promoErrorMessage: '' } });
    const { airListing, airPayment } = store.getState();
    expect(airListing.promoCode).toMatchObject({
      promoCodeDetails: { code: 'FLY10' },
      isPromoCodeApplied: undefined,
    });
    expect(airPayment.promoData.isPromoApplied).toBe(true);
  });
});

test('subscribers are notified once after several dispatches, and the state is always current', () => {
  jest.useFakeTimers();
  const store = makeStore();
  const seen: number[] = [];
  const gone = jest.fn();
  store.subscribe(() => seen.push(store.getState().homeActivityReducer.FlightSearchClick));
  store.subscribe(gone)();
  for (const clicks of [1, 2, 3]) {
    store.dispatch({ type: 'FLIGHT_SEARCH_CLICK' });
    expect(store.getState().homeActivityReducer.FlightSearchClick).toBe(clicks);
  }
  expect(seen).toEqual([]);
  jest.runAllTimers();
  expect(seen).toEqual([3]);
  expect(gone).not.toHaveBeenCalled();
  jest.useRealTimers();
});

const run = <State>(
  reducer: (state: State | undefined, action: UnknownAction) => State,
  ...actions: UnknownAction[]
) => actions.reduce<State>(reducer, reducer(undefined, init));

test("signing in adds to the member's record, and signing out clears it", () => {
  const signIn = (userLogin: object) => ({ type: 'LOGIN_USER', userLogin });
  const both = [signIn({ FirstName: 'Ann' }), signIn({ LastName: 'Lee' })];
  expect(run(airReducers.userDetails, ...both)).toEqual({ FirstName: 'Ann', LastName: 'Lee' });
  expect(run(airReducers.userDetails, ...both, { type: 'LOGOUT_USER' })).toBeNull();
});

test('a change of currency is reported to the host', () => {
  globalThis.currencyUpdateCallback = jest.fn();
  const payload = { currencies: [], selectedCurrency: { code: 'CAD', symbol: 'C$', ratio: 1.25 } };
  expect(run(airReducers.currencyDetails, { type: 'UPDATE_CURRENCY', payload })).toEqual(payload);
  expect(globalThis.currencyUpdateCallback).toHaveBeenCalledWith(payload);
  globalThis.currencyUpdateCallback = undefined;
});

test('a change of affiliate keeps only the app settings that it contains', () => {
  const settings = { affiliateId: 'aff', vqSubAffiliate: 'sub' };
  const context = run(
    airReducers.airContext,
    { type: 'UPDATE_GEO_LOCATION', payload: { countryCode: 'US', cityCode: 'NYC' } },
    { type: 'UPDATE_APPSETTINGS', payload: settings },
  );
  expect(JSON.parse(JSON.stringify(context))).toEqual({
    ...settings,
    platform: 'native',
    geoCountryCode: 'US',
    geoCityCode: 'NYC',
  });
});

describe('user activity', () => {
  const { userActivity } = airReducers;

  test("takes over the host's phone number with any action", () => {
    const before = run(userActivity);
    globalThis.appSettings.dynamicPhoneNumber = '1-800-555-0100';
    const after = userActivity(before, { type: 'RESET_LISTING' });
    expect(after.dynamicPhoneNumber).toBe('1-800-555-0100');
    expect(after.redemptionPointData).toBe(before.redemptionPointData);
  });

  test('keeps page and limit when new points arrive, and clears them without points', () => {
    const update = (payload?: object) => ({ type: 'UPDATE_REDEMPTION_POINT_DATA', payload });
    const offered = [
      { type: 'UPDATE_VARIATION', payload: 'listing' },
      { type: 'UPDATE_MAX_ALLOWED_AMOUNT', payload: 80 },
      update({ availablePoints: 900, currency: 'CAD' }),
    ];
    expect(run(userActivity, ...offered).redemptionPointData).toMatchObject({
      variation: 'listing',
      maxAllowedRedeemAmount: 80,
      availablePoints: 900,
    });
    expect(run(userActivity, ...offered, update()).redemptionPointData).toEqual(
      run(userActivity).redemptionPointData,
    );
  });

  test.each([
    [{ totalPoints: 120, joiningBonus: 50 }, [120, 50]],
    [undefined, [0, 0]],
  ])('stores the points earned after a booking: %j', (payload, points) => {
    const state = run(userActivity, { type: 'UPDATE_POINT_EARN_AFTER_BOOKING', payload });
    expect([state.pointsEarnAfterBooking, state.joiningBonusPoints]).toEqual(points);
  });
});

test('a confirmation email sent before any booking was found adds that booking to the list', () => {
  const booking = { bookingGUID: 'g1', sentEmail: true };
  const state = run(airReducers.myTrips, {
    type: 'SEND_SINGLE_TRIP_EMAIL',
    payload: { guid: 'g1', booking },
  });
  expect(state.bookings).toEqual({ g1: booking });
});
