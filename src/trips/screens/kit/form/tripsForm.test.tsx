import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTimePicker } from '../DateTimePicker';
import { FormField } from './TripsFormField';

test('an input reports its id and text, and a list reports the whole selected entry', () => {
  const changed = jest.fn();
  const meals = [
    { label: 'Kosher', value: 'KSML', price: 3 },
    { label: 'Vegetarian', value: 'VGML', price: 2 },
  ];
  render(
    <>
      <FormField type="TEXT_INPUT" id="name" label="Name" value="S" onValueChange={changed as never} />
      <FormField
        type="SELECT_DROPDOWN"
        label="Meal"
        list={meals}
        onValueChange={changed as never}
        testID="meal"
      />
    </>,
  );
  fireEvent.changeText(screen.getByLabelText('Name'), 'Sa');
  fireEvent.press(screen.getByTestId('meal'));
  fireEvent.press(screen.getByText('Vegetarian'));
  expect(changed.mock.calls).toEqual([['name', 'Sa'], [meals[1]]]);
});

test.each([
  ['a disabled field with a date picker', { modalInputType: 'DATE_PICKER', disable: true }, 0],
  ['a plain text field', {}, 0],
  ['a field with a date picker', { modalInputType: 'DATE_PICKER' }, 1],
] as const)('a form field is an enabled button only if it opens a picker: %s', (_, props, count) => {
  render(<FormField label="Date" value="5 May" {...props} />);
  expect(screen.queryAllByRole('button', { name: 'Date: 5 May', disabled: false })).toHaveLength(count);
});

test('a stored date is selected once without opening the date picker', () => {
  const select = jest.fn();
  const date = new Date(2030, 1, 3);
  const picker = (isDone: boolean) => (
    <DateTimePicker
      visible={false}
      date={new Date()}
      activeDate={date}
      backgroundSelectionDone={isDone}
      closeModal={() => {}}
      onSelectDate={select}
    />
  );
  render(picker(false));
  screen.rerender(picker(true));
  expect(select.mock.calls).toEqual([[date, true]]);
});
