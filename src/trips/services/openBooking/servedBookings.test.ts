import { sam } from '../../../../test/bookingTraveller';
import { connectServices } from '../../../../test/standIn';
import { settled } from '../../../../test/waiting';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../../domain/state/tripsState';
import { rootReducer } from '../../shell/store/rootReducer';
import { rootSaga } from '../../shell/store/rootSaga';
import { callCancelledTrips, callCompletedTrips, callUpcomingTrips } from '../lists/tripListCalls';
import { callBooking } from './openBookingCalls';

/** Starts the app's own store with the stand-in services, which report requests that the real services would reject. */
function start() {
  const services = connectServices();
  const store = createEffectStore<TripsState>(rootReducer(), rootSaga);
  provideTripsStore(store);
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  };
  return { ...services, store };
}

/** Returns the errors that the slices have stored for failed requests. */
const failures = (state: TripsState) =>
  Object.values(state).flatMap((slice) =>
    Object.entries(slice ?? {}).flatMap(([field, value]) =>
      /error$/i.test(field) && value ? [`${field}: ${value}`] : [],
    ),
  );

test('every booking in the lists opens without errors', async () => {
  const { store, complaints } = start();
  callUpcomingTrips({ pageSize: 100 });
  callCompletedTrips();
  callCancelledTrips();
  await settled();
  const { UpComingReducer, CancelledReducer, CompletedReducer } = store.getState();
  const trips = [
    ...(UpComingReducer?.upcomingTrips?.Trips ?? []),
    ...(CancelledReducer?.cancelledTrips?.CanceledTripDetails ?? []),
    ...(CompletedReducer?.completedTrips ?? []),
  ];
  expect(trips).toHaveLength(13);
  for (const trip of trips) {
    const guid = trip.TransactionGuid ?? trip.TransactionGUID;
    callBooking(guid);
    await settled();
    const state = store.getState();
    expect([trip.TransactionId, complaints, failures(state)]).toEqual([trip.TransactionId, [], []]);
    expect(state.ConfirmationReducer?.confirmationTrip.bookings).not.toHaveLength(0);
  }
});
