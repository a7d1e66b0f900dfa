import { Alert } from 'react-native';
import { pause, until } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { resetPayment } from '../../../store/payment/resetPayment';
import { openCheckout, path } from '../../checkout.fixture';
import type { PaymentReply } from '../readPayment';

beforeEach(() => {
  for (let steps = 0; steps < 30; steps++) airHistory.goBack();
});

test.each([
  ['fareGone', 'SOLDOUT', '/air/review', null],
  ['fareUp', 'CHANGEPRICE', '/air/review', null],
  ['resultExpired', 'RESULTEXPIRED', '/', /search again/],
  ['contractGone', 'CONTRACTNOTFOUND', '/air/listing', /choose another/],
])('a fare with case "%s" is reported as %s and leads to %s', async (cases, status, page, word) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear();
  const { open, state } = await openCheckout({ cases });
  await open('review');
  await until(() => state().airPayment.payment.verificationStatus === status && path() === page);
  expect(alert.mock.calls).toEqual(word ? [['', expect.stringMatching(word), undefined]] : []);
});

test.each([
  ['INPROGRESS', 'fareUp', 'CHANGEPRICE', '/air/review'],
  ['SOLDOUT', 'fareGone', 'SOLDOUT', '/air/review'],
  ['RESULTEXPIRED', 'resultExpired', 'INPROGRESS', '/'],
])('a fare response that contains only the status "%s" is handled', async (word, cases, status, page) => {
  const { open, state } = await openCheckout({
    cases,
    intercept: ({ path: asked }, answer) => {
      const { VerificationStatus } = (answer as PaymentReply | null)?.Data ?? {};
      const isBare = asked.endsWith('getpayment') && VerificationStatus === word;
      return isBare ? { Data: { VerificationStatus, PriceDetails: null, PaxData: null } } : undefined;
    },
  });
  await open('review');
  await until(() => state().airPayment.payment.verificationStatus === status && path() === page);
});

test('a fare that sold out before its payment page opens leads to the review page', async () => {
  const { open, state, dispatch } = await openCheckout({ cases: 'fareGone' });
  const isGone = () => state().airPayment.payment.verificationStatus === 'SOLDOUT';
  await open('review');
  await until(isGone);
  dispatch(resetPayment());
  await open('book');
  await until(() => isGone() && path() === '/air/review');
});

test('two failed loads of a fare lead to the results, and leaving for them stops the load', async () => {
  const lost = await openCheckout({ cases: 'noAnswer@getpayment' });
  await lost.open('review');
  await until(() => path() === '/air/listing');
  expect(lost.callsOf('getpayment')).toHaveLength(2);

  const left = await openCheckout();
  await left.open('review');
  airHistory.push('/air/listing?sid=1');
  await until(() => left.callsOf('getpayment').length > 0);
  await pause();
  expect([path(), left.callsOf('getpayment').length]).toEqual(['/air/listing', 1]);
  expect(left.state().airPayment.payment.isPaymentData).toBe(false);
});
