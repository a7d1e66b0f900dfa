import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { normalize, normalizeWidth } from '../../common/ui/normalize';
import { AlertModal } from './AlertModal';
import { InfoIconV2, type TooltipState } from './InfoIcon';
import { Modal } from './Modal';

const styleOf = (node: { props: { style?: unknown } }) => StyleSheet.flatten(node.props.style as ViewStyle);

test('a sheet closes with its button or a tap on the backdrop, and reports when it is hidden', () => {
  jest.useFakeTimers();
  const asked = jest.fn();
  const hidden = jest.fn();
  const sheet = (isModalVisible: boolean) => (
    <Modal title="Bags" {...{ isModalVisible, closeModal: asked, onModalHide: hidden }}>
      <Text>Two bags</Text>
    </Modal>
  );
  render(sheet(true));
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByTestId('bottom-modal-close-touchable-close'));
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  expect(asked).toHaveBeenCalledTimes(2);

  screen.rerender(sheet(false));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Two bags')).toBeNull();
  expect(hidden).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('an alert shows only the title and the buttons it was given', () => {
  const pay = jest.fn();
  const close = jest.fn();
  render(<AlertModal visible onClose={close} icon={<Text>!</Text>} />);
  expect(screen.queryAllByTestId('ui-button')).toHaveLength(0);
  screen.rerender(
    <AlertModal visible onClose={close} title="Pay now?" actions={[{ text: 'Pay', onPress: pay }]} />,
  );
  fireEvent.press(screen.getByTestId('alert-modal-close'));
  expect(close).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Pay now?')).toBeTruthy();
});

let state: TooltipState | undefined;
function Fee() {
  const [tooltip, setTooltip] = useState<TooltipState>();
  state = tooltip;
  return (
    <InfoIconV2
      tooltipContent="Paid at the desk"
      showTooltip={tooltip}
      setShowTooltip={setTooltip}
      onPress={({ nativeEvent }) => setTooltip({ visible: true, payload: nativeEvent })}
    />
  );
}

test('a tooltip points at the pressed icon, and the second tap of a double tap does not close it', () => {
  jest.useFakeTimers();
  render(<Fee />);
  const touch = { locationX: 4, locationY: 5, pageX: 104, pageY: 305 };
  fireEvent.press(screen.getByTestId('info-icon-v2'), { nativeEvent: touch });
  expect(screen.getByText('Paid at the desk')).toBeTruthy();
  // The icon starts at 100, 300. The arrow's position is relative to a box with an offset and a padding.
  const arrow = styleOf(screen.getByTestId('alert-modal-arrow'));
  const boxLeft = normalizeWidth(10) + normalize(10);
  expect(boxLeft + Number(arrow.left) + Number(arrow.width) / 2).toBe(100 + normalize(5) + normalize(11) / 2);
  // The second tap of a double tap does not close the tooltip.
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  expect(state).toMatchObject({ visible: true });
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByTestId('modal-backdrop'));
  expect(state).toEqual({ visible: false, payload: touch });
  jest.useRealTimers();
});
