import { guidOf, openTrip } from '../../../../test/openTrip';
import { settled } from '../../../../test/waiting';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { purchaseBoardingPass } from './purchaseBoardingPass';

test('check-in counts as paid at once, even before the passes are loaded and the screen is notified', async () => {
  let answer = () => {};
  const passes = new Promise<void>((done) => (answer = done));
  await openTrip(1, { intercept: ({ path }) => (path.endsWith('getboardingpass') ? passes : undefined) });
  const showSnackbar = jest.fn();
  purchaseBoardingPass({
    trip: getConfirmationSelector(tripsState()),
    guid: guidOf(1),
    transactionId: 4102801,
    price: 20,
    isNewer: false,
    passportFormShown: false,
    forms: () => [],
    requiredList: () => null,
    showSnackbar,
  });
  const known = () => {
    const { doubts, paid } = tripsState().PurchaseReducer!;
    return { doubts: doubts.length, paid: paid.length, told: showSnackbar.mock.calls.length };
  };
  expect(known()).toEqual({ doubts: 1, paid: 0, told: 0 });
  await settled();
  expect(known()).toEqual({ doubts: 0, paid: 1, told: 0 });
  answer();
  await settled();
  expect(known()).toEqual({ doubts: 0, paid: 1, told: 1 });
});
