/*
 * Renders the traveller rows for a party built by formOf, presses controls by their accessible
 * names and checks what reaches two shared mocks. show clears those mocks before it renders, so it
 * has to run before a press. The mocks store nothing, so the rendered party stays as it was given
 * throughout a test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getFSDInitialState } from '../../search/form/siteForm';
import type { FlightSearchDetails, Travelers } from '../store/types';
import { getAgeRangeDisplay, TravelersInfo } from './TravelerSelector';

const noTravelers = { adults: 0, seniors: 0, child: 0, infantsOnLap: 0, infantsOnSeat: 0, childAge: [] };
const onChange = jest.fn();
const updateChildAges = jest.fn();

const formOf = (travelers: Partial<Travelers>, rest: Partial<FlightSearchDetails> = {}) =>
  ({
    ...getFSDInitialState(),
    isDomesticSearch: true,
    ...rest,
    travelers: { ...noTravelers, ...travelers },
  }) as FlightSearchDetails;

function show(form: FlightSearchDetails) {
  jest.clearAllMocks();
  render(<TravelersInfo flightSearchDetail={form} onChange={onChange} updateChildAges={updateChildAges} />);
}
const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));

// The last column lists every call of onChange, so an empty list means that the press changed
// nothing. Three children alone stay three, while a senior or a multi-city trip lets the count go
// to 4.
test.each([
  ['three children alone', formOf({ child: 3 }), /^More: Child/, []],
  ['two children alone', formOf({ child: 2 }), /^More: Child/, [['CHILD', 3]]],
  ['an infant without an adult', formOf({ child: 1 }), /^More: Infant on lap/, []],
  ['three children with a senior', formOf({ child: 3, seniors: 1 }), /^More: Child/, [['CHILD', 4]]],
  [
    'three children on a multi-city trip',
    formOf({ child: 3 }, { tripType: 'MULTICITY' }),
    /^More: Child/,
    [['CHILD', 4]],
  ],
  ['nine adults', formOf({ adults: 9 }), /^More: Adult/, []],
  ['no senior to remove', formOf({ adults: 1 }), /^Fewer: Senior/, []],
  ['two adults', formOf({ adults: 2 }), /^Fewer: Adult/, [['ADULTS', 1]]],
])('traveller counts stay within the allowed limits: %s', (_party, form, control, changes) => {
  show(form);
  press(control);
  expect(onChange.mock.calls).toEqual(changes);
});

test.each([
  ['alone on a domestic flight', formOf({ child: 1 }), '5-11 years'],
  ['with an adult', formOf({ child: 1, adults: 1 }), '2-11 years'],
  ['alone on an international flight', formOf({ child: 1 }, { isDomesticSearch: false }), '2-11 years'],
])('children who fly %s get the matching age range', (_how, form, range) => {
  expect(getAgeRangeDisplay(form)).toBe(range);
});

test('the traveller selector asks for the age of each child in turn', () => {
  show(formOf({ adults: 1, child: 2, childAge: [7] }));
  fireEvent.press(screen.getByRole('radio', { name: '4' }));
  expect(updateChildAges).toHaveBeenCalledWith([7, 4]);
  // The form still holds [7], because the mock did not store the 4. Choosing 9 for the first child
  // therefore gives [9, ''], where the empty string marks an age not chosen yet.
  press(/Age of child 1/);
  fireEvent.press(screen.getByRole('radio', { name: '9' }));
  expect(updateChildAges).toHaveBeenLastCalledWith([9, '']);
});

test('the information on children shows a phone number where they cannot be booked alone', () => {
  // A multi-city trip puts the information button into the child row, and the phone number appears
  // only once that button is pressed.
  show(formOf({ adults: 1 }, { tripType: 'MULTICITY' }));
  press(/More information/);
  expect(screen.getByText(new RegExp(globalThis.appSettings.dynamicPhoneNumber))).toBeTruthy();
});
