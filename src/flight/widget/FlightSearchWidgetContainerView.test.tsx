import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../app/nativeStore';
import { homeActivityReducer } from '../store/homeActivity';
import { FlightSearchWidgetContainerView } from './FlightSearchWidgetContainerView';

test.each([
  ['over the listing', 'Listing', false, true],
  ['over a listing that could not be loaded', 'Listing', true, false],
  ['on a page of its own', 'Home', false, false],
])('the search form %s can be closed or not', (_place, currPage, isSearchError, canClose) => {
  const toggleWidget = jest.fn();
  render(
    <Provider store={nativeStore(null, { homeActivityReducer }).store}>
      <FlightSearchWidgetContainerView {...{ currPage, isSearchError, toggleWidget }} />
    </Provider>,
  );
  expect(screen.getByText(globalThis.iLn.WidgetResources.SearchFlights)).toBeTruthy();
  const close = screen.queryByRole('button', { name: 'Close' });
  if (close) fireEvent.press(close);
  expect(toggleWidget.mock.calls).toEqual(canClose ? [[false]] : []);
});
