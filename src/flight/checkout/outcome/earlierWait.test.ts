import { pause, until } from '../../../../test/waiting';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { getBookingMidscreenData } from './pollBookingStatus';
import { rejectRebook } from './waitRedirections';

startTestsOnResults();

test.each(['priceUp', 'similarBooking'])(
  'a question that was declined is not shown again on the next wait page: %s',
  async (cases) => {
    const { dispatch, state, open, payWithCard, ready } = await openCheckout({ cases });
    const status = () => state().bookingMidScreenData.bookingStatus;
    await ready();
    await payWithCard();
    await dispatch(getBookingMidscreenData());
    await until(() => ['CHANGEPRICE', 'SIMILARBOOKING'].includes(status() ?? ''));
    dispatch(rejectRebook(0));
    await open('book', 1);
    await pause();
    await untilSettled(payWithCard());
    expect([path(), status()]).toEqual(['/air/bookingmidscreen', 'NONE']);
  },
);
