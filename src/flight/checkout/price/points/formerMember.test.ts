import { pause, stopClock } from '../../../../../test/waiting';
import { tellWhoIsSignedIn } from '../../../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { openCheckout } from '../../checkout.fixture';
import { getRedemptionData } from './pointsOffered';
import { forgetPoints } from './pointsRequests';

beforeEach(stopClock);
afterEach(() => {
  tellWhoIsSignedIn(null);
  forgetPoints();
});

const signIn = (Pguid: string) => ({ type: LOGIN_USER, userLogin: { Pguid } });

test.each([
  ['a member leaves none to a guest', signIn('ab-12'), { type: LOGOUT_USER }],
  ['a member leaves none to the next one', signIn('ab-12'), signIn('cd-34')],
  // The device may know him by the id of whoever was here before.
  ['a guest brings none to the member that he is', { type: LOGOUT_USER }, signIn('cd-34')],
])('of points that come late, %s', async (_what, before, after) => {
  let answer = () => {};
  const held = new Promise((resolve) => {
    answer = () => resolve({ data: { isEligibleForRedeem: true, availablePoints: 30_000 } });
  });
  const { dispatch, state } = await openCheckout({
    meanwhile: ({ path }) => (path.endsWith('redemption/get') ? held : undefined),
  });
  dispatch(before);
  void dispatch(getRedemptionData('ab-12', undefined));
  await pause();
  dispatch(after);
  answer();
  await pause();
  expect(state().userActivity.redemptionPointData.availablePoints).toBe(0);
});
