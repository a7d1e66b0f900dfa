import { fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { FormKit } from '../../../common/form/FormKit';
import { CubaFields } from './CubaFields';
import type { PassengerValues } from './formValues';

const travelers = [{ FirstName: 'Ada', LastName: 'Byron' }];

function Form() {
  const form = useForm<PassengerValues>({ defaultValues: { travelers } });
  return (
    <FormKit form={form} reportField={() => {}}>
      <CubaFields getValues={form.getValues} isCapture={false} />
    </FormKit>
  );
}

test('another name can be typed for the person who certifies a trip to Cuba, and is kept', () => {
  render(<Form />);
  const open = () => fireEvent.press(screen.getByLabelText(/^Select traveler:/));
  const finish = () => fireEvent.press(screen.getByText('Done'));
  open();
  fireEvent.changeText(screen.getByPlaceholderText('Enter a name'), 'Grace Hopper');
  finish();
  expect(screen.getByLabelText('Select traveler: Grace Hopper')).toBeTruthy();
  open();
  finish();
  expect(screen.getByLabelText('Select traveler: Grace Hopper')).toBeTruthy();
});
