import { guidOf, openTrip } from '../../../../test/openTrip';
import { settled } from '../../../../test/waiting';
import { tripsState } from '../../domain/state/tripsState';
import { callConfirmation } from './openBookingCalls';

type Details = { data: { bookings: [{ data: { transaction: object } }] } };

function beingVerified(record: unknown): Details {
  const details = structuredClone(record as Details);
  Object.assign(details.data.bookings[0].data.transaction, { caStatus: 30, queue: 10 });
  return details;
}

test.each([
  ['a newer record that arrives before an older one', false],
  ['an older record that arrives after the newer one failed', true],
])('nothing is sold when %s shows that the card is being verified', async (_, hasNewerFailed) => {
  const { options } = await openTrip(1);
  const isSold = () => tripsState().GlobalReducer?.purchasesAndRecommendationsAllowed;
  expect(isSold()).toBe(true);
  let answer = () => {};
  const late = new Promise<void>((done) => (answer = done));
  options.intercept = async ({ path }, record) => {
    if (!path.endsWith('GetDetails')) return undefined;
    await late;
    return hasNewerFailed ? beingVerified(record) : undefined;
  };
  callConfirmation(guidOf(1));
  await settled();
  options.intercept = ({ path }, record) =>
    path.endsWith('GetDetails') && !hasNewerFailed ? beingVerified(record) : undefined;
  if (hasNewerFailed) options.cases = 'status500@GetDetails';
  callConfirmation(guidOf(1));
  await settled();
  answer();
  await settled();
  expect(isSold()).toBe(false);
});

test('a known terminal is kept when an older request for it fails late', async () => {
  const { options } = await openTrip(1);
  const terminal = () => tripsState().TerminalReducer?.activeFlightDepartureTerminalInfo?.terminal;
  let fail = () => {};
  const late = new Promise((_, reject) => (fail = () => reject(new Error('Timed out'))));
  for (const answer of [late, undefined]) {
    options.intercept = ({ path }) => (path.endsWith('terminal') ? answer : undefined);
    callConfirmation(guidOf(1));
    await settled();
  }
  const known = terminal();
  fail();
  await settled();
  expect([known, terminal()]).toEqual(['4', '4']);
});
