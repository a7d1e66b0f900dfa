import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { HomeBoundary } from './HomeBoundary';

let stored: string | null = 'a broken search';
function Form() {
  if (stored) throw new Error(stored);
  return <Text>an empty form</Text>;
}

test('a form that crashes shows an error, and its reload button clears the cause and shows it again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  render(
    <HomeBoundary
      onRetry={async () => {
        stored = null;
      }}
    >
      <Form />
    </HomeBoundary>,
  );
  const { DefaultFallbackTitle, DefaultFallbackReload } = globalThis.iLn.SelfServeResources;
  expect(screen.getByText(DefaultFallbackTitle)).toBeTruthy();
  await act(async () => void fireEvent.press(screen.getByText(DefaultFallbackReload)));
  expect(screen.getByText('an empty form')).toBeTruthy();
});
