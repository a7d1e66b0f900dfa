import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { refreshRoots } from '../../common/ui/mountedRoots';
import { airRoutes } from '../../entry/routes';
import { openDeeplink, openSearchPage } from '../../search/links/handOff';
import { airHistory } from '../config/airHistory';
import { provideRoutes } from '../config/airRoutes';
import { updateCulture } from '../config/startup';
import { HomeSearch } from './HomeSearch';

jest.mock('../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const Results = () => <Text>{`results of ${airHistory.location.search}`}</Text>;

test('results replace the home search form if the host has no other place for the flight app', async () => {
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  provideRoutes({ ...airRoutes, '/air/listing': () => Results });
  render(<HomeSearch />);
  const button = globalThis.iLn.WidgetResources.SearchFlights;
  expect(screen.getByText(button)).toBeTruthy();

  await act(async () => openDeeplink('segments=LASLAX', 'https://site.example'));
  expect(screen.getByText('results of ?segments=LASLAX')).toBeTruthy();
  await act(async () => airHistory.goBack());
  expect(screen.getByText(button)).toBeTruthy();
});

test("the site's search pages cover the home search form until they are closed", async () => {
  render(<HomeSearch />);
  await act(async () => openSearchPage('/webview/hotel', 'https://m.zentaro.example/remotesearch?t=h'));
  expect(screen.getByTestId('webviewscreen').props.source.uri).toBe(
    'https://m.zentaro.example/remotesearch?t=h',
  );
  await act(async () => fireEvent.press(screen.getByTestId('closeIcon')));
  expect(screen.queryByTestId('webviewscreen')).toBeNull();
});

test('a link to hotels on the confirmation of a flight opens their page, too', async () => {
  provideRoutes({ ...airRoutes, '/confirmation': () => Results });
  render(<HomeSearch />);
  await act(async () => airHistory.push('/confirmation'));
  await act(async () => airHistory.push('/webview/hotel?https://m.zentaro.example/remotesearch'));
  fireEvent.press(screen.getByTestId('closeIcon'));
  expect(airHistory.location.pathname).toBe('/');
});

test.each([
  ['Flights', 'SearchFlights', 'emptyDestination'],
  ['Hotels', 'SearchHotels', 'hotelEmptyCheckInDate'],
  ['Cars', 'SearchCars', 'carEmptyPickUp'],
] as const)(
  '%s: the error of a refused search follows a change of language',
  async (tab, button, message) => {
    const text = (key: typeof button | typeof message) => globalThis.iLn.WidgetResources[key];
    render(<HomeSearch />);
    await act(async () => fireEvent.press(screen.getByRole('tab', { name: tab })));
    await act(async () => fireEvent.press(screen.getByText(text(button))));
    const before = text(message);
    expect(screen.getByText(before)).toBeTruthy();
    act(() => {
      updateCulture('fr-CA');
      refreshRoots();
    });
    expect(screen.queryByText(before)).toBeNull();
    expect(screen.getByText(text(message))).toBeTruthy();
    updateCulture('en-US');
  },
);
