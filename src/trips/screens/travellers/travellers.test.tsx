import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { SelfServeResources } from '../../../data/resources/fr-ca/SelfServeResources';
import { callBooking } from '../../services/openBooking/openBookingCalls';
import { setActivePassengerIndex } from '../../services/optionalServices/optionalServicesActions';
import { callSpecialServiceRequestsAvailablity } from '../../services/optionalServices/optionalServicesCalls';
import { OptionalServicesSaga } from '../../services/optionalServices/optionalServicesEffects';
import { OptionalServicesReducer } from '../../services/optionalServices/optionalServicesReducer';
import type { PassengerProps } from '../details/sheetParts';
import { Passenger } from './TravellerCard';

const delta = { label: 'Delta', value: 'DL', index: 0 };
const american = { label: 'American', value: 'AA', index: 1 };
const ana = { paxOrder: 1, paxType: 'ADULT', firstName: 'Ana', lastName: 'Rivera', mealPreference: '' };

type Setting = {
  passenger?: object;
  /** Services that the airlines of the trip accept. */
  taken?: object;
  save?: () => TripsAnswer | Promise<TripsAnswer>;
  tripType?: PassengerProps['tripType'];
  confirmationLoader?: boolean;
};

const everything = { meals: true, wheelchair: true, frequent_flyer: true };

/** Renders Ana's card. */
async function open({
  taken = everything,
  passenger,
  save = () => [200, {}],
  tripType = 'UPCOMING',
  confirmationLoader,
}: Setting = {}) {
  const services = startTrips({ OptionalServicesReducer }, [OptionalServicesSaga], ({ url }) =>
    url.includes('SendSSRRequestApi') ? save() : [200, taken],
  );
  callSpecialServiceRequestsAvailablity();
  const showSnackbar = jest.fn();
  const props = {
    passenger: { ...ana, ...passenger },
    index: 1,
    guid: 'G',
    transactionID: 8,
    trip: { BookingType: 'Upcoming' },
    tripType,
    confirmationLoader,
    uniqueAirlinesV2: [delta, american],
    allSeatsPurchased: false,
    onSelectSeat: jest.fn(),
    onChangeName: jest.fn(),
    showSnackbar,
  } as unknown as PassengerProps;
  render(
    <Provider store={services.store}>
      <Passenger {...props} />
    </Provider>,
  );
  await act(settled);
  const sent = () => services.requests.filter(({ url }) => url.includes('SendSSR')).map(({ body }) => body);
  return { sent, showSnackbar, props, store: services.store };
}

const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const numberFields = () => screen.getAllByTestId('frequent-flyer-input');

test('a meal is requested once, together with the assistance on file', async () => {
  let answer: (answer: TripsAnswer) => void = () => {};
  const { sent, showSnackbar, store } = await open({
    passenger: { specialRequest: 'WCHR' },
    save: () => new Promise((resolve) => (answer = resolve)),
  });
  press('meal-traveler-action-touchable');
  expect(screen.getByTestId('radio-selector-submit-button')).toBeDisabled();
  fireEvent.press(screen.getByText('Kosher'));
  press('radio-selector-submit-button');
  await act(settled);
  press('radio-selector-submit-button');
  // Another traveller's update starts.
  act(() => void store.dispatch(setActivePassengerIndex(0)));
  press('radio-selector-submit-button');
  await act(settled);
  expect(sent()).toEqual([
    expect.objectContaining({
      transactionID: 8,
      paxOrder: 1,
      sSRRequestTypeList: [1, 3],
      servicesList: ['WCHR', 'KSML'],
    }),
  ]);
  answer([200, { success: true }]);
  await act(settled);
  expect(showSnackbar).toHaveBeenCalledWith(expect.objectContaining({ failure: false }));
});

test('a meal request does not wait for that of the previous booking', async () => {
  const { sent, props, store } = await open({ save: () => new Promise(() => {}) });
  const ask = async () => {
    press('meal-traveler-action-touchable');
    fireEvent.press(screen.getByText('Kosher'));
    expect(screen.getByTestId('radio-selector-submit-button')).not.toBeBusy();
    press('radio-selector-submit-button');
    await act(settled);
  };
  await ask();
  screen.unmount();
  callBooking('H');
  callSpecialServiceRequestsAvailablity();
  render(
    <Provider store={store}>
      <Passenger {...props} guid="H" />
    </Provider>,
  );
  await act(settled);
  await ask();
  expect(sent()).toHaveLength(2);
});

