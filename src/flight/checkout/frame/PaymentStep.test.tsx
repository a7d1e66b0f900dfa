import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { LOGIN_USER, LOGOUT_USER } from '../../store/session';
import { openCheckout } from '../checkout.fixture';
import { PaymentStep } from './PaymentStep';

function Form() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="Security code" value={text} onChangeText={setText} />;
}

test('what is typed into an open page goes with whoever typed it, and stays when he signs in', async () => {
  const Page = PaymentStep(Form, 'review');
  const { ready, dispatch, store, open } = await openCheckout();
  await ready();
  await open('review');
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  const typed = () => screen.getByLabelText('Security code').props.value;
  fireEvent.changeText(screen.getByLabelText('Security code'), '123');
  act(() => void dispatch({ type: LOGIN_USER, userLogin: { PersonId: 7 } }));
  expect(typed()).toBe('123');
  act(() => void dispatch({ type: LOGOUT_USER }));
  await waitFor(() => expect(typed()).toBe(''));
});
