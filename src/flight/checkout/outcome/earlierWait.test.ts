import { pause, until } from '../../../../test/waiting';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { getBookingMidscreenData } from './askForStatus';
import { rejectRebook } from './waysFromWait';

beginOnResults();

test.each(['priceUp', 'similarBooking'])(
  'a refused question is not the first of the next wait: %s',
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
    await inTime(payWithCard());
    expect([path(), status()]).toEqual(['/air/bookingmidscreen', 'NONE']);
  },
);
