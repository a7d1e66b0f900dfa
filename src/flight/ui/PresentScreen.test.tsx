import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { type PresentedScreenProps, PresentScreen } from './PresentScreen';

function Seats({ refViewModel, onSelection, onTitleUpdate }: PresentedScreenProps<string, string>) {
  return (
    <>
      <Text onPress={() => onSelection('12A')}>{refViewModel}</Text>
      <Text onPress={() => onTitleUpdate('Row 12')}>Rename</Text>
    </>
  );
}

const onClosePressed = jest.fn();
const resultData = jest.fn();
const frame = (title: string) => (
  <PresentScreen
    ScreenName={Seats}
    title={title}
    subTitle="  "
    refViewModel="Choose"
    onClosePressed={onClosePressed}
    resultData={resultData}
  />
);
const isOpen = () => screen.queryByText('Choose') !== null;

test('a presented screen can change its title, and returning a result closes it', () => {
  render(frame('Seats'));
  expect(screen.queryByText('  ')).toBeNull();
  fireEvent.press(screen.getByText('Rename'));
  expect(screen.getByRole('header')).toHaveTextContent('Row 12');
  screen.rerender(frame('Your seats'));
  expect(screen.getByRole('header')).toHaveTextContent('Your seats');
  fireEvent.press(screen.getByText('Choose'));
  expect(resultData.mock.calls).toEqual([['12A']]);
  expect(isOpen()).toBe(false);
});

test('the back button only notifies the owner of a presented screen, while the close icon closes it', () => {
  render(frame('Seats'));
  fireEvent(screen.getByTestId('presentScreen'), 'requestClose');
  expect(onClosePressed).toHaveBeenCalledTimes(1);
  expect(isOpen()).toBe(true);
  fireEvent.press(screen.getByTestId('closeIcon'));
  expect(onClosePressed).toHaveBeenCalledTimes(2);
  expect(isOpen()).toBe(false);
});
