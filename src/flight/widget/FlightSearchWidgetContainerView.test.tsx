/*
 * Renders the framed search form once as if over the listing and once as if on its own page, and
 * checks that the close button exists in the first case alone and asks the parent to hide the
 * form.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../app/nativeStore';
import { homeActivityReducer } from '../store/homeActivity';
import { FlightSearchWidgetContainerView } from './FlightSearchWidgetContainerView';

test.each([
  ['over the listing', 'Listing', true],
  ['on its own page', 'Home', false],
])('only a search form over the listing has a close button: form %s', (_place, currPage, canClose) => {
  const toggleWidget = jest.fn();
  render(
    <Provider store={nativeStore(null, { homeActivityReducer }).store}>
      <FlightSearchWidgetContainerView {...{ currPage, toggleWidget }} />
    </Provider>,
  );
  // Proves that the form was drawn, so that an absent close button means something.
  expect(screen.getByText(globalThis.iLn.WidgetResources.SearchFlights)).toBeTruthy();
  const close = screen.queryByRole('button', { name: 'Close' });
  // Pressing is conditional so that both rows share one body; the expected calls tell whether the
  // button had to exist.
  if (close) fireEvent.press(close);
  expect(toggleWidget.mock.calls).toEqual(canClose ? [[false]] : []);
});
