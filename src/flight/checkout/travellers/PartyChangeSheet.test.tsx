import { fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { openCheckout } from '../checkout.fixture';
import { AddEditPaxModalSection } from './PartyChangeSheet';

beforeEach(stopClock);

/** Opens the sheet of a fare and adds one adult. */
async function openSheet() {
  const { store, open, isChecked, ...checkout } = await openCheckout();
  await open('pax');
  await until(isChecked);
  render(
    <Provider store={store}>
      <AddEditPaxModalSection />
    </Provider>,
  );
  const { AddChange, CheckAvailability } = globalThis.iLn.TravelerResources;
  fireEvent.press(screen.getByText(AddChange));
  fireEvent.press((await screen.findAllByLabelText(/^More/))[0]!);
  return { ...checkout, press: () => fireEvent.press(screen.getByText(CheckAvailability)) };
}

test('closing the sheet while a new party is being checked keeps the current party', async () => {
  const { options, callsOf, press } = await openSheet();
  let release = () => {};
  const held = new Promise((done) => {
    release = () => done({ Data: { VerificationStatus: 'SUCCESS', ContractLocatorKey: 'K1', XmlId: 2 } });
  });
  options.intercept = () => held;
  press();
  await until(() => callsOf('verifypaxavailability').length > 0);
  const { location } = airHistory;
  fireEvent.press(screen.getAllByLabelText(globalThis.iLn.HomeResources.Close)[0]!);
  release();
  await pause();
  expect(airHistory.location).toBe(location);
});

test.each([
  ['status500', undefined, 0],
  ['', '<html>Sign in</html>', 0],
  ['', { Data: null }, 1],
])(
  'a new party counts as refused only if the service itself says so: "%s" %j',
  async (cases, body, refusals) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
    const { options, press } = await openSheet();
    Object.assign(options, { cases, intercept: () => body });
    press();
    const refused = () => screen.queryAllByText(globalThis.iLn.TravelerResources.PartyRefused).length;
    await until(() => alert.mock.calls.length + refused() > 0);
    expect([refused(), alert.mock.calls.length]).toEqual([refusals, 1 - refusals]);
  },
);
