import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { cookieStore } from '../../../platform/cookieStore';
import { sendEmailReceipt } from '../emails/emailActions';
import { EmailReceiptSaga } from '../emails/emailEffects';
import { EmailReceiptReducer } from '../emails/emailReducers';
import { CookieName, clearCookie } from '../frame/siteCookies';
import { getRefundDetails } from './refundActions';
import { RefundDetailsSaga } from './refundEffects';
import { getTotalChargedAndRefundAmount } from './refundRecords';
import { RefundDetailsReducer } from './refundReducer';

const start = (answer: TripsAnswer) =>
  startTrips(
    { RefundDetailsReducer, EmailReceiptReducer },
    [RefundDetailsSaga, EmailReceiptSaga],
    ({ url }) => (url.endsWith('authenticate') ? [200, { token: 'T' }] : answer),
  );

beforeEach(() => clearCookie(CookieName.NEED_HELP_TOKEN));

test('refunds are requested with a token that is fetched only once', async () => {
  const details = { transaction_id: 8 };
  const { store, requests, urls } = start([
    200,
    [{}, { action_type_detail: 'SHOW_REFUND_DETAILS', refund_request_detail: details }],
  ]);
  store.dispatch(getRefundDetails({ guid: '../x' }));
  await settled();
  store.dispatch(getRefundDetails({ guid: 'b' }));
  await settled();
  expect(urls().map((url) => url.split('/').at(-1))).toEqual(['authenticate', '..%2Fx', 'b']);
  expect(requests.slice(1).map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer VHx8',
    'Bearer VHx8',
  ]);
  expect(store.getState().RefundDetailsReducer?.refundDetails).toBe(details);
});

test('refunds load even when the device cannot store the token', async () => {
  const set = jest.spyOn(cookieStore, 'set').mockRejectedValue(new Error('The domain does not fit'));
  const { store, urls } = start([200, []]);
  for (const guid of ['a', 'b']) {
    store.dispatch(getRefundDetails({ guid }));
    await settled();
  }
  set.mockRestore();
  expect(urls().filter((url) => /\/[ab]$/.test(url))).toHaveLength(2);
  expect(store.getState().RefundDetailsReducer).toMatchObject({ refundDetailsLoader: false });
});

test.each<[TripsAnswer, string | undefined]>([
  [[200, { success: true }], undefined],
  [[200, { success: false }], 'Not getting response from SendInvoice API.'],
  [[204], 'Not getting response from SendInvoice API.'],
])('error stored for a receipt request with the response %j', async (answer, error) => {
  const { store } = start(answer);
  store.dispatch(sendEmailReceipt({ guid: 'a' }));
  await settled();
  expect(store.getState().EmailReceiptReducer).toMatchObject({ loader: false, error });
});

test('each receipt is sent, even when the next one is requested before there is a token', async () => {
  const waiting: ((answer: TripsAnswer) => void)[] = [];
  const { store, urls } = startTrips({ EmailReceiptReducer }, [EmailReceiptSaga], ({ url }) =>
    url.endsWith('authenticate') ? new Promise((done) => void waiting.push(done)) : [200, { success: true }],
  );
  for (const guid of ['a', 'b']) store.dispatch(sendEmailReceipt({ guid }));
  await settled();
  for (const answer of waiting) answer([200, { token: 'T' }]);
  await settled();
  expect(urls().flatMap((url) => /SendInvoice\/(\w)/.exec(url)?.[1] ?? [])).toEqual(['a', 'b']);
});

test('refund totals accept amounts given as numbers or as text', () => {
  const lines = [
    { amount_charge: 20, refund_amount: '12.5' },
    { refund_amount: 'soon' },
    null,
    { refund_amount: 3 },
  ];
  expect(getTotalChargedAndRefundAmount(lines)).toEqual({ totalCharged: 20, totalRefundable: 15.5 });
});
