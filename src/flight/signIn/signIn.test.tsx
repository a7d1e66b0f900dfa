/*
 * Tests the sign-in from the Login component down to the store and the cookies, with only the
 * network and the web page of the bot check replaced. Posts are recorded in `sent` and answered
 * from `answers.session`; other requests get `answers.profile`. A test changes these answers or
 * the mock flags first, then opens the pop-up and acts in it. Each test starts with empty cookies,
 * a new store and a token count of 0.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios, { AxiosError } from 'axios';
import { Provider } from 'react-redux';
import { pause } from '../../../test/waiting';
import { createCookie, deleteCookie, readCookie } from '../../common/storage/deviceCookies';
import { CLOSE_ID } from '../../common/ui/sheetFocus';
import { cookieStore } from '../../platform/cookieStore';
import { nativeStore } from '../app/nativeStore';
import { updateUserLogin, updateUserLogout } from '../config/settingsBridge';
import { Login } from './Login';
import { setSignInPurpose } from './signInPurpose';

// Each check returns a token of its own.
let mockChecks = 0;
/**
 * While this is true, the bot check holds its token back until mockEndCheck is called.
 */
let mockIsCheckSlow = false;
let mockEndCheck = () => {};
/**
 * Jest moves jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock".
 */
const mockAct = act;
jest.mock('../../platform/WebPage', () => {
  const { useEffect } = jest.requireActual('react');
  return {
    WebPage: ({ testID, onMessage }: { testID?: string; onMessage: (event: object) => void }) => {
      // The empty dependency list sends one token per mount. A second token therefore proves that
      // the form has mounted a new check.
      useEffect(() => {
        const tell = () => onMessage({ nativeEvent: { data: `token-${++mockChecks}` } });
        // The late token changes state outside a render, so it is wrapped in act.
        if (testID === 'recaptcha' && mockIsCheckSlow) mockEndCheck = () => mockAct(tell);
        else if (testID === 'recaptcha') tell();
      }, []);
      return null;
    },
  };
});

const SAM = { FirstName: 'Sam', LastName: 'Rivera', Email: 'sam@mail.example' };
let sent: Record<string, unknown>[];
/**
 * Each answer can be a value, an Error or a promise of either.
 */
let answers: Record<'session' | 'profile', unknown>;
let store: ReturnType<typeof nativeStore>['store'];

beforeEach(async () => {
  await cookieStore.clear();
  mockChecks = 0;
  mockIsCheckSlow = false;
  sent = [];
  answers = { session: { SessionToken: 'S1', PersonGuid: 'P1' }, profile: SAM };
  globalThis.pguid = undefined;
  store = nativeStore().store;
  axios.defaults.adapter = async (config) => {
    if (config.method === 'post') sent.push(JSON.parse(config.data));
    // Waiting here lets a test hold a response back with a promise. An Error is thrown after the
    // wait, as a failed request would be.
    const data = await (config.method === 'post' ? answers.session : answers.profile);
    if (data instanceof Error) throw data;
    return { data, config, status: 200, statusText: 'OK', headers: {} };
  };
});

const open = async (currPage: 'Listing' | 'Review', onClose = jest.fn()) => {
  render(
    <Provider store={store}>
      <Login currPage={currPage} onClose={onClose} />
    </Provider>,
  );
  // Gives the component time to read the session cookie and, if there is one, to finish the silent
  // sign-in.
  await pause();
  return onClose;
};
const signIn = async () => {
  fireEvent.changeText(screen.getByPlaceholderText('Email'), 'typed@mail.example');
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'secret');
  fireEvent.press(screen.getByTestId('signInClick'));
  await pause();
};
/**
 * The tests rely on this order: the session token is at index 1.
 */
const cookies = () =>
  Promise.all(['X-User', 'X-SessionToken', 'X-AuthType', 'X-DomainId', 'ZUVedoravad'].map(readCookie));

