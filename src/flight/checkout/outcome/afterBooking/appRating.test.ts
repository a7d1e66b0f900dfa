import { airHistory } from '../../../config/airHistory';
import { resetRatingRequest, scheduleRatingRequest, suppressRatingRequest } from './appRating';

test.each([
  ['a rating', 'accepted', [scheduleRatingRequest], 1],
  ['no rating', 'declined', [scheduleRatingRequest, suppressRatingRequest], 0],
  ['no rating', 'declined before the page had loaded', [suppressRatingRequest, scheduleRatingRequest], 0],
])('after the confirmation was closed, the app asks for %s if the card was %s', (_, _card, steps, times) => {
  jest.useFakeTimers();
  const ask = jest.fn();
  globalThis.showNativeAppStoreRatingPopup = ask;
  airHistory.push('/confirmationnext?guid=A&source=payment');
  for (const step of steps) step();
  resetRatingRequest();
  jest.runAllTimers();
  expect(ask).toHaveBeenCalledTimes(times);
});
