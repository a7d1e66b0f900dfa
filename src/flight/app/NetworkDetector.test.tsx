import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, Text } from 'react-native';
import { pause, stopClock } from '../../../test/waiting';
import { Sheet } from '../../common/ui/Sheet';
import { showSearchFailure } from '../ui/showFailure';
import { NetworkDetector } from './NetworkDetector';

test('a lost connection is reported once, and not while a sheet is open', async () => {
  stopClock();
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  let report = (_isConnected: boolean) => {};
  jest.spyOn(NetInfo, 'addEventListener').mockImplementation((listener) => {
    report = (isConnected) => act(() => listener({ isConnected } as NetInfoState));
    return () => {};
  });
  const { Offline } = globalThis.iLn.ShellResources;
  const page = (isOpen: boolean) => (
    <>
      <NetworkDetector />
      <Sheet title="Fare alert" visible={isOpen} onRequestClose={() => {}}>
        <Text>Open</Text>
      </Sheet>
    </>
  );
  render(page(false));
  await pause(2000);

  showSearchFailure(false);
  report(false);
  await pause(6000);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(Offline)).toBeNull();

  report(true);
  screen.rerender(page(true));
  report(false);
  await pause(1000);
  expect(screen.queryByText(Offline)).toBeNull();
  screen.rerender(page(false));
  await pause(1000);
  expect(screen.getByText(Offline)).toBeTruthy();
  showSearchFailure(false);
  expect(alert).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText(globalThis.iLn.PaymentResources.Okay));
  await pause(1000);
  expect(screen.queryByText(Offline)).toBeNull();
  showSearchFailure(false);
  expect(alert).toHaveBeenCalledTimes(2);
});
