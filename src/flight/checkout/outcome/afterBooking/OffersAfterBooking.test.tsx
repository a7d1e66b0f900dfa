import { render, screen } from '@testing-library/react-native';
import { pause } from '../../../../../test/waiting';
import { airHistory } from '../../../config/airHistory';
import { BookingNext } from './OffersAfterBooking';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: jest.requireActual('react-native').View }));

test.each([
  ['offers still open', '/confirmationnext'],
  ['offers closed', '/'],
])('the confirmation follows the offers after a booking only while they are open: %s', async (_who, path) => {
  const { Ombrix } = globalThis;
  let answer = () => {};
  const asked = new Promise<{ variation: string }>((resolve) => {
    answer = () => resolve({ variation: 'control' });
  });
  globalThis.Ombrix = { assignToTest: () => asked };
  airHistory.push('/air/bookingnext?guid=7');
  render(<BookingNext location={airHistory.location} />);
  const { onNavigationStateChange } = screen.getByTestId('webviewscreen').props;
  onNavigationStateChange({ url: 'https://m.site.example/tripnext/?guid=7' });
  if (path === '/') airHistory.push(path);
  answer();
  await pause();
  expect(airHistory.location.pathname).toBe(path);
  globalThis.Ombrix = Ombrix;
});