test('a member can sign in, sees the right name and can sign out', async () => {
  await open('Listing');
  fireEvent.press(screen.getByText('sign in'));
  await signIn();
  expect(sent[0]).toMatchObject({
    UserName: 'typed@mail.example',
    Password: 'secret',
    RecaptResponse: 'token-1',
  });
  expect(store.getState().userDetails).toMatchObject({
    ...SAM,
    Pguid: 'P1',
    sessionToken: 'S1',
    userName: 'Sam Rivera',
    email: 'typed@mail.example',
  });
  // The value that ties the visitor to the member id P1. It is expected again after the sign-out.
  const visitor = 'VQUserId=-223021206&ProfileUserId=P1';
  expect(await cookies()).toEqual(['Sam', 'S1', '1', 'www.zentaro.example', visitor]);
  expect(globalThis.pguid).toBe('P1');

  fireEvent.press(screen.getByText('Sam Rivera'));
  fireEvent.press(screen.getByRole('button', { name: 'Log Out' }));
  await pause();
  expect(screen.getByText('sign in')).toBeTruthy();
  // Signing out deletes the four sign-in cookies and keeps the visitor cookie.
  expect(await cookies()).toEqual([null, null, null, null, visitor]);
});

/**
 * Builds an error that carries a response, so that the code under test can tell a 401 from a 503.
 */
const refusal = (status: number, data: unknown = { Message: 'No' }) => {
  const answer = { status, data, statusText: '', headers: {}, config: {} as never };
  return new AxiosError('Refused', 'ERR', undefined, undefined, answer);
};
/**
 * A text where an object is expected, as when a server answers with a web page.
 */
const page = '<html>We will be right back</html>';

test.each<[string, Partial<typeof answers>, RegExp]>([
  ['a refused sign-in', { session: refusal(401) }, /email or password/i],
  ['a response without a session', { session: { Message: 'Wrong password' } }, /email or password/i],
  ['an unavailable service', { session: refusal(503) }, /could not sign you in right now/],
  ['an error status with a web page', { session: refusal(429, page) }, /could not sign you in right now/],
  ['a web page in place of the session', { session: page }, /could not sign you in right now/],
  ['an empty session', { session: {} }, /could not sign you in right now/],
  ['a web page in place of the profile', { profile: page }, /could not sign you in right now/],
  ['an empty profile', { profile: {} }, /could not sign you in right now/],
])('%s shows an error, does not sign the member in and repeats the bot check', async (_name, given, text) => {
  // Replaces only the answer named in the row; the other one stays valid.
  Object.assign(answers, given);
  const onClose = await open('Review');
  await signIn();
  expect(screen.getByText(text)).toBeTruthy();
  await signIn();
  // The second attempt must not reuse the token of the first, so both numbers have to appear in
  // order.
  expect(sent.map(({ RecaptResponse }) => RecaptResponse)).toEqual(['token-1', 'token-2']);
  expect(onClose).not.toHaveBeenCalled();
  expect(store.getState().userDetails).toBeNull();
  expect(await readCookie('X-SessionToken')).toBeNull();
});

test.each(['session', 'profile'] as const)(
  'closing the form before the %s has loaded cancels the sign-in',
  async (part) => {
    const given = answers[part];
    let answer = () => {};
    // Holds one of the two responses back until answer() is called, so that the form can be closed
    // while it is awaited.
    answers[part] = new Promise<unknown>((resolve) => {
      answer = () => resolve(given);
    });
    await open('Listing');
    fireEvent.press(screen.getByText('sign in'));
    await signIn();
    fireEvent.press(screen.getByTestId(CLOSE_ID));
    // The response arrives after the form has closed. It must leave neither a user nor a session
    // cookie.
    answer();
    await pause();
    expect(store.getState().userDetails).toBeNull();
    expect((await cookies())[1]).toBeNull();
  },
);

test('signing in before the bot check has finished waits for its token', async () => {
  mockIsCheckSlow = true;
  await open('Review');
  await signIn();
  // The form was submitted, but without a token nothing may be posted yet.
  expect(sent).toEqual([]);
  mockEndCheck();
  await pause();
  expect(sent[0]).toMatchObject({ RecaptResponse: 'token-1' });
});

