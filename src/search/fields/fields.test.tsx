import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { displayText } from '../../flight/widget/SegmentRow';
import { LocationTitle, TravelerPlaceHolderFlight } from './titles';
import { ValidationErrors } from './ValidationErrors';

test.each([
  ['NYC', 'New York', 'NYC - New York', 'NYC'],
  ['JFK', 'JFK - New York, US', 'JFK - New York, US', 'JFK'],
  ['LAS', 'LAS', 'LAS', 'LAS'],
  ['', 'Winston-Salem', 'Winston-Salem', 'Winston-Salem'],
  ['ABCDEFG', 'Sea', 'ABCDEFG - Sea', 'ABCDE'],
])('a place (%s, %s) is shown with its code in bold', (code, text, shown, bold) => {
  render(<LocationTitle location={displayText(code, text)} />);
  expect(screen.toJSON()).toHaveTextContent(shown);
  const part = screen.getByText(bold);
  expect(StyleSheet.flatten(part.props.style)).toMatchObject({ fontWeight: 'bold' });
});

test('a code without a name is no place yet', () => expect(displayText('NYC', '')).toBe(''));

test.each([
  [1, 1, 'Coach', '1 Traveler, Coach Class '],
  ['5', 3, 'Premium Economy', '3 Travelers, Premium Economy '],
])('the travelers of class %s are summed up', (serviceClass, count, cabin, shown) => {
  const resources = globalThis.iLn.WidgetResources;
  render(
    <TravelerPlaceHolderFlight {...{ serviceClass, resources }} classText={cabin} countTravel={count} />,
  );
  expect(screen.getByText(shown, { exact: true, normalizer: (text) => text })).toBeTruthy();
});

test('French writes what stands in the middle of a phrase without a capital', () => {
  const { culture } = globalThis;
  globalThis.culture = 'fr-ca';
  const resources = { Traveler: 'Voyageur', Class: '' };
  render(
    <TravelerPlaceHolderFlight
      {...{ serviceClass: 1, resources }}
      classText="Première classe"
      countTravel={1}
    />,
  );
  globalThis.culture = culture;
  expect(screen.getByText(/^1 voyageur, première classe/)).toBeTruthy();
});

test('messages keep the words inside their tags', () => {
  const clear = jest.fn();
  render(
    <ValidationErrors
      isModal
      clearErrors={clear}
      errors={['One.<br />Do <b>not</b> fly, <a href="#">call</a>!']}
    />,
  );
  expect(screen.getByText('One.\nDo not fly, call!')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(clear).toHaveBeenCalledTimes(1);
});
