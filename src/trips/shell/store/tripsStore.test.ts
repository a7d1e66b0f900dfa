/*
 * Plays one traveller's session into the store, replaces the traveller, and checks that personal
 * data is gone while app-wide settings such as the culture stay. All steps share the one store
 * that the first call creates, so each expectation depends on the steps before it.
 */
import { setSignedInPerson } from '../../../common/person';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { updatePassportForms } from '../../services/boardingPass/boardingPassActions';
import { setCulture, setEmailItineraryModalVisible, setVqTravler } from '../global/globalActions';
import { setUserDetails } from '../user/userCalls';

const trips = { Trips: [{ TransactionGUID: 'A1' }] };

test("the host's first call creates the store, and the next traveller finds no data of the previous one", () => {
  // Has to come before the first `setUserDetails`. Until the store is provided, the state reads as
  // an empty object.
  expect(tripsState()).toEqual({});
  setUserDetails({ PersonId: 1, FirstName: 'Ann' });
  dispatchTrips({
    type: 'UPDATE_UPCOMING_TRIPS',
    payload: { upcomingTrips: trips, pageNumber: 1, lastPageCount: 1 },
  });
  dispatchTrips({ type: 'FRONT_BOOKING_SUCCESS', payload: { frontBooking: trips.Trips[0] } });
  dispatchTrips(setCulture('en-US'));
  dispatchTrips(setVqTravler({ ProfileUserId: 'ann' }));
  dispatchTrips(setEmailItineraryModalVisible(true));
  dispatchTrips(
    updatePassportForms([{ paxOrder: 0, fields: [{ value: 'ANN1234' } as never], verified: false }]),
  );
  expect(tripsState()).toMatchObject({
    UpComingReducer: { upcomingPage: 1 },
    FrontBookingReducer: { frontBooking: trips.Trips[0] },
    BoardingPassReducer: { passportForms: [{ paxOrder: 0 }] },
  });

  setUserDetails({ PersonId: 2, FirstName: 'Bob' });
  // Ignoring case, the pattern finds the booking 'A1', the name 'Ann', the profile id 'ann' and
  // the passport value 'ANN1234', in whichever slice they might remain.
  expect(JSON.stringify(tripsState())).not.toMatch(/A1|ann/i);
  expect(tripsState()).toMatchObject({
    UserReducer: { user: { FirstName: 'Bob' } },
    GlobalReducer: { culture: 'en-US', emailItineraryModalVisible: false },
    UpComingReducer: { upcomingPage: 0 },
  });

  // A sign-out in the flight app, which does not notify this store.
  setSignedInPerson(null);
  expect(tripsState().UserReducer?.user).toBeUndefined();
});
