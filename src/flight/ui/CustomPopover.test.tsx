/*
 * Opens the pop-over at two heights of the window and closes it by its button and by its backdrop,
 * recording the order of the callbacks on the way.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { Popover } from '../../common/ui/Popover';
import { CustomPopover } from './CustomPopover';

const { height } = Dimensions.get('window');
const press = (pageY: number) =>
  fireEvent.press(screen.getByTestId('popover-button'), { nativeEvent: { pageY } });

test('a pop-over opens on the side with enough room, and can be closed in each way', () => {
  const calls: string[] = [];
  render(
    <CustomPopover
      popoverLink={<Text>Bags</Text>}
      popoverContent={<Text>One bag is free.</Text>}
      onClick={() => calls.push(screen.queryByText('One bag is free.') ? 'late' : 'click')}
      onClose={() => calls.push('close')}
    />,
  );
  const side = () => screen.UNSAFE_getByType(Popover).props.placement;
  expect(screen.queryByText('One bag is free.')).toBeNull();

  // Exactly 300 below the press is still enough room, so it opens downwards. With 299 it flips to
  // the top.
  press(height - 300);
  expect(screen.getByText('One bag is free.')).toBeTruthy();
  expect(side()).toBe('bottom');
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByText('One bag is free.')).toBeNull();
  // The close button only hides the pop-over. The single 'close' comes from its disappearance.
  expect(calls).toEqual(['click', 'close']);

  press(height - 299);
  expect(side()).toBe('top');
  fireEvent.press(screen.getByTestId('popover-backdrop'));
  expect(screen.queryByText('One bag is free.')).toBeNull();
  // Called once for the tap outside the popover, and once when the popover has disappeared.
  expect(calls.slice(2)).toEqual(['click', 'close', 'close']);
});
