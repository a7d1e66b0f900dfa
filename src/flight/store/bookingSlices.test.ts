import { advisoriesReducer, airAmenitiesReducer } from './amenities';
import { bookingMidScreenReducer } from './bookingMidScreen';
import { bookingNextReducer } from './bookingNext';
import { forterReducer, fraudSecurityReducer } from './fraud';
import { hotelReducer } from './hotel';
import { listingActionTypes } from './listing/listingActionTypes';
import { airPaymentReducer } from './payment';
import { paymentActionTypes as T } from './payment/paymentActionTypes';
import type { SliceReducer } from './reducers';
import { ztrPlusReducer } from './ztrPlus';

const run = <State>(reducer: SliceReducer<State>, ...actions: [type: string, payload?: unknown][]) =>
  actions.reduce<State>(
    (state, [type, payload]) => reducer(state, { type, payload }),
    reducer(undefined, { type: '@@init' }),
  );

describe('booking under way', () => {
  const priceChange = {
    newPrice: '412.60',
    oldPrice: '390.00',
    isAffirmSelected: null,
    totalRedeemAmount: 0,
  };

  test('add-ons are added to a new price that arrives as text', () => {
    const { newPrice } = run(
      bookingMidScreenReducer,
      [T.UPDATE_CHANGE_PRICE_DATA, priceChange],
      [T.UPDATE_NEW_PRICE, 35],
    );
    expect(newPrice).toBe(447.6);
  });

  test('add-ons alone do not count as a new price', () => {
    expect(run(bookingMidScreenReducer, [T.UPDATE_NEW_PRICE, 35]).newPrice).toBeNaN();
  });

  test.each([
    { contractLocatorKey: 'key1', xmlId: 4 },
    { locatorkey: 'key1', cid: 4 },
  ])('%j changes the contract and keeps the other fields', (payload) => {
    expect(
      run(
        bookingMidScreenReducer,
        [T.UPDATE_CHANGE_PRICE_DATA, priceChange],
        [T.UPDATE_MIDSCREEN_DETAIL, payload],
      ),
    ).toMatchObject({ locatorkey: 'key1', cid: 4, newPrice: '412.60' });
  });

  test('the card verification can be closed', () => {
    const open = { cardVerificationRedirectURL: 'https://example.com', openRyanairPopup: true };
    const { openRyanairPopup } = run(
      bookingMidScreenReducer,
      [T.UPDATE_RYANAIR_BOOKING_DATA, open],
      [T.ClOSE_RYANAIR_POPUP, true],
    );
    expect(openRyanairPopup).toBe(false);
  });
});

describe('offers after the booking', () => {
  test('each purchase is added to the earlier ones', () => {
    const state = run(
      bookingNextReducer,
      [T.UPDATE_BOOKINGNEXT_ADS_PURCHASED_LIST, 'seats'],
      [T.UPDATE_BOOKINGNEXT_ADS_PURCHASED_LIST, 'seats'],
      [T.UPDATE_ANCILLARY_TRIP_ADD_OFFER_PURCHASED, ['a', 'b']],
      [T.UPDATE_ANCILLARY_TRIP_ADD_OFFER_PURCHASED, ['c']],
    );
    expect(state).toMatchObject({
      purchaseoptionalServicesList: ['seats', 'seats'],
      TripAddOfferPurchased: ['a', 'b', 'c'],
    });
  });

  test('one loader action applies here and in the price summary', () => {
    expect(run(bookingNextReducer, ['SHOW_LOADER', true]).showLoader).toBe(true);
    expect(run(airPaymentReducer, ['SHOW_LOADER', true]).priceDetails.isShowLoader).toBe(true);
  });
});

describe('hotel beside the flight', () => {
  test('a choice is kept in the slice and in the hotel record', () => {
    const chosen = run(hotelReducer, [T.SELECT_HOTEL, { PackageID: 71 }]);
    expect(chosen).toMatchObject({ selectedHotel: 71, hotelsData: { selectedHotel: 71 } });
  });

  test.each([
    [{}, -1],
    [{ selectedHotel: 0 }, 0],
    [null, -1],
  ])('the hotel record %j counts as choice %p', (hotelsData, selectedHotel) => {
    expect(
      run(hotelReducer, [T.SELECT_HOTEL, { PackageID: 71 }], [T.UPDATE_HOTEL_LIST, hotelsData]),
    ).toMatchObject({
      selectedHotel,
      hotelsData,
    });
  });
});

test('the amenities contain only the flights that were requested last', () => {
  const seat = (id: string) => ({ [id]: { id, hasSeat: true, hasExtraLegRoom: false } });
  const { FETCH_AMENITIES } = listingActionTypes;
  expect(run(airAmenitiesReducer, [FETCH_AMENITIES, seat('A')], [FETCH_AMENITIES, seat('B')])).toEqual(
    seat('B'),
  );
});

test('a failure ends the loading of travel advisories, and a new search keeps its errors', () => {
  const failed = advisoriesReducer(undefined, { type: 'ADVISORY_API_ERROR', errors: ['down'] });
  expect(failed).toEqual({ isLoading: false, advisories: {}, errors: ['down'] });
  expect(advisoriesReducer(failed, { type: 'ADVISORY_API_RESET' })).toEqual({ ...failed, isLoading: true });
});

test('a response without fraud data clears it, and new fraud ids keep the token', () => {
  expect(run(fraudSecurityReducer, [T.UPDATE_FRAUD_DATA, { a: 1 }], [T.UPDATE_FRAUD_DATA])).toBeNull();
  expect(run(forterReducer, ['UPDATE_FORTER_TOKEN', 'tok'], ['UPDATE_FORTER', { SessionId: 's' }])).toEqual({
    MerchantId: null,
    SessionId: 's',
    token: 'tok',
  });
});

test('membership data is stored as a copy, and an empty value clears it', () => {
  const sent = { eligibility: true, points: 5, benefits: [] };
  const state = run(ztrPlusReducer, ['UPDATE_ZTR_PLUS_DATA', sent]);
  sent.points = 9;
  expect(state?.points).toBe(5);
  expect(run(ztrPlusReducer, ['UPDATE_ZTR_PLUS_DATA', sent], ['UPDATE_ZTR_PLUS_DATA', ''])).toBeNull();
});
