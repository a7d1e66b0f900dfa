import { until } from '../../../../test/waiting';
import { alertDialog } from '../../../platform/alertDialog';
import { selectBaggage } from '../../store/payment/paymentSelectors';
import { openCheckout, path, startTestsOnResults, untilSettled } from '../checkout.fixture';
import { manageBaggageService, withChoice } from '../extras/baggageChoice';
import { CHECKED } from '../extras/bagRules';
import { manageOptionalService } from '../extras/chooseExtra';
import { getBookingMidscreenData } from '../outcome/pollBookingStatus';
import { rebook } from '../outcome/rebook';
import { selectDue } from '../price/ledger';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { savePaxInfo } from '../travellers/passengerRequests';
import { TOTAL_CHANGED } from './agreedTotal';
import { waitState } from './waitState';

jest.mock('../../../platform/alertDialog', () => ({ alertDialog: jest.fn() }));

startTestsOnResults();

const slow = 'slow=8000@book/book,priceUp';
const lost = 'lostAnswer@book/book,status500@getflightbookingstatus,priceUp';

const dropped = /^No longer included in the price: Flexible ticket\. .* \$/;
const checked = /^We have checked the price: your total is now \$/;

test.each([
  ['added while the booking is being sent', 'ticket', slow, true, dropped],
  ["added after the booking's response was lost", 'ticket', lost, true, dropped],
  ['removed while the booking is being sent', 'ticket', slow, false, checked],
  ['doubled while the booking is being sent', 'bag', slow, true, checked],
])(
  'an extra that is %s does not change the booking or its new price, and a message says so',
  async (_, extra, cases, isAdded, words) => {
    jest.mocked(alertDialog).mockClear();
    const { ready, payWithCard, options, dispatch, state, store, complaints, callsOf } = await openCheckout();
    const bags = () => selectBaggage(state()).baggageData ?? [];
    const chooseBags = (value: string) =>
      manageBaggageService(
        withChoice(bags(), { value, segment: 0, passenger: 0, type: CHECKED, isForAll: false }),
      );
    const choose = (isMore: boolean) =>
      dispatch(
        extra === 'bag'
          ? chooseBags(isMore ? '1' : '0')
          : manageOptionalService('FlexibleTicket', isMore, 'book'),
      );
    await ready();
    await until(() => Boolean(state().airPayment.optionalServices && bags().length));
    await choose(!isAdded);
    const due = selectDue(state());
    options.cases = cases;
    const pressed = payWithCard();
    await until(() => callsOf('book/book').length > 0);
    if (cases === lost) await untilSettled(pressed);
    await choose(isAdded);
    options.cases = 'priceUp';
    if (cases === lost) await untilSettled(payWithCard());
    await until(() => path() === '/air/bookingmidscreen');
    expect(jest.mocked(alertDialog).mock.calls).toEqual([['', expect.stringMatching(words)]]);

    await dispatch(getBookingMidscreenData());
    await until(() => state().bookingMidScreenData.bookingStatus === 'CHANGEPRICE');
    await waitState(store.getState).newPrice;
    expect(state().bookingMidScreenData.newPrice).toBeCloseTo(due + 30, 2);
    await dispatch(rebook(0));
    // The stand-in services compare the accepted booking with the one that was sent.
    expect(complaints).toEqual([]);
  },
);

test('a promo code and names changed during a failed booking apply to the next attempt', async () => {
  const { ready, open, payWithCard, options, dispatch, state, complaints, callsOf, person } =
    await openCheckout();
  await ready();
  options.cases = 'lostAnswer@book/book,status500@getflightbookingstatus,cardRefused';
  await untilSettled(payWithCard());
  await dispatch(managePromoGiftCode('WELCOME20', globalThis.iLn.PaymentResources));
  await person.savePax();
  const named = person.kept().paxinfo!;
  await untilSettled(dispatch(savePaxInfo(named as never, null)));
  options.cases = '';
  await untilSettled(payWithCard());
  await dispatch(getBookingMidscreenData());
  await until(() => state().bookingMidScreenData.bookingStatus === 'INVALIDCC');
  await open('book');
  await untilSettled(payWithCard());
  expect([globalThis.BookResponseError, callsOf('book/book').length]).toEqual([TOTAL_CHANGED, 1]);
  await untilSettled(payWithCard());
  // The stand-in services compare the promo code and the price in the request with their own.
  expect([callsOf('book/book').length, complaints]).toEqual([2, []]);
  expect(callsOf('book/book')[1]!.body).toMatchObject({ passengerDetails: named });
});
