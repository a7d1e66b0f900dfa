import { createEffectStore } from '../src/kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../src/trips/domain/state/tripsState';
import { callBooking } from '../src/trips/services/openBooking/openBookingCalls';
import { rootReducer } from '../src/trips/shell/store/rootReducer';
import { rootSaga } from '../src/trips/shell/store/rootSaga';
import { updateUser } from '../src/trips/shell/user/userActions';
import { sam } from './bookingTraveller';
import { connectServices } from './standIn';
import { settled } from './tripsServices';

/** A Trips store with one of Sam's sample bookings open, by its row, on the stand-in services. */
export async function openTrip(row: number, options?: Parameters<typeof connectServices>[0]) {
  const services = connectServices(options);
  const store = createEffectStore<TripsState>(rootReducer(), rootSaga);
  provideTripsStore(store);
  globalThis.selfServeParentReducers = {
    globalSettingsReducer: { sessionToken: sam['x-sessiontoken'], personGuid: 'P' },
  };
  store.dispatch(updateUser({ PersonId: 7, Email: 'sam.rivera@mail.example' }));
  callBooking(`0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c00${String(row).padStart(2, '0')}`);
  await settled();
  return { ...services, store };
}
