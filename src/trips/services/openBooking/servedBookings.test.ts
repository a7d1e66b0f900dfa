import { sam } from '../../../../test/bookingTraveller';
import { connectServices } from '../../../../test/standIn';
import { settled } from '../../../../test/waiting';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../../domain/state/tripsState';
import { rootReducer } from '../../shell/store/rootReducer';
import { rootSaga } from '../../shell/store/rootSaga';
import { callCancelledTrips, callCompletedTrips, callUpcomingTrips } from '../lists/tripListCalls';
import { callBooking } from './openBookingCalls';

/** The app's own store, on the stand-in services, which complain of requests that the real ones would not take. */
function start() {
  const services = connectServices();
  const store = createEffectStore<TripsState>(rootReducer(), rootSaga);
  provideTripsStore(store);
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  };
  return { ...services, store };
}

/** What a slice says of a load that failed. */
const failures = (state: TripsState) =>
  Object.values(state).flatMap((slice) =>
    Object.entries(slice ?? {}).flatMap(([field, value]) =>
      /error$/i.test(field) && value ? [`${field}: ${value}`] : [],
    ),
  );

test('every booking of the lists opens without a complaint', async () => {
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
