/** @jest-environment ./test/zoneEnvironment.js */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { stopClock, until } from '../../../../test/waiting';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { TaxiSaga } from '../../services/taxi/taxiEffects';
import { AirportTaxiSearchModal } from './AirportTaxiSearchModal';
import { isTaxiSearchReady, travelerValidator } from './taxiRules';

declare const setTimeZone: (zone: string) => void;

beforeAll(stopClock);
beforeEach(() => jest.setSystemTime(new Date('2026-01-05T12:00:00Z')));

const leavingAt = (departureDateTime: string) => ({
  bookings: [
    {
      flowType: 1,
      data: {
        transaction: { transactionGUID: 'G' },
        passengerInfo: { passengerDetails: [{ paxOrder: 1 }, { paxOrder: 2 }] },
        contract: {
          trips: [
            {
              bound: 'OUTBOUND',
              flights: [
                {
                  sourceAirportDetails: { code: 'JFK', name: 'Kennedy' },
                  destinationAirportDetails: { code: 'ATH', name: 'Venizelos' },
                  departureDateTime,
                  arrivalDateTime: '2026-05-10T23:50:00',
                },
              ],
            },
          ],
        },
      },
    },
  ],
});

const airport = (url: string) => /searchText_=(\w+)/.exec(url)?.[1];
const answerFor = (url: string): TripsAnswer =>
  airport(url)
    ? [200, { Location: [{ SubText: airport(url), Latitude: 1, Longitude: 2 }] }]
    : [200, { features: [{ id: 'a', place_name: 'Hotel A', center: [4, 3] }] }];

function open(
  answers: (url: string) => TripsAnswer | Promise<TripsAnswer> = answerFor,
  departure = '2026-05-10T06:00:00',
) {
  const services = startTrips({}, [TaxiSaga], ({ url }) => answers(decodeURIComponent(url)));
  const onTaxiSearch = jest.fn();
  render(
    <AirportTaxiSearchModal
      visible
      setVisible={() => {}}
      confirmationTrip={leavingAt(departure) as unknown as MaybeTrip}
      guid="G"
      pGuid="P"
      onTaxiSearch={onTaxiSearch}
    />,
  );
  return { ...services, onTaxiSearch };
}

const shown = (id: string) => screen.getByTestId(id).props.children ?? screen.getByTestId(id).props.value;
const fields = () =>
  ['pick-up-location', 'drop-off-location', 'pick-up-date', 'pick-up-time'].map((id) => shown(`${id}-field`));
const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
const search = () => press('airport-taxi-search');

test('the search for a taxi to the airport uses the data of the flight and of the traveller', async () => {
  const { onTaxiSearch, urls } = open();
  const { AirportTaxiPickupPlaceholder: none } = globalThis.iLn.SelfServeResources;
  expect(fields()).toEqual([none, 'Kennedy', 'May 10, 2026', '02:00 AM']);
  expect(screen.getByTestId('airport-taxi-search').props.accessibilityState.disabled).toBe(true);

  await press('pick-up-location-field-touchable');
  const type = (text: string) => fireEvent.changeText(screen.getByTestId('location-search-input'), text);
  type('Hot');
  type('Hotel & Bar');
  fireEvent.press(await screen.findByText('Hotel A'));
  expect(urls().filter((url) => url.includes('places'))).toEqual([
    expect.stringContaining('/Hotel%20%26%20Bar.json'),
  ]);

  // Text that was typed without choosing a place does not stay in the field.
  await press('pick-up-location-field-touchable');
  type('Hotel B');
  await press('location-search-modal-close');
  expect(fields()[0]).toBe('Hotel A');
  await search();
  expect(onTaxiSearch).toHaveBeenCalledWith({
    guid: 'G',
    pGuid: 'P',
    mode: 'one_way',
    pax: 2,
    pickUpName: 'Hotel A',
    pickUpLat: 3,
    pickUpLong: 4,
    pickUpCode: undefined,
    pickUpDate: '2026-05-10',
    pickUpTime: '02:00 AM',
    dropOffName: 'Kennedy',
    dropOffLat: 1,
    dropOffLong: 2,
    dropOffCode: 'JFK',
    returnDate: '2026-05-10',
    returnTime: '12:00 AM',
    confirmationGuids: ['G'],
  });
});

test('a taxi is searched for the time shown, even when the phone changes its time zone', async () => {
  const { onTaxiSearch } = open();
  await press('pick-up-location-field-touchable');
  fireEvent.changeText(screen.getByTestId('location-search-input'), 'Hot');
  fireEvent.press(await screen.findByText('Hotel A'));
  setTimeZone('America/New_York');
  await search();
  setTimeZone('America/Los_Angeles');
  expect(fields().slice(2)).toEqual(['May 10, 2026', '02:00 AM']);
  const asked = { pickUpDate: '2026-05-10', pickUpTime: '02:00 AM' };
  expect(onTaxiSearch).toHaveBeenCalledWith(expect.objectContaining(asked));
});

test('a taxi form left open past the pick-up time asks for a later time', async () => {
  const { onTaxiSearch } = open();
  await press('pick-up-location-field-touchable');
  fireEvent.changeText(screen.getByTestId('location-search-input'), 'Hot');
  fireEvent.press(await screen.findByText('Hotel A'));
  const { AirportTaxiPickupPastError: isPast } = globalThis.iLn.SelfServeResources;
  // At the airport, in New York, it is 2:01 a.m.
  jest.setSystemTime(new Date('2026-05-10T06:01:00Z'));
  expect(screen.queryByText(isPast)).toBeNull();
  await search();
  expect(screen.getByText(isPast)).toBeTruthy();
  expect(onTaxiSearch).not.toHaveBeenCalled();
});

