import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../../kit/controls/Button';
import { Touchable } from '../../kit/controls/Touchable';
import { CheckBox } from './CheckBox';
import { PressArea } from './PressArea';
import { PressHold } from './TapArea';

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
type Tap = { after?: number; pageY?: number; pointerType?: string; top?: number };
function tap(text: string, { after = 200, pageY = 800, pointerType, top = 780 }: Tap = {}) {
  now += after;
  const nativeEvent = { pageX: 190, pageY, timestamp: now, ...(pointerType && { pointerType }) };
  const currentTarget = { getBoundingClientRect: () => ({ left: 0, right: 390, top, bottom: top + 44 }) };
  fireEvent.press(screen.getByText(text), { nativeEvent, currentTarget });
}

/** A press puts in, the next one takes out. */
function Cart({ hasBox }: { hasBox: boolean }) {
  const [isIn, setIn] = useState(false);
  const text = isIn ? 'Remove' : 'Add';
  return hasBox ? (
    <CheckBox isChecked={isIn} onChange={setIn} label="Bag">
      <Text>{text}</Text>
    </CheckBox>
  ) : (
    <Button onPress={() => setIn(!isIn)}>{text}</Button>
  );
}

test.each([true, false])('a double tap does not take back what it did (tick box: %s)', (hasBox) => {
  render(<Cart hasBox={hasBox} />);
  tap('Add', { after: 5000 });
  tap('Remove');
  tap('Remove', { after: 450 });
  expect(screen.getByText('Add')).toBeTruthy();
});

test('of a double tap on what is held the second one does not press what has taken its place', () => {
  onPay.mockClear();
  const page = (isHeld: boolean) => (
    <View>
      <PressHold key={String(isHeld)} value={() => isHeld}>
        <PressArea onPress={onPay}>
          <Text>Pay</Text>
        </PressArea>
      </PressHold>
    </View>
  );
  const { rerender } = render(page(true));
  tap('Pay', { after: 5000 });
  rerender(page(false));
  tap('Pay');
  expect(onPay).not.toHaveBeenCalled();
  tap('Pay', { after: 450 });
  expect(onPay).toHaveBeenCalledTimes(1);
});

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
    ['the second tap, beside the first', { pageY: 825, top: 815 }, 0],
    ['a mouse', { pointerType: 'mouse' }, 1],
  ])('%s on what has taken the place of the first', (_case, second, presses) => {
    tap('Next');
    tap('Pay', second);
    expect(onPay).toHaveBeenCalledTimes(presses);
  });

  test('a quick tap on a neighbour counts, where something else has taken the place of the first', () => {
    tap('Next');
    tap('0 bags', { pageY: 825, top: 815 });
    expect(screen.getByText('1 bags')).toBeTruthy();
  });

  test('each quick tap on one control counts', () => {
    for (const count of [0, 1, 2]) tap(`${count} bags`, { after: 100 });
    expect(screen.getByText('3 bags')).toBeTruthy();
  });
});
