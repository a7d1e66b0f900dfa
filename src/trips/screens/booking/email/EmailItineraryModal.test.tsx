import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { startTrips } from '../../../../../test/startTrips';
import { RefreshProvider, refreshRoots, useRefreshCount } from '../../../../common/ui/mountedRoots';
import { updateCulture } from '../../../../flight/config/startup';
import { ConfirmationReducer } from '../../../services/confirmation/confirmationReducer';
import { setUserDetails } from '../../../shell/user/userCalls';
import { UserReducer } from '../../../shell/user/userReducer';
import { EmailItineraryModal } from './EmailItineraryModal';

const texts = () => globalThis.iLn.SelfServeResources;

const Root = (props: PropsWithChildren) => <RefreshProvider value={useRefreshCount()} {...props} />;

function open(Email?: string, isReceipt = false) {
  const { store } = startTrips({ ConfirmationReducer, UserReducer } as never, [], () => [204]);
  setUserDetails({ PersonId: 7, Email });
  const sent: unknown[] = [];
  const notices: (string | undefined)[] = [];
  let refuse = (_: string) => {};
  const nothing = () => {};
  const sheet = (isVisible: boolean) => (
    <Provider store={store}>
      <EmailItineraryModal
        isModalVisible={isVisible}
        isReceipt={isReceipt}
        closeModal={nothing}
        setModalVisible={nothing}
        showSnackbar={({ text }) => void notices.push(text)}
        onSendEmail={(_, addresses, __, showFeedback) => {
          sent.push(addresses);
          refuse = (text) => showFeedback({ text }, true);
        }}
      />
    </Provider>
  );
  render(sheet(true), { wrapper: Root });
  return {
    sent,
    notices,
    refuse: (text: string) => act(() => refuse(text)),
    close: () => screen.rerender(sheet(false)),
    async send() {
      const button = screen.getByTestId('send-email-button');
      if (!button.props.accessibilityState.disabled) await act(async () => fireEvent.press(button));
    },
    type: (text: string) => fireEvent.changeText(screen.getAllByTestId('email-input').at(-1)!, text),
    tick: (place: number) => fireEvent.press(screen.getAllByTestId('checkbox-action')[place]!),
  };
}

test('an address can be selected only when it is valid, and only selected addresses are used', async () => {
  const { sent, send, type, tick } = open('sam@mail.example');
  tick(1);
  expect(screen.getByText(texts().EmailValidationError)).toBeTruthy();
  type('Ana@mail.example ');
  expect(screen.queryByText(texts().EmailValidationError)).toBeNull();
  await send();
  tick(0);
  await send();
  type('Ana@mail');
  await send();
  expect(sent).toEqual([['sam@mail.example', 'Ana@mail.example'], ['Ana@mail.example']]);
});

test('a failed e-mail shows an error in the sheet, or on the page when the sheet is closed', async () => {
  const { send, refuse, close, notices } = open('sam@mail.example');
  await send();
  refuse('Not sent');
  expect(screen.getByText('Not sent')).toBeTruthy();
  await send();
  close();
  refuse('Not sent either');
  expect(notices).toEqual(['Not sent either']);
});

test('the open e-mail sheet follows a change of language', () => {
  open('sam@mail.example').tick(1);
  act(() => {
    updateCulture('fr-CA');
    refreshRoots();
  });
  const { PrimaryEmailID, AlternateEmailID, EmailValidationError } = texts();
  updateCulture('en-US');
  expect(EmailValidationError).not.toBe(texts().EmailValidationError);
  for (const text of [PrimaryEmailID, AlternateEmailID, EmailValidationError])
    expect(screen.getAllByText(text, { includeHiddenElements: true })).toHaveLength(1);
});

test.each([
  ['sam@mail.example', [['sam@mail.example']]],
  [undefined, []],
])('a receipt can be sent only to the address on file: %s', async (email, expected) => {
  const { sent, send } = open(email, true);
  expect(screen.getAllByTestId('email-input')).toHaveLength(1);
  await send();
  expect(sent).toEqual(expected);
});
