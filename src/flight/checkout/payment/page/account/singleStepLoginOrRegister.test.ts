import { connectServices } from '../../../../../../test/standIn';
import { pause, until } from '../../../../../../test/waiting';
import { setSignedInPerson } from '../../../../../common/person';
import { singleStepLoginOrRegister } from './singleStepLoginOrRegister';

const traveler = (Email: string) => ({ Email, FirstName: 'Ada', LastName: 'Byron' });

beforeEach(() => {
  // The account service expects requests from a web page.
  const location = { href: 'https://www.zentaro.example/air/book' };
  Object.defineProperty(globalThis, 'location', { value: location, configurable: true });
  globalThis.grecaptcha = { execute: async () => 'token' };
});
afterEach(() => {
  globalThis.grecaptcha = undefined;
});

test.each([
  ['an existing account', 'sam.rivera@mail.example', 'secret12', 'RecaptchaSignIn'],
  ['a new account', 'new@mail.example', 'secret12', 'SignUp'],
])('one form signs in or registers, and returns the member: %s', async (_, email, password, path) => {
  const { sent } = connectServices();
  const heard: (string | undefined)[] = [];
  await singleStepLoginOrRegister(traveler(email), password, (user) => heard.push(user?.email));
  await until(() => heard.length > 0);
  const names = sent.map((request) => request.path.split('/').at(-1));
  expect(names.filter((name) => name === 'RecaptchaSignIn' || name === 'SignUp')).toEqual([path]);
  expect(heard[0]).toBe(email);
});

test('a sign-in is ignored if another member has signed in meanwhile', async () => {
  connectServices();
  const heard = jest.fn();
  const asked = singleStepLoginOrRegister(traveler('sam.rivera@mail.example'), 'secret12', heard);
  setSignedInPerson({ PersonId: 9 });
  await asked;
  await pause();
  expect(heard).not.toHaveBeenCalled();
  setSignedInPerson(null);
});

test.each(['seven77', 'with blank 1', 'sign!sign1', 'onlyletters', '12345678'])(
  'the password "%s" is refused and creates no account',
  async (password) => {
    const { sent } = connectServices();
    const refusal = await singleStepLoginOrRegister(traveler('new@mail.example'), password, jest.fn());
    expect(refusal).toEqual({ Message: expect.stringContaining('between 8 and 30') });
    expect(sent.some(({ path }) => path.endsWith('SignUp'))).toBe(false);
  },
);

test('without the bot check, no account request is sent and nothing fails', async () => {
  globalThis.grecaptcha = undefined;
  const { sent } = connectServices();
  expect(await singleStepLoginOrRegister(traveler('new@mail.example'), 'secret12', jest.fn())).toBe(true);
  expect(sent).toEqual([]);
});
