import { pause, until } from '../../../../../test/waiting';
import { tellWhoIsSignedIn } from '../../../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { beginOnResults, inTime, openCheckout } from '../../checkout.fixture';
import { noteBought } from '../../extras/boughtExtras';
import { PRICE_MISSING } from '../../payment/agreedTotal';
import { savePaxInfo } from '../../travellers/passengerRequests';
import { codeOwners, managePromoGiftCode } from './tryPromoCode';

beginOnResults();
afterEach(() => tellWhoIsSignedIn(null));

const member = (PersonId: number) => ({ type: LOGIN_USER, userLogin: { PersonId } });

/** A member at the payment step of a fare that his gift card has made cheaper. */
async function openWithGiftCard() {
  const checkout = await openCheckout();
  const { dispatch, state, options, callsOf, ready, open, isChecked, person } = checkout;
  dispatch(member(7));
  await ready();
  const texts = globalThis.iLn.PaymentResources;
  const giftCard = () => state().airPayment.priceDetails.flightPrice.giftCardAmount;
  const use = () => dispatch(managePromoGiftCode('GC12', texts, 'gift', false, 'sam@mail.example'));
  return {
    ...checkout,
    use,
    giftCard,
    removals: () =>
      callsOf('applypromocodeorgiftcard').filter(({ body }) => (body as { Code: string }).Code === 'REMOVE'),
    /** Somebody else at the payment step of the same fare. */
    async followedBy(PersonId: number, cases = '') {
      options.cases = cases;
      dispatch({ type: LOGOUT_USER });
      dispatch(member(PersonId));
      await open('pax', 0);
      await until(isChecked);
      await dispatch(savePaxInfo((await person.load()).data.Data.PaxData.travelers as never, null));
      await open('book', 0);
    },
  };
}

test.each([
  ['answered', false],
  ['lost', true],
])(
  'a gift card whose answer was %s pays for nobody else, from a second fare either',
  async (_case, isLost) => {
    const {
      use,
      giftCard,
      open,
      isChecked,
      dispatch,
      options,
      followedBy,
      payWithCard,
      bookings,
      complaints,
    } = await openWithGiftCard();
    if (isLost) options.cases = 'lostAnswer@applypromocodeorgiftcard';
    await inTime(use().catch(() => {}));
    expect(giftCard()).toBe(isLost ? 0 : 25);
    options.cases = '';
    await open('review', 1);
    await until(isChecked);

    await followedBy(8, 'status500@applypromocodeorgiftcard');
    expect(giftCard()).toBe(25);
    // Without its address it can't be carried over to another fare.
    expect(dispatch((_, getState) => noteBought(getState).code?.email)).toBeNull();
    await inTime(payWithCard());
    expect([bookings(), globalThis.BookResponseError]).toEqual([0, PRICE_MISSING]);
    options.cases = '';
    await inTime(payWithCard());
    expect([bookings(), giftCard()]).toEqual([0, 0]);
    await inTime(payWithCard());
    expect([bookings(), complaints]).toEqual([1, []]);
  },
);

test('a fare that is being booked keeps the gift card of whoever has left, until it is refused', async () => {
  const { use, giftCard, payWithCard, removals, options, followedBy } = await openWithGiftCard();
  await use();
  await payWithCard();
  await followedBy(8);
  expect([removals().length, giftCard()]).toEqual([0, 25]);
  options.meanwhile = ({ path }) =>
    path.endsWith('getflightbookingstatus') ? { Message: 'NONE' } : undefined;
  await followedBy(8);
  await inTime(payWithCard());
  expect([removals().length, giftCard()]).toEqual([1, 0]);
});

test('after a new start of the app a gift card pays for its owner alone', async () => {
  const { use, giftCard, open, dispatch, followedBy } = await openWithGiftCard();
  const startAnew = () => dispatch((_, getState) => codeOwners(getState).known.clear());
  await use();
  startAnew();
  await open('review', 1);
  await open('review', 0);
  await pause(1000);
  expect(giftCard()).toBe(25);
  startAnew();
  await followedBy(8);
  await pause(1000);
  expect(giftCard()).toBe(0);
});
