import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTimePicker } from '../DateTimePicker';
import { FormField } from './TripsFormField';

test('an input tells its id and text, and a list the whole entry', () => {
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
  ['a locked field', { modalInputType: 'DATE_PICKER', disable: true }, 0],
  ['plain words', {}, 0],
  ['words with a picker', { modalInputType: 'DATE_PICKER' }, 1],
] as const)('%s as a button that can be pressed', (_, props, count) => {
  render(<FormField label="Date" value="5 May" {...props} />);
  expect(screen.queryAllByRole('button', { name: 'Date: 5 May', disabled: false })).toHaveLength(count);
});

test('a date that is on file is taken once, without the picker', () => {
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
