import { openTrip } from '../../../../test/openTrip';
import { settled } from '../../../../test/waiting';
import { getBooking } from '../../domain/booking/getBooking';
import { getPassengerDetailsFromBooking } from '../../domain/booking/travellers';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { buildServicesRequest } from './buildServicesRequest';
import { callUpdateOptionalServicesV2 } from './optionalServicesCalls';

const PATH = 'SendSSRRequestApi';

/** Returns the passenger Ana from the open booking. */
const ana = () => getPassengerDetailsFromBooking(getBooking(getConfirmationSelector(tripsState())))[1]!;

/** Saves a change as the sheets do, and returns whether it was reported as a failure. */
async function save(change: Parameters<typeof buildServicesRequest>[1]) {
  const onFeedback = jest.fn();
  callUpdateOptionalServicesV2(4102801, ana(), buildServicesRequest(ana(), change), undefined, onFeedback);
  await settled();
  return onFeedback.mock.lastCall[0].failure;
}

test.each<[string, Parameters<typeof openTrip>[1], boolean]>([
  [
    'was answered with a message alone',
    { intercept: ({ path }) => (path.endsWith(PATH) ? { Message: 'Request saved' } : undefined) },
    false,
  ],
  ['got no response', { cases: 'lostAnswer' }, true],
])('the next save keeps a meal whose request %s', async (_, answers, isFailure) => {
  const { callsOf, options } = await openTrip(1, {});
  Object.assign(options, answers);
  expect(await save({ mealPreference: 'KSML' })).toBe(isFailure);
  // Fails if the booking is no longer open.
  await save({ numbers: [{ code: 'BA', number: '12' }] });
  expect(callsOf(PATH)[1]!.body.servicesList).toEqual(['_Default', 'KSML']);
});
