import { getCartSubTotal } from '../../../domain/cart/cartSubTotal';
import type { TripsState } from '../../../domain/state/tripsState';
import { notSent } from '../../frame/notSent';
import { leadingOffer } from './purchaseContext';
import { getPurchaseFeedback } from './purchaseFeedback';

test('the fee of the seats counts once, and a price that is none counts nothing', () => {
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

test('a recommendation that can no longer be followed gives way to the next', () => {
  const state = { SeatMapReducer: { seatMap: { IsSeatMapAvailable: false } } } as TripsState;
  const ranking = [
    { type: 'Seat', value: 0.9 },
    { type: 'Baggage', value: 0.8 },
    { type: 'Insurance', value: 0.7 },
  ];
  expect(leadingOffer(state, undefined, 'g', ranking)).toBe('Insurance');
  expect(leadingOffer(state, undefined, 'g', [{ type: 'Insurance', value: 0 }])).toBe('NA');
});

test('of what was not in the purchase nothing is said', () => {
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
] as const)('what is told of bags follows from the answer %j', (baggageBooked, text) => {
  const outcome = { bookBaggageStatusCode: 200, baggageBooked, state: {} };
  expect(getPurchaseFeedback(outcome).text).toBe(globalThis.iLn.SelfServeResources[text]);
});

test('who may have paid for something is not told that he can pay again', () => {
  const { PurchaseUnconfirmedFeedback: text } = globalThis.iLn.SelfServeResources;
  const lost = { bookBaggageStatusCode: 'ERR_NETWORK', baggageBooked: null, state: {} };
  for (const status of [notSent.statusCode, 401])
    expect(getPurchaseFeedback({ ...lost, bookSeatStatusCode: status }).text).toBe(text);
});
