import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Touchable } from '../../kit/controls/Touchable';
import { PressArea } from './PressArea';

const onPay = jest.fn();

/** As soon as the first button is pressed, the second one stands in its place. */
function Steps({ Button }: { Button: typeof PressArea | typeof Touchable }) {
  const [isLast, setLast] = useState(false);
  const [bags, setBags] = useState(0);
  return (
    <>
      <Button onPress={() => setBags(bags + 1)}>
        <Text>{`${bags} bags`}</Text>
      </Button>
      {isLast ? (
        <Button key="pay" onPress={onPay}>
          <Text>Pay</Text>
        </Button>
      ) : (
        <Button key="next" onPress={() => setLast(true)}>
          <Text>Next</Text>
        </Button>
      )}
    </>
  );
}

let now = 0;
type Tap = { after?: number; pageY?: number; pointerType?: string };
function tap(text: string, { after = 200, pageY = 800, pointerType }: Tap = {}) {
  now += after;
  const nativeEvent = { pageX: 190, pageY, timestamp: now, ...(pointerType && { pointerType }) };
  fireEvent.press(screen.getByText(text), { nativeEvent });
}

describe.each([
  ['PressArea', PressArea],
  ['Touchable', Touchable],
])('%s', (_name, Button) => {
  beforeEach(() => {
    now += 5000;
    onPay.mockClear();
    render(<Steps Button={Button} />);
  });

  test.each<[string, Tap, number]>([
    ['the second tap of a double tap', {}, 0],
    ['a tap that follows later', { after: 450 }, 1],
    ['a quick tap elsewhere', { pageY: 400 }, 1],
    ['a mouse', { pointerType: 'mouse' }, 1],
  ])('%s on what has taken the place of the first', (_case, second, presses) => {
    tap('Next');
    tap('Pay', second);
    expect(onPay).toHaveBeenCalledTimes(presses);
  });

  test('each quick tap on one control counts', () => {
    for (const count of [0, 1, 2]) tap(`${count} bags`, { after: 100 });
    expect(screen.getByText('3 bags')).toBeTruthy();
  });
});
