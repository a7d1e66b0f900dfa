import { pause, stopClock } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { openListing } from '../listing.fixture';
import { getFarefamilyPopupDetails } from './fareFamilies';
import { refreshResultonSoldOut } from './refreshResult';

beforeEach(stopClock);

/** Opens results whose services do not respond until the test releases them. */
async function silentResults() {
  const { services, ...results } = await openListing();
  const answers: ((answer?: object) => void)[] = [];
  services.options.intercept = () => new Promise((resolve) => answers.push(resolve));
  return { ...results, answers };
}

test('of two fares whose brands are being loaded, those of the last one are shown', async () => {
  const { store, contracts, listing, answers } = await silentResults();
  const [first, last] = contracts();
  for (const fare of [first!, last!]) void store.dispatch(getFarefamilyPopupDetails(fare, 0, false));
  await pause();
  answers[1]!();
  await pause();
  answers[0]!();
  await pause();
  expect(listing().farefamilyModel.selectedContract).toBe(last);
});

test.each([
  ['a fare without brands', { IsSucceed: false }],
  ['new results', undefined],
])('a response that arrives after leaving the results does not open %s', async (what, answer) => {
  const { store, contracts, answers } = await silentResults();
  const asked = answer ? getFarefamilyPopupDetails(contracts()[0]!, 0, false) : refreshResultonSoldOut(true);
  void store.dispatch(asked);
  await pause();
  airHistory.push('/');
  answers[0]!(answer);
  await pause(3000);
  expect([what, airHistory.location.pathname]).toEqual([what, '/']);
});

test('refreshed results open even if the address of the results was completed meanwhile', async () => {
  const { store, answers } = await silentResults();
  void store.dispatch(refreshResultonSoldOut(true));
  await pause();
  airHistory.replace('/air/listing?sid=7&cl=1');
  answers[0]!();
  await pause();
  expect(airHistory.location.search).toContain('ispostsoldout');
});
