import { act } from 'react';
import { createEffectStore } from '../src/kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../src/trips/domain/state/tripsState';
import { callBooking } from '../src/trips/services/openBooking/openBookingCalls';
import { rootReducer } from '../src/trips/shell/store/rootReducer';
import { rootSaga } from '../src/trips/shell/store/rootSaga';
import { updateUser } from '../src/trips/shell/user/userActions';
import { sam } from './bookingTraveller';
import { connectServices } from './standIn';
import { settled } from './waiting';

/** Returns the guid of the sample booking in a row. In a package, each part has its own guid. */
export const guidOf = (row: number, part = 0) =>
  `0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0${part}${String(row).padStart(2, '0')}`;

export const samsProfile = { PersonId: 7, FirstName: 'Sam', Email: 'sam.rivera@mail.example' };

/** Opens or reloads a sample booking while a screen is rendered. */
export const loadBooking = (row: number) =>
  act(async () => {
    callBooking(guidOf(row));
    await settled();
  });

/**
 * Creates a Trips store that uses the stand-in services, and opens one of Sam's sample bookings, given by row or guid.
 */
export async function openTrip(trip: number | string, options?: Parameters<typeof connectServices>[0]) {
  const services = connectServices(options);
  const store = createEffectStore<TripsState>(rootReducer(), rootSaga);
  provideTripsStore(store);
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  };
  store.dispatch(updateUser(samsProfile));
  callBooking(typeof trip === 'number' ? guidOf(trip) : trip);
  await settled();
  return { ...services, store };
}
