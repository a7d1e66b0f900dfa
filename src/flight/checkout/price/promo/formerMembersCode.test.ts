import { pause, until } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { openCheckout, startTestsOnResults, untilSettled } from '../../checkout.fixture';
import { readBoughtExtras } from '../../extras/boughtExtras';
import { PRICE_MISSING } from '../../payment/agreedTotal';
import { savePaxInfo } from '../../travellers/passengerRequests';
import { codeOwners, managePromoGiftCode } from './tryPromoCode';

startTestsOnResults();
afterEach(() => setSignedInPerson(null));

const member = (PersonId: number) => ({ type: LOGIN_USER, userLogin: { PersonId } });

/** Opens the payment step as a member whose gift card has lowered the price of the fare. */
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
    /** Signs in another member and opens the payment step of the same fare. */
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
  ['received', false],
  ['lost', true],
])("a member's gift card whose response was %s does not pay for the next member", async (_case, isLost) => {
  const { use, giftCard, open, isChecked, dispatch, options, followedBy, payWithCard, bookings, complaints } =
    await openWithGiftCard();
  if (isLost) options.cases = 'lostAnswer@applypromocodeorgiftcard';
  await untilSettled(use().catch(() => {}));
  expect(giftCard()).toBe(isLost ? 0 : 25);
  options.cases = '';
  await open('review', 1);
  await until(isChecked);

  await followedBy(8, 'status500@applypromocodeorgiftcard');
  expect(giftCard()).toBe(25);
  // Without its e-mail address, the gift card cannot be transferred to another fare.
  expect(dispatch((_, getState) => readBoughtExtras(getState).code?.email)).toBeNull();
  await untilSettled(payWithCard());
  expect([bookings(), globalThis.BookResponseError]).toEqual([0, PRICE_MISSING]);
  options.cases = '';
  await untilSettled(payWithCard());
  expect([bookings(), giftCard()]).toEqual([0, 0]);
  await untilSettled(payWithCard());
  expect([bookings(), complaints]).toEqual([1, []]);
});

test("a fare being booked keeps the former member's gift card until the booking has failed", async () => {
  const { use, giftCard, payWithCard, removals, options, followedBy } = await openWithGiftCard();
  await use();
  await payWithCard();
  await followedBy(8);
  expect([removals().length, giftCard()]).toEqual([0, 25]);
  options.intercept = ({ path }) =>
    path.endsWith('getflightbookingstatus') ? { Message: 'NONE' } : undefined;
  await followedBy(8);
  await untilSettled(payWithCard());
  expect([removals().length, giftCard()]).toEqual([1, 0]);
});

test('after an app restart, a gift card pays only for its owner', async () => {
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
