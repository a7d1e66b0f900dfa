import { until } from '../../../../test/waiting';
import * as dialogs from '../../../platform/alertDialog';
import { airHistory } from '../../config/airHistory';
import {
  approveLoans,
  billing,
  openCheckout,
  path,
  startTestsOnResults,
  untilSettled,
} from '../checkout.fixture';
import { createAffirmBooking } from '../payment/affirmCheckout';
import { initPayment } from '../payment/load/initPayment';
import { waitState } from '../payment/waitState';
import { updateBillingInfo } from '../paymentActions';
import { getBookingMidscreenData } from './pollBookingStatus';

startTestsOnResults();

test("a loan for one flight's new price does not replace the declined card of another flight", async () => {
  const alert = jest.spyOn(dialogs, 'alertDialog').mockImplementation(() => {});
  const { ready, payWithCard, dispatch, open, state, store, options, callsOf, isChecked } =
    await openCheckout({ cases: 'priceUp' });
  await ready();
  dispatch(updateBillingInfo(billing));
  approveLoans(() => 'AffirmInc Sam Rivera');
  await untilSettled(dispatch(createAffirmBooking()));
  const { search } = airHistory.location;

  airHistory.push('/air/listing');
  await open('book', 1);
  await until(isChecked);
  options.cases = 'cardDeclined';
  await untilSettled(payWithCard());
  await dispatch(getBookingMidscreenData());
  await until(() => path() === '/air/ccdpayment');

  options.cases = 'priceUp';
  airHistory.push({ pathname: '/air/bookingmidscreen', search });
  await dispatch(initPayment(search, 'bookingmidscreen'));
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
  await untilSettled(waitState(store.getState).newPrice!);
  await untilSettled(dispatch(createAffirmBooking(true)));
  expect([callsOf('book/book').length, callsOf('updateCardDetails').length]).toEqual([3, 0]);
  alert.mockRestore();
});
