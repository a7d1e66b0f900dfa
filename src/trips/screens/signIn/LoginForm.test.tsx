import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { pause } from '../../../../test/waiting';
import { createCookie, readCookie } from '../../../common/storage/deviceCookies';
import { RefreshProvider, refreshRoots, useRefreshCount } from '../../../common/ui/mountedRoots';
import { updateCulture } from '../../../flight/config/startup';
import { LoginForm } from './LoginForm';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));
jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const Screen = memo(LoginForm);
const Root = () => (
  <RefreshProvider value={useRefreshCount()}>
    <Screen />
  </RefreshProvider>
);

async function signIn(answer: TripsAnswer | Promise<TripsAnswer>) {
  mockNavigate.mockClear();
  const trips = startTrips({}, [], () => answer);
  render(<LoginForm />);
  const token = screen.getByTestId('recaptcha', { includeHiddenElements: true });
  act(() => void fireEvent(token, 'message', { nativeEvent: { data: 'token' } }));
  fireEvent.changeText(screen.getByTestId('login-form-email'), 'ann@x.com');
  fireEvent.changeText(screen.getByTestId('login-form-password'), 'secret');
  fireEvent.press(screen.getByTestId('login-form-button'));
  fireEvent.press(screen.getByTestId('login-form-button'));
  await pause();
  return trips;
}

test('a successful sign-in stores its session, and a refused one does not replace it', async () => {
  const first = await signIn([200, { SessionToken: 'T-1', PersonGuid: 'P-1' }]);
  expect(first.requests).toHaveLength(1);
  expect(first.requests[0]).toMatchObject({
    url: '/profiles/publicapi/v5/Authentication/RecaptchaSignIn',
    body: { UserName: 'ann@x.com', Password: 'secret', RecaptResponse: 'token', SignupSource: '.SignIn.CRM' },
  });
  const session = async () => [await readCookie('X-SessionToken'), await readCookie('ZUVedoravad')];
  const kept = ['T-1', 'VQUserId=-223021206&ProfileUserId=P-1'];
  expect(await session()).toEqual(kept);
  expect(first.types()).toEqual(['GET_USER']);
  expect(mockNavigate.mock.calls).toEqual([['Sign Out']]);
  expect(screen.getByTestId('login-form-password').props.value).toBe('');
  screen.unmount();

  const refused = await signIn([200, { Message: 'The password is not right.' }]);
  expect(await session()).toEqual(kept);
  expect([refused.types(), mockNavigate.mock.calls]).toEqual([[], []]);
  expect(screen.getByRole('alert')).toHaveTextContent(/password is not right/);
  expect(screen.getByTestId('login-form-email').props.value).toBe('ann@x.com');
  await createCookie('X-SessionToken', '', -1);
});

test('the open sign-in form follows a change of language', () => {
  render(<Root />);
  const title = screen.getByRole('header');
  act(() => {
    updateCulture('fr-CA');
    refreshRoots();
  });
  expect(title).toHaveTextContent(globalThis.iLn.SelfServeResources.LoginTitle);
  updateCulture('en-US');
});

test('a late sign-in response does not replace a newer session', async () => {
  let answer: (answer: TripsAnswer) => void = () => {};
  await signIn(new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  await signIn([200, { SessionToken: 'T-2', PersonGuid: 'P-2' }]);
  answer([200, { SessionToken: 'T-1', PersonGuid: 'P-1' }]);
  await pause();
  expect(await readCookie('X-SessionToken')).toBe('T-2');
  expect(mockNavigate.mock.calls).toEqual([['Sign Out']]);
  await createCookie('X-SessionToken', '', -1);
});

test('leaving the form before the response arrives does not sign the traveller in', async () => {
  let answer: (answer: TripsAnswer) => void = () => {};
  const { types } = await signIn(new Promise((resolve) => (answer = resolve)));
  screen.unmount();
  answer([200, { SessionToken: 'T-1', PersonGuid: 'P-1' }]);
  await pause();
  expect(await readCookie('X-SessionToken')).toBeFalsy();
  expect([types(), mockNavigate.mock.calls]).toEqual([[], []]);
});

test('sign-in without a reCAPTCHA token is shown as unavailable, not as a wrong password', async () => {
  const { requests } = startTrips({}, [], () => [200, {}]);
  render(<LoginForm />);
  fireEvent.changeText(screen.getByTestId('login-form-email'), 'ann@x.com');
  fireEvent.changeText(screen.getByTestId('login-form-password'), 'secret');
  fireEvent.press(screen.getByTestId('login-form-button'));
  await pause();
  expect(screen.getByRole('alert')).toHaveTextContent(globalThis.iLn.SelfServeResources.LoginUnavailable);
  const check = screen.getByTestId('recaptcha', { includeHiddenElements: true });
  act(() => void fireEvent(check, 'message', { nativeEvent: { data: 'token' } }));
  fireEvent.press(screen.getByTestId('login-form-button'));
  await pause();
  expect(requests[1]?.body).toMatchObject({ Password: 'secret', RecaptResponse: 'token' });
});

test('skipping the sign-in form sends no request', () => {
  const { requests } = startTrips({}, [], () => [204]);
  mockNavigate.mockClear();
  render(<LoginForm />);
  fireEvent.press(screen.getByTestId('login-form-skip'));
  expect([requests, mockNavigate.mock.calls]).toEqual([[], [['Sign Out']]]);
});
