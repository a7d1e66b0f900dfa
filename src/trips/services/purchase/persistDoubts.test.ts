import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import type { HttpResult } from '../../../common/http/apiRequest';
import { cookieStore } from '../../../platform/cookieStore';
import { deviceStore } from '../../../platform/deviceStore';
import { tripsState } from '../../domain/state/tripsState';
import { type LoungePurchaseRequest, purchaseLoungeAccess } from '../lounge/loungeActions';
import { LoungeSaga } from '../lounge/loungeEffects';
import { finishPurchase } from './finishPurchase';
import { isAnswerLost } from './lostAnswer';
import { isBeingPaid, isInDoubt } from './paymentDoubts';
import { purchaseFromCart } from './purchaseActions';
import { CartSaga } from './purchaseEffects';
import type { CartPurchaseRequest, CartPurchaseResults } from './purchaseRecords';
import { PurchaseReducer } from './purchaseReducer';

const goods = ['seat 1 1'];
const isPaying = () => isBeingPaid(tripsState().PurchaseReducer?.doubts, 'G', goods);
const inDoubt = () => isInDoubt(tripsState(), 'G', goods);

async function startApp(answer: TripsAnswer | Promise<TripsAnswer>) {
  const { requests } = startTrips({ PurchaseReducer }, [CartSaga, LoungeSaga], () => answer);
  await settled();
  return requests;
}

function pay() {
  finishPurchase<CartPurchaseRequest, CartPurchaseResults>({
    booking: { guid: 'g' },
    goods,
    bought: () => [],
    uncertain: ({ seatSelectionResult }) => (isAnswerLost(seatSelectionResult) ? goods : []),
    isRunning: () => false,
    buildRequest: () => ({ transactionGUID: 'g', transactionId: 812, bookSeatsList: [{}] as never }),
    action: purchaseFromCart,
    feedback: () => ({ text: '', icon: null as never }),
  });
  return settled();
}

function payForLounge() {
  finishPurchase<LoungePurchaseRequest, HttpResult>({
    booking: { guid: 'g' },
    goods,
    bought: () => [],
    uncertain: (result) => (isAnswerLost(result) ? goods : []),
    isRunning: () => false,
    buildRequest: () => ({ transactionId: 812 }),
    action: purchaseLoungeAccess,
    feedback: () => ({ text: '', icon: null as never }),
  });
  return settled();
}

beforeEach(() => deviceStore.clear());
afterEach(() => jest.restoreAllMocks());

test.each<[string, TripsAnswer | Promise<TripsAnswer>, hours: number, expected: boolean]>([
  ['the response is pending', new Promise(() => {}), 0, true],
  ['there was no response', 'none', 0, true],
  ['there was no response three hours ago', 'none', 3, false],
  ['the payment succeeded', [200, 'Done'], 0, false],
  ['the payment was refused', [400, 'No'], 0, false],
])(
  'after an app restart, only a recent payment without a response is unclear: %s',
  async (_, answer, hours, expected) => {
    await startApp(answer);
    await pay();
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + hours * 3_600_000);
    const requests = await startApp([200, 'Done']);
    expect(inDoubt()).toBe(expected);
    await pay();
    expect(requests).toHaveLength(expected ? 0 : 1);
  },
);

test.each([
  ['the cart', pay],
  ['a lounge', payForLounge],
])(
  'a response with only a message and null fields leaves the purchase result unclear: %s',
  async (_, buy) => {
    await startApp([200, { Message: 'Done', Errors: null }]);
    await buy();
    expect(inDoubt()).toBe(true);
  },
);

test.each(['{}', '[null, {"guid": "g"}]'])(
  'purchases work whatever data the device has stored: %s',
  async (kept) => {
    for (const key of ['PaymentDoubts', 'PaidGoods']) await deviceStore.setItem(key, kept);
    const requests = await startApp([200, 'Done']);
    await pay();
    expect(requests).toHaveLength(1);
  },
);

/**
 * Covers a press on "pay" for a bag, protection, a seat and an extra, after which the app closes during the third
 * purchase.
 */
test('of several purchases, only those that were sent and got no response stay unclear', async () => {
  const answers: (TripsAnswer | Promise<TripsAnswer>)[] = [
    [200, { success: false }],
    'none',
    new Promise(() => {}),
  ];
  const goodsByPurchase = {
    baggageResult: ['bag'],
    ancillaryResult: ['add-on'],
    seatSelectionResult: goods,
    tripAddResult: ['extra'],
  };
  const all = Object.values(goodsByPurchase).flat();
  const { requests } = startTrips({ PurchaseReducer }, [CartSaga], () => answers.shift()!);
  await settled();
  finishPurchase<CartPurchaseRequest, CartPurchaseResults>({
    booking: { guid: 'g' },
    goods: all,
    goodsByPurchase,
    bought: () => [],
    uncertain: (results) =>
      Object.entries(goodsByPurchase).flatMap(([part, names]) =>
        isAnswerLost(results[part as keyof CartPurchaseResults]) ? names : [],
      ),
    isRunning: () => false,
    buildRequest: () => ({
      transactionGUID: 'g',
      transactionId: 812,
      bookBaggageSelectionList: [{}],
      bookingPriceDetails: [{}],
      bookSeatsList: [{}] as never,
      tripAddExtrasAdded: true,
    }),
    action: purchaseFromCart,
    feedback: () => ({ text: '', icon: null as never }),
  });
  await settled();
  expect(requests).toHaveLength(3);
  // Until the last response, none of the goods can be removed from the cart.
  expect(all.filter((name) => isBeingPaid(tripsState().PurchaseReducer?.doubts, 'G', [name]))).toEqual(all);
  await startApp('none');
  expect(all.filter((name) => isInDoubt(tripsState(), 'G', [name]))).toEqual(['add-on', ...goods]);
});

test('a purchase without a response is in progress for two minutes, then unclear', async () => {
  await startApp(new Promise(() => {}));
  await pay();
  expect([isPaying(), inDoubt()]).toEqual([true, false]);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 121_000);
  expect([isPaying(), inDoubt()]).toEqual([false, true]);
});

const offline = () => jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
const withoutCookies = () =>
  jest.spyOn(cookieStore, 'get').mockRejectedValue(new Error('The device returned no cookies'));

test.each([
  ['the cart, without a connection', offline, pay],
  ['the cart, when the device storage fails', withoutCookies, pay],
  ['a lounge, without a connection', offline, payForLounge],
  ['a lounge, when the device storage fails', withoutCookies, payForLounge],
])('a request that never left the phone does not count as a purchase: %s', async (_, fail, buy) => {
  const requests = await startApp([200, 'Done']);
  const failing = fail();
  await buy();
  expect([requests, isPaying(), inDoubt()]).toEqual([[], false, false]);
  failing.mockRestore();
  await buy();
  expect(requests).toHaveLength(1);
});
