import { fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { FormKit } from '../form/FormKit';
import { createFieldPlaces } from '../form/fieldPlaces';
import { CardNumberField } from './CardNumberField';

function Card() {
  const form = useForm({ defaultValues: { number: '' }, mode: 'onChange' });
  const validate = (number: string, tell: (isValid: boolean) => void) => {
    const isValid = number.replace(/ /g, '').length >= 16;
    tell(isValid);
    return isValid ? undefined : 'wrong';
  };
  return (
    <FormKit form={form} places={createFieldPlaces()} reportField={() => {}}>
      <CardNumberField name="number" label="Card number" validate={validate} />
    </FormKit>
  );
}

test('a card number is masked only when its field loses focus, even if it was valid before', async () => {
  render(<Card />);
  const field = () => screen.getByLabelText('Card number', { includeHiddenElements: true });
  fireEvent.changeText(field(), '4111');
  fireEvent(field(), 'blur');
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), '4111111111111111');
  await screen.findByDisplayValue('4111 1111 1111 1111');
  expect(screen.queryByTestId('masked-card-number')).toBeNull();
  fireEvent.changeText(field(), '4111111111111111243');
  fireEvent(field(), 'blur');
  expect(await screen.findByText('***************1243')).toBeTruthy();
});
