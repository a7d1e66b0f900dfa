import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Image, Platform } from 'react-native';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../test/waiting';
import { airRoutes } from '../../entry/routes';
import { openCheckout } from '../checkout/checkout.fixture';
import { airHistory } from '../config/airHistory';
import { provideRoutes } from '../config/airRoutes';
import { CustomRouter } from './CustomRouter';

jest.mock('../../platform/WebPage', () => ({ WebPage: () => null }));
// No extras are lost in this test.
jest.mock('../checkout/extras/LostExtras', () => ({ LostExtras: () => null, LostWithBrand: () => null }));
beforeEach(stopClock);
provideRoutes(airRoutes);

const ALONE = '/airsearchapi/deeplink/parsedeeplink?tripType=1&ad=1&class=1&segments=LAXJFK20991115';
const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);

/** Waits for a matching announcement, and returns all announcements since the last call. */
async function waitForAnnouncement(words: RegExp): Promise<string[]> {
  const announced = () => announce.mock.calls.map(([text]) => text);
  while (!announced().some((text) => words.test(text))) await pause(100);
  const all = announced();
  announce.mockClear();
  return all;
}

const press = (button: Parameters<typeof fireEvent.press>[0]) =>
  act(async () => void fireEvent.press(button));

test('on an iPhone the checkout announces prices, form errors and the wait for the booking', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  const { store, query } = await openCheckout({ cases: 'fareUp', from: ALONE });
  airHistory.push({ pathname: '/air/review', search: query });
  render(
    <Provider store={store}>
      <CustomRouter />
    </Provider>,
  );
  await waitForAnnouncement(/^We are checking the latest price/);
  await waitForAnnouncement(
    /^The price has changed .* Old price: \$[\d.]+ New price: \$[\d.]+ per traveler$/,
  );
  // Only a new total is announced, not the initial one.
  await press(screen.getAllByLabelText(/add travel protection/)[0]!);
  expect(await waitForAnnouncement(/^Total price/)).toEqual([
    expect.stringMatching(/^Total price: \$[\d.]+$/),
  ]);

  const pressContinue = () => press(screen.getByTestId('continue-button'));
  await pressContinue();
  await waitForAnnouncement(/^Travelers$/);
  const errors = [
    'Please enter the first name',
    'Please enter the last name',
    'Please enter the date of birth',
    'Please confirm the gender',
    'Please enter the email address',
  ];
  for (const _try of [1, 2]) {
    await pressContinue();
    expect(await waitForAnnouncement(/email address/)).toEqual(errors);
  }
  // The errors below a field change during typing, but are only announced at the next attempt.
  await act(async () => fireEvent.changeText(screen.getByLabelText(/^Email address/), 'a'));
  await screen.findByText('Please enter a valid email address');
  await pressContinue();
  expect(await waitForAnnouncement(/email address/)).toEqual([
    ...errors.slice(0, -1),
    'Please enter a valid email address',
  ]);
  act(() => airHistory.push({ pathname: '/air/bookingmidscreen', search: query }));
  expect(await waitForAnnouncement(/./)).toEqual([expect.stringMatching(/We are booking your trip/)]);
});
