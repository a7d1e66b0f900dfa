import { getCartSubTotal } from '../../../domain/cart/cartSubTotal';
import type { TripsState } from '../../../domain/state/tripsState';
import { notSent } from '../../frame/notSent';
import { leadingOffer } from './purchaseContext';
import { getPurchaseFeedback } from './purchaseFeedback';

test('the cart total contains the seat fee once and ignores invalid prices', () => {
  const seats = [
    { BasePrice: 100, Tax: 10, EsaTotal: 7 },
    { BasePrice: 50, Tax: 5, EsaTotal: 7 },
  ] as never;
  const extras = [{ Price: '12.5' }, { Price: 'abc' }];
  expect(getCartSubTotal(undefined, [{}], undefined, seats, extras)).toEqual({
    subTotal: 184.5,
    addOnsTotalAmount: 0,
    baggageTotalAmount: 0,
    seatTotalAmount: 172,
    tripAddExtraTotalAmount: 12.5,
  });
});

test('a recommendation that is no longer available is replaced by the next one', () => {
  const state = { SeatMapReducer: { seatMap: { IsSeatMapAvailable: false } } } as TripsState;
  const ranking = [
    { type: 'Seat', value: 0.9 },
    { type: 'Baggage', value: 0.8 },
    { type: 'Insurance', value: 0.7 },
  ];
  expect(leadingOffer(state, undefined, 'g', ranking)).toBe('Insurance');
  expect(leadingOffer(state, undefined, 'g', [{ type: 'Insurance', value: 0 }])).toBe('NA');
});

test('the purchase feedback mentions only what was part of the purchase', () => {
  expect(getPurchaseFeedback({ state: {} })).toMatchObject({ text: '', failure: false });
  const seatsOnly = { bookSeatStatusCode: 400, bookSeatResponse: null, state: {} };
  expect(getPurchaseFeedback(seatsOnly)).toMatchObject({
    text: expect.stringMatching(/your seats/),
    failure: true,
  });
});

test.each([
  [{ success: false }, 'BaggageRequestFailedFeedback'],
  [{ Message: 'Down' }, 'PurchaseUnconfirmedFeedback'],
  [{ Message: 'Down', Errors: ['Timeout'] }, 'PurchaseUnconfirmedFeedback'],
  [{ Message: 'Booked', BookingId: 7 }, 'BaggageRequestSuccessFeedback'],
] as const)('the purchase feedback on bags matches the response %j', (baggageBooked, text) => {
  const outcome = { bookBaggageStatusCode: 200, baggageBooked, state: {} };
  expect(getPurchaseFeedback(outcome).text).toBe(globalThis.iLn.SelfServeResources[text]);
});

test('the feedback on a payment with an unknown result does not suggest paying again', () => {
  const { PurchaseUnconfirmedFeedback: text } = globalThis.iLn.SelfServeResources;
  const lost = { bookBaggageStatusCode: 'ERR_NETWORK', baggageBooked: null, state: {} };
  for (const status of [notSent.statusCode, 401])
    expect(getPurchaseFeedback({ ...lost, bookSeatStatusCode: status }).text).toBe(text);
});
