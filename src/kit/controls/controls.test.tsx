import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, Text, type TextStyle, Vibration } from 'react-native';
import { normalizeHeight } from '../../common/ui/normalize';
import { impactFeedback } from '../../platform/haptics';
import { ResponsiveText } from '../text/ResponsiveText';
import { carLook } from '../theme/carTheme';
import { KitLookProvider } from '../theme/look';
import { Button } from './Button';
import { Header } from './Header';
import { Touchable } from './Touchable';

jest.mock('../../platform/haptics', () => ({ impactFeedback: jest.fn(async () => {}) }));

const styleOf = (node: { props: { style?: unknown } }) => StyleSheet.flatten(node.props.style as TextStyle);
const Menu = () => <Text>Currency</Text>;
const inCar = (element: ReactElement) => render(<KitLookProvider value={carLook}>{element}</KitLookProvider>);

beforeEach(() => {
  globalThis.PORTAL_ID = 92;
  jest.clearAllMocks();
});

describe('text', () => {
  test.each([
    [{ fontSize: 14 }, 14],
    [[{ fontSize: 14 }, { fontSize: 16 }], 16],
    [[{ fontSize: 14 }, { fontSize: 0 }], 14],
  ])("with the style %j has the font size %d, whatever the system's font scale", (style, size) => {
    render(<ResponsiveText style={style}>Bags</ResponsiveText>);
    const text = screen.getByText('Bags');
    expect(styleOf(text).fontSize).toBe(normalizeHeight(size));
    expect(text.props.allowFontScaling).toBe(false);
  });

  test("uses the app's font and link colour, or the car add-on's own font", () => {
    const link = (
      <ResponsiveText link style={{ color: 'red', fontFamily: 'Courier' }}>
        Terms
      </ResponsiveText>
    );
    const { unmount } = render(link);
    expect(styleOf(screen.getByText('Terms'))).toMatchObject({ fontFamily: 'Inter', color: '#006EE3' });
    unmount();
    globalThis.PORTAL_ID = 95;
    render(link).unmount();
    inCar(link);
    expect(styleOf(screen.getByText('Terms'))).toMatchObject({ fontFamily: 'Courier', color: '#006EE3' });
  });
});

test.each([
  [92, '#FF4600', '#FFFFFF'],
  [95, '#FFB600', '#002144'],
])(
  'the primary button of portal %d has its brand colours, even when the brand changes later',
  (portal, fill, ink) => {
    globalThis.PORTAL_ID = portal === 92 ? 95 : 92;
    render(<Button type="PRIMARY">Pay</Button>);
    globalThis.PORTAL_ID = portal;
    screen.rerender(<Button type="PRIMARY">Pay</Button>);
    expect(styleOf(screen.getByTestId('ui-button')).backgroundColor).toBe(fill);
    expect(styleOf(screen.getByText('Pay')).color).toBe(ink);
  },
);

test('a button shows and reports that it is pressed, and still works while loading', async () => {
  const told = jest.fn();
  const pressed = jest.fn();
  const button = (loader: boolean) => (
    <Button
      haptics
      loader={loader}
      onPress={pressed}
      getButtonState={told}
      activeContainerStyle={{ padding: 7 }}
    >
      Add
    </Button>
  );
  inCar(button(false));
  const control = () => screen.getByRole('button', { name: 'Add' });
  fireEvent(control(), 'pressIn');
  expect(styleOf(control())).toMatchObject({ backgroundColor: '#017CFF', padding: 7 });
  fireEvent(control(), 'pressOut');
  expect(styleOf(control()).padding).toBeUndefined();
  expect(told.mock.calls).toEqual([[true], [false]]);

  screen.rerender(<KitLookProvider value={carLook}>{button(true)}</KitLookProvider>);
  expect(screen.queryByText('Add')).toBeNull();
  await act(async () => {
    fireEvent.press(control());
    fireEvent.press(control());
  });
  expect(pressed.mock.calls).toEqual([[], []]);
  expect(impactFeedback).toHaveBeenCalledTimes(2);
});

test('a button that is disabled while pressed does not stay pressed', () => {
  const button = (disabled: boolean) => (
    <Button disabled={disabled} activeContainerStyle={{ padding: 7 }}>
      Add
    </Button>
  );
  render(button(false));
  fireEvent(screen.getByTestId('ui-button'), 'pressIn');
  screen.rerender(button(true));
  expect(styleOf(screen.getByTestId('ui-button')).opacity).toBe(0.44);
  screen.rerender(button(false));
  expect(styleOf(screen.getByTestId('ui-button')).padding).toBeUndefined();
});

test.each([undefined, 'OPACITY', 'WITHOUT_FEEDBACK'] as const)(
  'a touchable of type %s vibrates, gives haptic feedback and runs its action, in this order',
  (type) => {
    const order: string[] = [];
    jest.spyOn(Vibration, 'vibrate').mockImplementation((length) => void order.push(`vibrates ${length}`));
    jest.mocked(impactFeedback).mockImplementation(async () => void order.push('ticks'));
    const area = (disabled: boolean) => (
      <Touchable
        type={type}
        vibration
        haptics
        disabled={disabled}
        onPress={(event) => order.push(String(event))}
      >
        <Text>Seat 12A</Text>
      </Touchable>
    );
    render(area(false));
    fireEvent.press(screen.getByText('Seat 12A'), 'acts');
    screen.rerender(area(true));
    expect(screen.queryByRole('button')).toBeNull();
    expect(order).toEqual(['vibrates 100', 'ticks', 'acts']);
  },
);

describe('header of the car add-on', () => {
  test.each([
    [1, false, []],
    [2, false, ['navigator']],
    [1, true, ['screen']],
  ])(
    'on a stack of %d, with its own back handler: %s, goes back through %j',
    (stackSize, ownsBack, asked) => {
      const calls: string[] = [];
      const navigation = { canGoBack: () => true, goBack: () => calls.push('navigator') };
      const onBack = ownsBack ? () => calls.push('screen') : undefined;
      inCar(<Header showBack title="Cars" {...{ stackSize, navigation, onBack }} />);
      fireEvent.press(screen.getByTestId('back-action'));
      expect(calls).toEqual(asked);
    },
  );

  test('opens and closes its menu, and a blank title shows neither title nor button', () => {
    inCar(<Header title="  " showButton buttonTitle="Filter" showMoreVert MoreVertComponent={Menu} />);
    expect(screen.queryByText('Filter')).toBeNull();
    const dots = screen.getByRole('button', { name: 'More options' });
    fireEvent.press(dots);
    expect(screen.getByText('Currency')).toBeTruthy();
    fireEvent.press(dots);
    expect(screen.queryByText('Currency')).toBeNull();
  });
});

test('a disabled touchable with a label is announced as a disabled button', () => {
  render(<Touchable disabled accessibilityLabel="Add bags" />);
  expect(screen.getByRole('button', { name: 'Add bags', disabled: true })).toBeTruthy();
});
