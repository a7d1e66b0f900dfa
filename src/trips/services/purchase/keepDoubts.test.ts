import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { settled } from '../../../../test/waiting';
import type { HttpResult } from '../../../common/apiRequest';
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
    build: () => ({ transactionGUID: 'g', transactionId: 812, bookSeatsList: [{}] as never }),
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
    build: () => ({ transactionId: 812 }),
    action: purchaseLoungeAccess,
    feedback: () => ({ text: '', icon: null as never }),
  });
  return settled();
}

beforeEach(() => deviceStore.clear());
afterEach(() => jest.restoreAllMocks());

test.each<[string, TripsAnswer | Promise<TripsAnswer>, hours: number, expected: boolean]>([
  ['while he waits for the answer', new Promise(() => {}), 0, true],
  ['when no answer has come', 'none', 0, true],
  ['long after that', 'none', 3, false],
  ['after an answer', [200, 'Done'], 0, false],
  ['after a refusal', [400, 'No'], 0, false],
])('who starts the app anew %s', async (_, answer, hours, expected) => {
  await startApp(answer);
  await pay();
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + hours * 3_600_000);
  const requests = await startApp([200, 'Done']);
  expect(inDoubt()).toBe(expected);
  await pay();
  expect(requests).toHaveLength(expected ? 0 : 1);
});

test.each([
  ['the cart', pay],
  ['a lounge', payForLounge],
])('a message beside empty fields leaves the purchase in doubt: %s', async (_, buy) => {
  await startApp([200, { Message: 'Done', Errors: null }]);
  await buy();
  expect(inDoubt()).toBe(true);
});

test.each(['{}', '[null, {"guid": "g"}]'])('the app buys, whatever the device has kept: %s', async (kept) => {
  for (const key of ['PaymentDoubts', 'PaidGoods']) await deviceStore.setItem(key, kept);
  const requests = await startApp([200, 'Done']);
  await pay();
  expect(requests).toHaveLength(1);
});

/** What a press on "pay" for bag, protection, seat and extra leaves behind when the app ends at the third of them. */
test('of several purchases only those count that were sent and have no answer', async () => {
  const answers: (TripsAnswer | Promise<TripsAnswer>)[] = [
    [200, { success: false }],
    'none',
    new Promise(() => {}),
  ];
  const parts = {
    baggageResult: ['bag'],
    ancillaryResult: ['add-on'],
    seatSelectionResult: goods,
    tripAddResult: ['extra'],
  };
  const all = Object.values(parts).flat();
  const { requests } = startTrips({ PurchaseReducer }, [CartSaga], () => answers.shift()!);
  await settled();
  finishPurchase<CartPurchaseRequest, CartPurchaseResults>({
    booking: { guid: 'g' },
    goods: all,
    parts,
    bought: () => [],
    uncertain: (results) =>
      Object.entries(parts).flatMap(([part, names]) =>
        isAnswerLost(results[part as keyof CartPurchaseResults]) ? names : [],
      ),
    isRunning: () => false,
    build: () => ({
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
  // Until the last answer nothing of it can be taken out.
  expect(all.filter((name) => isBeingPaid(tripsState().PurchaseReducer?.doubts, 'G', [name]))).toEqual(all);
  await startApp('none');
  expect(all.filter((name) => isInDoubt(tripsState(), 'G', [name]))).toEqual(['add-on', ...goods]);
});

test('a purchase that ends without any word is under way for two minutes, and then in doubt', async () => {
  await startApp(new Promise(() => {}));
  await pay();
  expect([isPaying(), inDoubt()]).toEqual([true, false]);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 121_000);
  expect([isPaying(), inDoubt()]).toEqual([false, true]);
});

const offline = () => jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as NetInfoState);
const withoutCookies = () =>
  jest.spyOn(cookieStore, 'get').mockRejectedValue(new Error('The device does not tell its cookies'));

test.each([
  ['the cart, without a connection', offline, pay],
  ['the cart, when the device fails', withoutCookies, pay],
  ['a lounge, without a connection', offline, payForLounge],
  ['a lounge, when the device fails', withoutCookies, payForLounge],
])('what never left the phone was not bought: %s', async (_, fail, buy) => {
  const requests = await startApp([200, 'Done']);
  const failing = fail();
  await buy();
  expect([requests, isPaying(), inDoubt()]).toEqual([[], false, false]);
  failing.mockRestore();
  await buy();
  expect(requests).toHaveLength(1);
});
