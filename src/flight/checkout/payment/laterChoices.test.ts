import { until } from '../../../../test/waiting';
import { alertDialog } from '../../../platform/alertDialog';
import { beginOnResults, inTime, openCheckout, path } from '../checkout.fixture';
import { manageOptionalService } from '../extras/chooseExtra';
import { getBookingMidscreenData } from '../outcome/askForStatus';
import { rebook } from '../outcome/rebook';
import { selectDue } from '../price/ledger';
import { waitState } from './waitState';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));

beginOnResults();

const slow = 'slow=8000@book/book,priceUp';
const lost = 'lostAnswer@book/book,status500@getflightbookingstatus,priceUp';

test.each([
  [
    'added while the booking is sent',
    slow,
    true,
    /^No longer included in the price: Flexible ticket\. .* \$/,
  ],
  [
    'added after its answer got lost',
    lost,
    true,
    /^No longer included in the price: Flexible ticket\. .* \$/,
  ],
  ['taken out while the booking is sent', slow, false, /^We have checked the price: your total is now \$/],
])(
  'an extra that is %s changes neither that nor its new price, and the traveller is told',
  async (_, cases, isAdded, words) => {
    jest.mocked(alertDialog).mockClear();
    const { ready, payWithCard, options, dispatch, state, store, complaints, callsOf } = await openCheckout();
    const choose = (isChosen: boolean) => dispatch(manageOptionalService('FlexibleTicket', isChosen, 'book'));
    await ready();
    await until(() => Boolean(state().airPayment.optionalServices));
    await choose(!isAdded);
    const due = selectDue(state());
    options.cases = cases;
    const pressed = payWithCard();
    await until(() => callsOf('book/book').length > 0);
    if (cases === lost) await inTime(pressed);
    await choose(isAdded);
    options.cases = 'priceUp';
    if (cases === lost) await inTime(payWithCard());
    await until(() => path() === '/air/bookingmidscreen');
    expect(jest.mocked(alertDialog).mock.calls).toEqual([['', expect.stringMatching(words)]]);

    await dispatch(getBookingMidscreenData());
    await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
    await waitState(store.getState).newPrice;
    expect(state().bookingMidScreenData.newPrice).toBeCloseTo(due + 30, 2);
    await dispatch(rebook(0));
    // The services hold what is accepted against what was sent.
    expect(complaints).toEqual([]);
  },
);
