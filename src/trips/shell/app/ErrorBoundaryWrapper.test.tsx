import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundaryWrapper } from './ErrorBoundaryWrapper';

type Hotel = { name?: string };
const Name = ({ name }: Hotel) => <Text>{name!.trim()}</Text>;

test('an offer that crashes leaves the page intact, can be reloaded and renders again with new data', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const onReload = jest.fn();
  const page = (hotel: Hotel) => (
    <>
      <Text>JFK - ATH</Text>
      <ErrorBoundaryWrapper isPagePart shown={hotel} onReload={onReload}>
        <Name {...hotel} />
      </ErrorBoundaryWrapper>
    </>
  );
  const { rerender } = render(page({}));
  expect(screen.getByText('JFK - ATH')).toBeTruthy();
  await act(async () => void fireEvent.press(screen.getByText('Try again')));
  expect(onReload).toHaveBeenCalledTimes(1);
  rerender(page({ name: 'Sea View' }));
  expect(screen.getByText('Sea View')).toBeTruthy();
  expect(screen.queryByText('Try again')).toBeNull();
});
