/*
 * Checks how travellers are read from sample confirmations: the list chosen by flow type, the
 * lookup by `paxOrder`, the renamed fields for offers and the labels of passenger types. The guid
 * picks one booking of a trip, so the same package gives 3 entries for its flight and 1 for its
 * hotel.
 */
import { carBooking, guids, hotelBooking, packageTrip, roundTrip } from '../samples/sampleTrips';
import { getPaxTypeStr } from '../vocabulary/passengerTypes';
import { getPassengerDetailsFromConfirmation, getPassengersFromConfirmation } from './passengerLists';

test.each([
  ['a flight', roundTrip, guids.roundTrip, 3],
  [
    'a flight with a combined fare',
    { bookings: [{ ...roundTrip.bookings![0], flowType: 30 }] },
    guids.roundTrip,
    3,
  ],
  ['a hotel, one traveller for each room', hotelBooking, guids.hotel, 1],
  ['a car', carBooking, guids.car, 1],
  ['the flight of a package', packageTrip, guids.packageFlight, 3],
  ['the hotel of a package', packageTrip, guids.packageHotel, 1],
  ['a flight without passengers', { bookings: [{ flowType: 1, data: {} }] }, '', 0],
])('the right passenger details are returned for %s', (_, trip, guid, count) => {
  expect(getPassengerDetailsFromConfirmation(trip, -1, guid)).toHaveLength(count);
  // `paxOrder` 0 asks for a single traveller; only negative numbers ask for the whole list. In an
  // empty list the search finds nothing, so the row with count 0 expects undefined.
  expect(getPassengerDetailsFromConfirmation(trip, 0, guid)).toEqual(
    count ? expect.objectContaining({ paxOrder: 0 }) : undefined,
  );
});

test('the driver of a rental car is returned in the format of the offers', () => {
  expect(getPassengersFromConfirmation(carBooking)).toEqual([
    { FirstName: 'Maria', MiddleName: '', LastName: 'Lindqvist', PaxOrder: 0, PaxType: 'ADULT' },
  ]);
});

test.each([
  ['Adult', 'Adult'],
  ['INFANTINLAP', 'Infant on lap'],
  ['INFANT', ''],
])('passenger type %s is shown as "%s"', (type, name) => expect(getPaxTypeStr(type)).toBe(name));
