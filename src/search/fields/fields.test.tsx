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

test('a place code without a name is shown as empty', () => expect(displayText('NYC', '')).toBe(''));

test.each([
  [1, 1, 'Coach', '1 Traveler, Coach Class '],
  ['5', 3, 'Premium Economy', '3 Travelers, Premium Economy '],
])('the traveller summary shows the count and the cabin of class %s', (serviceClass, count, cabin, shown) => {
  const resources = globalThis.iLn.WidgetResources;
  render(
    <TravelerPlaceHolderFlight {...{ serviceClass, resources }} classText={cabin} countTravel={count} />,
  );
  expect(screen.getByText(shown, { exact: true, normalizer: (text) => text })).toBeTruthy();
});

test('in French, the traveller summary writes its words without capitals', () => {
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

test('validation messages are shown without their HTML tags', () => {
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