test('a promo code that requires a sign-in is retried only after that sign-in', async () => {
  setSignInPurpose('code');
  await open('Review');
  await signIn();
  // A successful sign-in keeps the purpose and also asks for the code to be filled in again.
  expect([globalThis.applyPromoAfterLogin, globalThis.autoFillApp10OrLoyal10]).toEqual([true, true]);
  screen.unmount();

  // The second half needs a signed-out traveller, so it starts with a new store and no cookies.
  store = nativeStore().store;
  await cookieStore.clear();
  setSignInPurpose('code');
  const onClose = await open('Review');
  fireEvent.press(screen.getByTestId(CLOSE_ID));
  await pause();
  expect(onClose).toHaveBeenCalled();
  // Closing the pop-up without a sign-in drops the purpose, so a later sign-in does not retry the
  // code.
  expect(globalThis.applyPromoAfterLogin).toBe(false);
});

test.each([
  ['keeps the stored member id', undefined, 'P7'],
  ['takes the member id from the profile', 'P8', 'P8'],
])('a stored session signs in without a form and %s', async (_what, PersonGuid, known) => {
  await createCookie('X-SessionToken', 'S0', 365);
  await createCookie('ZUVedoravad', 'VQUserId=7&ProfileUserId=P7', 365);
  // Without a name in the profile the user cookie becomes "Member". Without a PersonGuid the id P7
  // from the stored cookie is kept; with P8, the profile wins and the cookie is rewritten.
  answers.profile = { Email: 'nameless@mail.example', PersonGuid };
  const onClose = await open('Review');
  expect(onClose).toHaveBeenCalled();
  expect(store.getState().userDetails).toMatchObject({ Pguid: known, email: 'nameless@mail.example' });
  expect(await cookies()).toEqual([
    'Member',
    'S0',
    '1',
    'www.zentaro.example',
    `VQUserId=7&ProfileUserId=${known}`,
  ]);
});

test('a session that the service no longer knows is deleted and reported once', async () => {
  await createCookie('X-SessionToken', 'S0', 365);
  answers.profile = { Message: 'Session Expired.' };
  await open('Listing');
  expect(store.getState().userDetails).toBeNull();
  expect(await cookies()).toEqual([null, null, null, null, null]);

  fireEvent.press(screen.getByText('sign in'));
  // The pop-up was closed when the lookup failed, so the reason waits until the first opening.
  expect(screen.getByText(/session has ended/)).toBeTruthy();
  fireEvent.press(screen.getByTestId('closeIcon'));
  // Closing clears the reason, so the second opening shows a plain form.
  fireEvent.press(screen.getByText('sign in'));
  expect(screen.queryByText(/session has ended/)).toBeNull();
});

test.each<[string, () => unknown, string | null]>([
  ['undo a sign-out', () => fireEvent.press(screen.getByRole('button', { name: 'Log Out' })), null],
  ['undo a sign-out by the host', () => deleteCookie('X-SessionToken'), null],
  ['end the session of the next member', () => createCookie('X-SessionToken', 'S2', 365), 'S2'],
])('a slow profile lookup does not %s', async (_what, change, token) => {
  // Both outcomes of the late lookup are tried: a valid profile must not sign the traveller in
  // again, and an ended session must not delete the cookie of the next member.
  for (const profile of [SAM, { Message: 'Session Expired.' }]) {
    await createCookie('X-SessionToken', 'S0', 365);
    // Puts a member in the store, so that the link shows a name and the pop-up offers the log-out
    // button.
    store.dispatch(updateUserLogin(SAM));
    let answer = (_profile: object) => {};
    answers.profile = new Promise((resolve) => {
      answer = resolve;
    });
    // Starts the lookup for S0, which stays open until answer() is called.
    await open('Listing');
    fireEvent.press(screen.getByText('Sam Rivera'));
    // The session changes while the lookup is still waiting; only then does the profile arrive.
    await change();
    store.dispatch(updateUserLogout());
    answer(profile);
    await pause();
    expect(screen.getByText('sign in')).toBeTruthy();
    // The cookie must be as the change left it: gone after a sign-out, or S2 for the next member.
    expect((await cookies())[1]).toBe(token);
    // The next round renders its own copy, and two copies would make the text queries ambiguous.
    screen.unmount();
  }
});
