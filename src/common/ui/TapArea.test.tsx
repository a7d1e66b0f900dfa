import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '../../kit/controls/Button';
import { Touchable } from '../../kit/controls/Touchable';
import { CheckBox } from './CheckBox';
import { PressArea } from './PressArea';
import { PressLock } from './TapArea';

const onPay = jest.fn();

/** "Pay" takes the place of "Next" as soon as "Next" is pressed. */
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

/** The first press adds the item, the next one removes it. */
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

test.each([true, false])(
  'the second tap of a double tap does not undo the first one (tick box: %s)',
  (hasBox) => {
    render(<Cart hasBox={hasBox} />);
    tap('Add', { after: 5000 });
    tap('Remove');
    tap('Remove', { after: 450 });
    expect(screen.getByText('Add')).toBeTruthy();
  },
);

test('a double tap on a locked button does not press the button that replaces it', () => {
  onPay.mockClear();
  const page = (isHeld: boolean) => (
    <View>
      <PressLock key={String(isHeld)} value={() => isHeld}>
        <PressArea onPress={onPay}>
          <Text>Pay</Text>
        </PressArea>
      </PressLock>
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
    ['a later tap', { after: 450 }, 1],
    ['a quick tap elsewhere', { pageY: 400 }, 1],
    ['the second tap right beside the first one', { pageY: 825, top: 815 }, 0],
    ['a mouse click', { pointerType: 'mouse' }, 1],
  ])(
    'a button that replaces the tapped one ignores only the rest of a double tap: %s',
    (_case, second, presses) => {
      tap('Next');
      tap('Pay', second);
      expect(onPay).toHaveBeenCalledTimes(presses);
    },
  );

  test('a quick tap on a neighbouring control counts after the tapped one was replaced', () => {
    tap('Next');
    tap('0 bags', { pageY: 825, top: 815 });
    expect(screen.getByText('1 bags')).toBeTruthy();
  });

  test('each quick tap on one control counts', () => {
    for (const count of [0, 1, 2]) tap(`${count} bags`, { after: 100 });
    expect(screen.getByText('3 bags')).toBeTruthy();
  });
});
