import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { callService } from '../../../services';
import { noActivity, tripActivity } from '../../../services/trips/tripBooking';
import { sam } from '../../../test/bookingTraveller';
import { guidOf } from '../../../test/openTrip';
import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { tripsState } from '../../trips/domain/state/tripsState';
import { resetUpcomingConfirmation } from '../../trips/services/confirmation/confirmationActions';
import { setBoardingPassUpcomingCardEnhancementExperiment } from '../../trips/shell/global/experiments';
import { store } from '../../trips/shell/store/tripsStore';
import { getDayShiftText, writeDottedDuration } from './cardTexts';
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

/** Waits until all requests are answered, including those that follow from an answer. */
async function allAnswered() {
  for (let asked = -1; asked !== services.sent.length; ) {
    asked = services.sent.length;
    await pause();
  }
}

/** Renders the card for the booking in the given row, and waits until its data is loaded. */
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
  // Payment card declined, flight changed by the airline, payment card being verified
  [9, 'UpcomingCompletePayment', false],
  [10, 'UpcomingAirViewDetails', false],
  [12, 'UpcomingAirViewDetails', false],
] as const)(
  'the card of booking %i has the button "%s" and offers changes to the trip: %s',
  async (row, label, isOpen) => {
    await showCard(row);
    fireEvent.press(screen.getByRole('button', { name: texts()[label] }));
    await waitFor(() => expect(onViewDetailsPress).toHaveBeenCalled());
    expect(Boolean(screen.queryByText(texts().UpcomingBookingModifyCTA))).toBe(isOpen);
    expect(loads()).toBe(isOpen ? 1 : 0);
    expect(services.complaints).toEqual([]);
  },
);

test('a new booking on the card loads even while the previous one is still loading', async () => {
  services.options.intercept = ({ body }) =>
    body?.BookingGuid === guidOf(1) ? new Promise(() => {}) : undefined;
  await showCard(1);
  await showCard(14, '', screen.rerender);
  expect(tripsState().UpcomingBookingCardReducer?.upcomingPropensityReference).toBeDefined();
});

test('the booking is loaded only once when the service returns its guid in capitals', async () => {
  await showCard(1, 'upperGuid');
  expect(loads()).toBe(1);
  expect(screen.getByText('Choose your seats')).toBeTruthy();
});

test('without a seat map the card recommends insurance, and pressing it opens that section', async () => {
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

test('between flights, the card does not offer seats and bags already bought for the return', async () => {
  const places = [2, 3].flatMap((segment) => [0, 1].map((pax) => ({ segment, pax, amount: 45 })));
  tripActivity(services.state).set(`${guidOf(1)} sam.rivera@mail.example`, {
    ...noActivity(),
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

test('the second version of the card offers the boarding pass first shortly before departure', async () => {
  store.dispatch(setBoardingPassUpcomingCardEnhancementExperiment(true));
  await showCard(1);
  expect(screen.getByText('Skip the check-in')).toBeTruthy();
});

test('a press right after the buttons have moved is ignored', async () => {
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

test('flight durations and arrivals on a later day are formatted correctly', () => {
  expect(['5.30', '0.45', '5.00', undefined].map(writeDottedDuration)).toEqual(['5h 30m', '45m', '5h', '']);
  const shift = (ToDateTime: string) => getDayShiftText({ FromDateTime: '2027-03-05T23:00:00', ToDateTime });
  expect([shift('2027-03-06T01:00:00'), shift('2027-03-05T23:50:00'), shift('2027-03-07T00:10:00')]).toEqual([
    '+1 Day',
    '',
    '+2 Days',
  ]);
});

test.each([1, 2])('trip card %d is shown even when the host leaves out parts of the booking', async (row) => {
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
    // Only round trips use these two records. Without them, the number of stops is unknown.
    if (tripType === 2) expect(screen.queryByText(texts().UpcomingNonStop)).toBeNull();
    screen.unmount();
  }
});

test('the card can close although the host returns a promise when it is told of the card', async () => {
  globalThis.showRatingInUpcomingTrip = async () => {};
  await showCard(1);
  expect(() => screen.unmount()).not.toThrow();
  globalThis.showRatingInUpcomingTrip = undefined;
});
