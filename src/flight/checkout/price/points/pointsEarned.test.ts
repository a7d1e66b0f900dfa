import { pause, until } from '../../../../../test/waiting';
import { setSignedInPerson } from '../../../../common/person';
import { LOGIN_USER } from '../../../store/session';
import { openCheckout, startTestsOnResults } from '../../checkout.fixture';

startTestsOnResults();
afterEach(() => setSignedInPerson(null));

test('a fare never shows the earned points of the fare before it, even if its own fail to load', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  const { dispatch, open, isChecked, state } = await openCheckout({
    intercept: ({ path }) =>
      path.endsWith('getearningpoints') ? new Promise((resolve) => answers.push(resolve)) : undefined,
  });
  dispatch({ type: LOGIN_USER, userLogin: { Email: 'sam@mail.example' } });
  const openFare = async (cid: number) => {
    await open('review', cid);
    await until(isChecked);
    await pause(1000);
  };
  const earned = async (answer: (typeof answers)[number], points: unknown) => {
    answer(points);
    await pause();
    return state().userActivity.pointsEarnAfterBooking;
  };
  await openFare(0);
  await openFare(1);
  expect(await earned(answers.at(-1)!, { data: { totalPoints: 222 } })).toBe(222);
  expect(await earned(answers[0]!, { data: { totalPoints: 111 } })).toBe(222);
  await openFare(2);
  expect(await earned(answers.at(-1)!, Promise.reject(new Error('No connection')))).toBe(0);
});
