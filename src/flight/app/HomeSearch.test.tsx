import { act, render, screen } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { airRoutes } from '../../entry/routes';
import { openDeeplink } from '../../search/links/handOff';
import { airHistory } from '../config/airHistory';
import { provideRoutes } from '../config/airRoutes';
import { HomeSearch } from './HomeSearch';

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
