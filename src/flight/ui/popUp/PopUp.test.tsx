import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PopUp } from './PopUp';

jest.mock('../../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const address = () => screen.getByTestId('webviewscreen').props.source.uri;
const open = (...page: [string?, string?]) => {
  act(() => globalThis.openURL?.(...page));
};

beforeEach(() => {
  globalThis.iLn = { HomeResources: { Close: 'Close' } } as never;
});

test('the pop-up shows a page with its title, can replace it, and can be closed', () => {
  render(<PopUp />);
  open('//fares.example/rules', 'Fare rules');
  expect(address()).toBe('https://fares.example/rules');
  expect(screen.getByText('Fare rules')).toBeTruthy();
  open('https://fares.example/bags', 'Bags');
  expect(address()).toBe('https://fares.example/bags');
  expect(screen.queryByText('Fare rules')).toBeNull();
  fireEvent.press(screen.getByTestId('closeIcon'));
  expect(screen.queryByTestId('webviewscreen')).toBeNull();
});

test('a pop-up that is still mounted takes over when another one is unmounted', () => {
  const first = render(<PopUp />);
  const second = render(<PopUp />);
  second.unmount();
  open('https://fares.example/terms', 'Terms');
  expect(first.getByTestId('webviewscreen')).toBeTruthy();
});
