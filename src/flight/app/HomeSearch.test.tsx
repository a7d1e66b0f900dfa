import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { airRoutes } from '../../entry/routes';
import { openDeeplink, openSearchPage } from '../../search/links/handOff';
import { airHistory } from '../config/airHistory';
import { provideRoutes } from '../config/airRoutes';
import { HomeSearch } from './HomeSearch';

jest.mock('../../platform/WebPage', () => {
  const { View } = jest.requireActual('react-native');
  return { WebPage: View };
});

const Results = () => <Text>{`results of ${airHistory.location.search}`}</Text>;

test('a host without a place for the flight app sees the results where the form stood', async () => {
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

test('and the pages of the site lie over the form until they are closed', async () => {
  render(<HomeSearch />);
  await act(async () => openSearchPage('/webview/hotel', 'https://m.zentaro.example/remotesearch?t=h'));
  expect(screen.getByTestId('webviewscreen').props.source.uri).toBe(
    'https://m.zentaro.example/remotesearch?t=h',
  );
  await act(async () => fireEvent.press(screen.getByTestId('closeIcon')));
  expect(screen.queryByTestId('webviewscreen')).toBeNull();
});