// Daylight saving time starts or ends on these nights. This must not shift the pick-up by an hour.
test.each([
  ['2026-11-01T04:30:00', 'Nov 01, 2026', '12:30 AM'],
  ['2026-03-08T06:30:00', 'Mar 08, 2026', '02:30 AM'],
])(
  'the taxi for a flight at %s is suggested four hours earlier, on %s at %s',
  async (departure, ...pickUp) => {
    open(undefined, departure);
    await waitFor(() => expect(fields().slice(2)).toEqual(pickUp));
  },
);

test.each([
  ['one_way', '2026-05-10T00:00', true],
  ['round_trip', '2026-05-10T00:00', false],
  ['round_trip', '2026-05-10T02:30', true],
  ['round_trip', '2026-05-09T23:00', false],
])('a ride (%s) at 02:00 with its return at %s can be searched: %s', (mode, back, isReady) => {
  const at = (time: string) => ({ visible: false, clock: new Date(`${time}Z`), isChosen: true });
  // A date picker keeps the time at which it was opened, and a time picker keeps the date.
  const [pickUpDate, pickUpTime] = [at('2026-05-10T17:00'), at('2026-01-01T02:00')];
  const [returnDate, returnTime] = [at(`${back.slice(0, 10)}T18:00`), at(back)];
  const noPlace = { visible: false, activeLocation: null, needSearchResults: false };
  const form = { mode, travelers: 2, travelerError: null, sides: { pickUp: noPlace, dropOff: noPlace } };
  const moments = { pickUpDate, pickUpTime, returnDate, returnTime };
  expect(isTaxiSearchReady({ ...form, moments })).toBe(isReady);
});

test.each<[string, TripsAnswer, 'LocationPickerNoMatch' | 'LocationPickerFailed']>([
  ['without a result', [200, { features: [] }], 'LocationPickerNoMatch'],
  ['that fails', [500], 'LocationPickerFailed'],
])('a place search %s shows a message', async (_, answer, text) => {
  open((url) => (airport(url) ? answerFor(url) : answer));
  await press('pick-up-location-field-touchable');
  fireEvent.changeText(screen.getByTestId('location-search-input'), 'Hot');
  expect(await screen.findByText(globalThis.iLn.SelfServeResources[text])).toBeTruthy();
});

test('an airport that is found late does not close the search for another place', async () => {
  let find = () => {};
  const found = new Promise<void>((done) => {
    find = done;
  });
  open(async (url) => {
    if (airport(url)) await found;
    return answerFor(url);
  });
  await press('drop-off-location-field-touchable');
  fireEvent.changeText(screen.getByTestId('location-search-input'), 'Hot');
  await act(async () => find());
  expect(screen.getByTestId('location-search-input').props.value).toBe('Hot');
});

test('an airport that is found late does not replace the one chosen since', async () => {
  let findFirst = () => {};
  const first = new Promise<void>((done) => {
    findFirst = done;
  });
  open(async (url) => {
    if (airport(url) === 'JFK') await first;
    return answerFor(url);
  });
  await act(async () => void fireEvent.press(screen.getByText('Venizelos')));
  await act(async () => findFirst());
  const { AirportTaxiDropoffPlaceholder: none } = globalThis.iLn.SelfServeResources;
  await waitFor(() => expect(fields()).toEqual(['Venizelos', none, 'May 11, 2026', '12:20 AM']));
});

test('a hotel chosen as either end of the ride is not sent with the code of an airport', async () => {
  const { onTaxiSearch } = open();
  await act(async () => void fireEvent.press(screen.getByText('Venizelos')));
  for (const [side, pickUp] of [
    ['drop-off', { pickUpName: 'Venizelos', pickUpCode: 'ATH' }],
    ['pick-up', { pickUpName: 'Hotel A', pickUpCode: undefined }],
  ] as const) {
    await press(`${side}-location-field-touchable`);
    fireEvent.changeText(screen.getByTestId('location-search-input'), 'Hot');
    fireEvent.press(await screen.findByTestId('location-list-item'));
    await until(() => !screen.queryByTestId('location-search-input'));
    await search();
    const ends = { ...pickUp, dropOffName: 'Hotel A', dropOffCode: undefined };
    expect(onTaxiSearch).toHaveBeenLastCalledWith(expect.objectContaining(ends));
  }
});

test.each([
  ['', null],
  ['10', null],
  ['+3', null],
  ['2 ', 'AirportTaxiTravelersFieldWhiteSpaceError'],
  ['1 0', 'AirportTaxiTravelersFieldNaNError'],
  ['1,0', 'AirportTaxiTravelersFieldNaNError'],
  ['2.', 'AirportTaxiTravelersFieldDecimalValueError'],
  ['0', 'AirportTaxiTravelersFieldErrorMessage'],
  ['11', 'AirportTaxiTravelersFieldErrorMessage'],
  ['Infinity', 'AirportTaxiTravelersFieldErrorMessage'],
] as const)('the number of travellers %j is accepted, or refused with the matching error', (text, fault) => {
  expect(travelerValidator(text)).toBe(fault && globalThis.iLn.SelfServeResources[fault]);
});
