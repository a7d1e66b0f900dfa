import { fireEvent, render, screen } from '@testing-library/react-native';
import { DebugMenu } from './DebugMenu';

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('forced debug states persist, but a forced departure only while the options are open', () => {
  globalThis.selfServeDebugOptions = {};
  render(<DebugMenu />);
  press('Show Self Serve Debug Options');
  press(/^Schedule change test scenario listing/);
  fireEvent.press(screen.getByText('SCHEDULE_CHANGE_STATUS_MINOR'));
  press(/^CCV test/);
  fireEvent.press(screen.getByText('False'));
  fireEvent.press(screen.getByRole('checkbox'));
  const forced = { scheduleChangeScenarioListing: 1, ccvListing: false };
  expect(globalThis.selfServeDebugOptions).toEqual({ ...forced, isWithinNext3Days: true });

  press('Hide Self Serve Debug Options');
  press('Show Self Serve Debug Options');
  expect(globalThis.selfServeDebugOptions).toEqual({ ...forced, isWithinNext3Days: false });
  expect(screen.getByText('SCHEDULE_CHANGE_STATUS_MINOR')).toBeTruthy();
});
