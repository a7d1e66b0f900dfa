import { connectServices } from '../../../../../../test/standIn';
import { pause, until } from '../../../../../../test/waiting';
import { tellWhoIsSignedIn } from '../../../../../common/person';
import { singleStepLoginOrRegister } from './singleStepLoginOrRegister';

const traveler = (Email: string) => ({ Email, FirstName: 'Ada', LastName: 'Byron' });

beforeEach(() => {
  // The account service is asked from a web page.
  const location = { href: 'https://www.zentaro.example/air/book' };
  Object.defineProperty(globalThis, 'location', { value: location, configurable: true });
  globalThis.grecaptcha = { execute: async () => 'token' };
});
afterEach(() => {
  globalThis.grecaptcha = undefined;
});

test.each([
  ['who has an account is signed in', 'sam.rivera@mail.example', 'secret12', 'RecaptchaSignIn'],
  ['who has none gets one', 'new@mail.example', 'secret12', 'SignUp'],
])('%s, and the store hears of it', async (_, email, password, path) => {
  const { sent } = connectServices();
  const heard: (string | undefined)[] = [];
  await singleStepLoginOrRegister(traveler(email), password, (user) => heard.push(user?.email));
  await until(() => heard.length > 0);
  const names = sent.map((request) => request.path.split('/').at(-1));
  expect(names.filter((name) => name === 'RecaptchaSignIn' || name === 'SignUp')).toEqual([path]);
  expect(heard[0]).toBe(email);
});

test('whoever has signed in meanwhile stays', async () => {
  connectServices();
  const heard = jest.fn();
  const asked = singleStepLoginOrRegister(traveler('sam.rivera@mail.example'), 'secret12', heard);
  tellWhoIsSignedIn({ PersonId: 9 });
  await asked;
  await pause();
  expect(heard).not.toHaveBeenCalled();
  tellWhoIsSignedIn(null);
});

test.each(['seven77', 'with blank 1', 'sign!sign1', 'onlyletters', '12345678'])(
  'the password "%s" makes no account',
  async (password) => {
    const { sent } = connectServices();
    const refusal = await singleStepLoginOrRegister(traveler('new@mail.example'), password, jest.fn());
    expect(refusal).toEqual({ Message: expect.stringContaining('between 8 and 30') });
    expect(sent.some(({ path }) => path.endsWith('SignUp'))).toBe(false);
  },
);

test('without the check of the person nothing is sent, and nothing fails', async () => {
  globalThis.grecaptcha = undefined;
  const { sent } = connectServices();
  expect(await singleStepLoginOrRegister(traveler('new@mail.example'), 'secret12', jest.fn())).toBe(true);
  expect(sent).toEqual([]);
});
