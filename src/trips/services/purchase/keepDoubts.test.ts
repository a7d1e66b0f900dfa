import { startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { settled } from '../../../../test/waiting';
import { deviceStore } from '../../../platform/deviceStore';
import { tripsState } from '../../domain/state/tripsState';
import { finishPurchase } from './finishPurchase';
import { isAnswerLost } from './lostAnswer';
import { isBeingPaid, isInDoubt } from './paymentDoubts';
import { purchaseFromCart } from './purchaseActions';
import { CartSaga } from './purchaseEffects';
import type { CartPurchaseRequest, CartPurchaseResults } from './purchaseRecords';
import { PurchaseReducer } from './purchaseReducer';

const goods = ['seat 1 1'];
const inDoubt = () => isInDoubt(tripsState(), 'G', goods);

async function startApp(answer: TripsAnswer | Promise<TripsAnswer>) {
  const { requests } = startTrips({ PurchaseReducer }, [CartSaga], () => answer);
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

test('a purchase that ends without any word is under way for two minutes, and then in doubt', async () => {
  await startApp(new Promise(() => {}));
  await pay();
  const isPaying = () => isBeingPaid(tripsState().PurchaseReducer?.doubts, 'G', goods);
  expect([isPaying(), inDoubt()]).toEqual([true, false]);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 121_000);
  expect([isPaying(), inDoubt()]).toEqual([false, true]);
});
