import { pause, stopClock } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { openCheckout } from '../../checkout.fixture';
import { getRedemptionData } from './pointsOffered';
import { clearPointsCache } from './pointsRequests';

beforeEach(stopClock);
afterEach(() => {
  setSignedInPerson(null);
  clearPointsCache();
});

const signIn = (Pguid: string) => ({ type: LOGIN_USER, userLogin: { Pguid } });

test.each([
  ["a member's points are not given to a guest", signIn('ab-12'), { type: LOGOUT_USER }],
  ["a member's points are not given to the next member", signIn('ab-12'), signIn('cd-34')],
  // The device may still know a guest by the id of the previous member.
  ["a guest's points are not given to a member who signs in", { type: LOGOUT_USER }, signIn('cd-34')],
])('when points load late, %s', async (_what, before, after) => {
  let answer = () => {};
  const held = new Promise((resolve) => {
    answer = () => resolve({ data: { isEligibleForRedeem: true, availablePoints: 30_000 } });
  });
  const { dispatch, state } = await openCheckout({
    intercept: ({ path }) => (path.endsWith('redemption/get') ? held : undefined),
  });
  dispatch(before);
  void dispatch(getRedemptionData('ab-12', undefined));
  await pause();
  dispatch(after);
  answer();
  await pause();
  expect(state().userActivity.redemptionPointData.availablePoints).toBe(0);
});