test.each([
  [500, { message: 'Down' }],
  [200, { success: false }],
  [200, { ExceptionMessage: 'Timeout' }],
])('a meal that could not be saved shows an error and stays selected: %d %j', async (status, body) => {
  const { sent, showSnackbar } = await open({ save: () => [status, body] });
  for (const _ of ['first', 'second']) {
    press('meal-traveler-action-touchable');
    if (!sent().length) fireEvent.press(screen.getByText('Hindu'));
    press('radio-selector-submit-button');
    await act(settled);
  }
  expect(sent().map((body) => body?.servicesList)).toEqual([
    ['_Default', 'HNML'],
    ['_Default', 'HNML'],
  ]);
  expect(showSnackbar).toHaveBeenLastCalledWith(
    expect.objectContaining({ failure: true, text: expect.stringMatching(/couldn't save your meal/) }),
  );
});

test('a frequent flyer number on file is sent back complete together with a new one', async () => {
  const { sent } = await open({ passenger: { freqFlightNo: 'DL-456-7', mealPreference: 'VGML' } });
  press('frequent-flyer-traveler-action-touchable');
  expect(numberFields()[0]).toHaveProp('editable', false);
  fireEvent.changeText(numberFields()[1]!, '98');
  fireEvent.changeText(numberFields()[1]!, '');
  expect(screen.getByTestId('frequent-flyer-submit-button')).toBeDisabled();
  fireEvent.changeText(numberFields()[1]!, '987');
  press('frequent-flyer-submit-button');
  await act(settled);
  expect(sent()).toEqual([
    expect.objectContaining({
      sSRRequestTypeList: [1, 3, 2],
      servicesList: ['_Default', 'VGML'],
      fFNoInput: ['DL,456-7', 'AA,987'],
    }),
  ]);
});

test('a frequent flyer number is not sent while the booking loads, as it would reset the meal', async () => {
  const { sent } = await open({ confirmationLoader: true });
  press('frequent-flyer-traveler-action-touchable');
  fireEvent.changeText(numberFields()[0]!, '987');
  press('frequent-flyer-submit-button');
  await act(settled);
  expect(sent()).toEqual([]);
});

test('frequent flyer numbers cannot be edited once the flights have departed', async () => {
  await open({ tripType: 'COMPLETED', passenger: { freqFlightNo: 'DL-456-7' } });
  press('frequent-flyer-traveler-action-touchable');
  for (const field of numberFields()) expect(field).toHaveProp('editable', false);
});

test('a meal that was already requested is shown read-only', async () => {
  await open({ passenger: { mealPreference: 'VGML' } });
  press('meal-traveler-action-touchable');
  expect(screen.getByText(/We asked the airline for/)).toHaveTextContent(/Vegetarian/);
  expect(screen.queryByTestId('radio-selector-submit-button')).toBeNull();
});

test.each([
  [{ mealPreference: 'VGML' }, 'meal', 'Végétarien'],
  [{ specialRequest: 'WCHC' }, 'special-request', 'Fauteuil roulant'],
])('requests on file are shown in French: %j', async (onFile, id, name) => {
  const inFrench = [
    jest.replaceProperty(globalThis, 'culture', 'fr-ca'),
    jest.replaceProperty(
      globalThis,
      'iLn',
      Object.assign(Object.create(globalThis.iLn), { SelfServeResources }),
    ),
  ];
  await open({ passenger: onFile });
  press(`${id}-traveler-action-touchable`);
  expect(screen.getByText(/Nous avons demandé/)).toHaveTextContent(new RegExp(name));
  for (const each of inFrench) each.restore();
});

test('a lap infant cannot choose a seat', async () => {
  const { props } = await open({ passenger: { paxType: 'INFANTINLAP' } });
  press('seats_traveler_action-touchable');
  expect(props.onSelectSeat).not.toHaveBeenCalled();
});

test('an error sent with status 200 is shown as a loading error, not as an unavailable service', async () => {
  await open({ taken: { Message: 'Down' } });
  press('meal-traveler-action-touchable');
  expect(screen.getByText(globalThis.iLn.SelfServeResources.ServicesNotLoaded)).toBeTruthy();
});

test('a service that the airline does not accept shows the reason', async () => {
  await open({ taken: { meals: true } });
  press('special-request-traveler-action-touchable');
  screen.getByText(/^Special Request: this service isn't available/);
  press('unavailable-service-close');
  expect(screen.queryByText(/this service isn't available/)).toBeNull();
});
