import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { callService } from '../../../services';
import { noDeeds, tripDeeds } from '../../../services/trips/tripBooking';
import { sam } from '../../../test/bookingTraveller';
import { guidOf } from '../../../test/openTrip';
import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { tripsState } from '../../trips/domain/state/tripsState';
import { resetUpcomingConfirmation } from '../../trips/services/confirmation/confirmationActions';
import { setBoardingPassUpcomingCardEnhancementExperiment } from '../../trips/shell/global/experiments';
import { store } from '../../trips/shell/store/tripsStore';
import { getDayShiftText, writePointedDuration } from './cardTexts';
import { HomeTripCard } from './HomeTripCard';
import UpcomingTripCard, { type UpcomingTripCardProps } from './UpcomingTripCard';

const openAgentApp = jest.fn();
const onViewDetailsPress = jest.fn();
let services: ReturnType<typeof connectServices>;

beforeEach(() => {
  globalThis.openAgentApp = openAgentApp;
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  } as never;
  services = connectServices();
  store.dispatch(resetUpcomingConfirmation());
  store.dispatch(setBoardingPassUpcomingCardEnhancementExperiment(false));
});

/** Lets each answer lead to the next question, until nothing more is asked. */
async function allAnswered() {
  for (let asked = -1; asked !== services.sent.length; ) {
    asked = services.sent.length;
    await pause();
  }
}

/** The card with the booking of this row, once what belongs to it has come. */
async function showCard(row: number, cases = '', draw: (card: ReactElement) => void = render) {
  services.options.cases = cases;
  const { data } = await callService<UpcomingTripCardProps>('GET', '/hostapi/trip', {
    cases: `only=${row},${cases}`,
    headers: sam,
  });
  const card = (
    <Provider store={store}>
      <UpcomingTripCard {...data} onViewDetailsPress={onViewDetailsPress} />
    </Provider>
  );
  draw(card);
  await allAnswered();
  return data.bookingDetails.transactionGuid;
}

const loads = () => services.callsOf('GetDetails').length;
const texts = () => globalThis.iLn.SelfServeResources;

test.each([
  [1, 'UpcomingAirViewDetails', true],
  [3, 'UpcomingHotelViewDetails', false],
  [4, 'UpcomingCarViewDetails', false],
  [5, 'UpcomingCarViewDetails', false],
  // The card was refused, the airline has changed the flight, the card is being verified
  [9, 'UpcomingCompletePayment', false],
  [10, 'UpcomingAirViewDetails', false],
  [12, 'UpcomingAirViewDetails', false],
] as const)(
  'booking %i leads on by "%s"; whether it can be changed there: %s',
  async (row, label, isOpen) => {
    await showCard(row);
    fireEvent.press(screen.getByRole('button', { name: texts()[label] }));
    await waitFor(() => expect(onViewDetailsPress).toHaveBeenCalled());
    expect(Boolean(screen.queryByText(texts().UpcomingBookingModifyCTA))).toBe(isOpen);
    expect(loads()).toBe(isOpen ? 1 : 0);
    expect(services.complaints).toEqual([]);
  },
);

test('another booking on the card does not wait for the one before', async () => {
  services.options.meanwhile = ({ body }) =>
    body?.BookingGuid === guidOf(1) ? new Promise(() => {}) : undefined;
  await showCard(1);
  await showCard(14, '', screen.rerender);
  expect(tripsState().UpcomingBookingCardReducer?.upcomingPropensityReference).toBeDefined();
});

test('a service that writes the guid in capitals is asked once', async () => {
  await showCard(1, 'upperGuid');
  expect(loads()).toBe(1);
  expect(screen.getByText('Choose your seats')).toBeTruthy();
});

test('what is bought or not on offer gives way to the next extra, which opens its section', async () => {
  const guid = await showCard(1, 'noSeatMap');
  expect(tripsState().UpcomingBookingCardReducer?.upcomingPropensityReference?.[0]?.type).toBe('Insurance');
  fireEvent.press(screen.getByRole('button', { name: /Protect your trip/ }));
  await waitFor(() =>
    expect(openAgentApp).toHaveBeenLastCalledWith(true, 'booking', {
      tid: 4102801,
      guid,
      deepLinkType: 'ads',
      url: '?ast=10&sourceOfOpening=upcoming_booking_card',
      fromUpcomingCard: true,
    }),
  );
});

test('between his flights nobody is offered what everybody has for the way back', async () => {
  const places = [2, 3].flatMap((segment) => [0, 1].map((pax) => ({ segment, pax, amount: 45 })));
  tripDeeds(services.state).set(`${guidOf(1)} sam.rivera@mail.example`, {
    ...noDeeds(),
    services: [{ code: 10, amount: 45 }],
    seats: places.map((place) => ({ ...place, number: `1${place.pax}A`, status: 'Confirmed' })),
    bags: places.flatMap((place) => [
      { ...place, type: 'Checked', count: 3 },
      { ...place, type: 'CarryOn', count: 1 },
    ]),
  });
  await showCard(1, 'days=5');
  expect(screen.getByText('Better protection')).toBeTruthy();
});

test('shortly before the departure the boarding pass comes first in the second version', async () => {
  store.dispatch(setBoardingPassUpcomingCardEnhancementExperiment(true));
  await showCard(1);
  expect(screen.getByText('Skip the check-in')).toBeTruthy();
});

test('a press right after the buttons have moved does nothing', async () => {
  onViewDetailsPress.mockClear();
  await showCard(1);
  const press = () => fireEvent.press(screen.getByTestId('upcoming-card-details'));
  for (const height of [0, 85])
    fireEvent(screen.getByTestId('ancillary-recommendation-nudge'), 'layout', {
      nativeEvent: { layout: { height } },
    });
  press();
  await pause();
  expect(onViewDetailsPress).not.toHaveBeenCalled();
  await waitFor(() => {
    press();
    expect(onViewDetailsPress).toHaveBeenCalled();
  });
});

test('durations with a point and ways that end on another day', () => {
  expect(['5.30', '0.45', '5.00', undefined].map(writePointedDuration)).toEqual(['5h 30m', '45m', '5h', '']);
  const shift = (ToDateTime: string) => getDayShiftText({ FromDateTime: '2027-03-05T23:00:00', ToDateTime });
  expect([shift('2027-03-06T01:00:00'), shift('2027-03-05T23:50:00'), shift('2027-03-07T00:10:00')]).toEqual([
    '+1 Day',
    '',
    '+2 Days',
  ]);
});

test.each([1, 2])('trip %d: what the host leaves out of a booking costs no more than itself', async (row) => {
  const { data } = await callService<UpcomingTripCardProps>('GET', '/hostapi/trip', {
    cases: `only=${row}`,
    headers: sam,
  });
  const bookingDetails = { ...data.bookingDetails, departDetails: null, returnDetails: null } as never;
  const legs = { tripInfo: row === 1 ? null : [null, ...(data.tripInfo ?? [])] } as object;
  for (const tripType of [1, 2, 3]) {
    render(<HomeTripCard {...{ ...data, ...legs, tripType, bookingDetails, onViewDetailsPress }} />);
    await allAnswered();
    expect(screen.getByText(texts().UpcomingAirViewDetails)).toBeTruthy();
    // Only the round trip reads these two records; nobody knows how often it stops.
    if (tripType === 2) expect(screen.queryByText(texts().UpcomingNonStop)).toBeNull();
    screen.unmount();
  }
});
