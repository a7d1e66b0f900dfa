import { guids, hotelBooking, packageTrip, roundTrip } from '../samples/sampleTrips';
import { FlowType } from '../vocabulary/bookingKinds';
import { getConnectedBookings, getMostRecentlyBookedGuid } from './connectedBookings';
import { getBooking, getBookings, getFlowType, getIsCarAdded, matchGuidFromBookings } from './getBooking';
import { getTravelersFromConfirmation } from './travellers';

const ownGuid = (booking?: { transaction?: { transactionGUID?: string } }) =>
  booking?.transaction?.transactionGUID;

describe('a package', () => {
  const shared = packageTrip.bookings![0]!.data!;

  test('is split into flight, hotel and car, which share passengers, card, invoice and status', () => {
    expect(getBookings(packageTrip).map(({ flowType }) => flowType)).toEqual([
      FlowType.AIR,
      FlowType.HOTEL,
      FlowType.CAR,
    ]);
    expect(getBooking(packageTrip, guids.packageHotel)).toMatchObject({
      passengerDetails: shared.passengerInfo!.passengerDetails,
      ccd: shared.ccd,
      invoice: shared.invoice,
      paymentDetails: shared.invoice!.paymentDetails!.listOfPayments,
      // The hotel's own status takes precedence over that of the package.
      bookingStatus: 'PaymentCompleted',
    });
    expect(getBooking(packageTrip, guids.packageCar).bookingStatus).toBe('Ticketed');
  });

  test('without a hotel is split into flight and car', () => {
    const { hotelConfirmation: _, ...data } = shared;
    const trip = { bookings: [{ flowType: FlowType.DYNAMIC_PACKAGE, data }] };
    expect(getBookings(trip).map(({ flowType }) => flowType)).toEqual([FlowType.AIR, FlowType.CAR]);
  });

  test('is found by the guid of any part', () => {
    for (const guid of [guids.packageFlight, guids.packageHotel, guids.packageCar]) {
      expect(getFlowType(packageTrip, guid)).toBe(FlowType.DYNAMIC_PACKAGE);
      expect(matchGuidFromBookings(guid, packageTrip)).toBe(packageTrip.bookings![0]);
    }
    expect(matchGuidFromBookings('', packageTrip)).toBe(packageTrip.bookings![0]);
  });
});

test("an unknown guid gives an empty booking, but the flow type of the trip's first booking", () => {
  expect(getBooking(roundTrip, 'unknown')).toEqual({});
  expect(getFlowType(roundTrip, 'unknown')).toBe(FlowType.AIR);
  expect(matchGuidFromBookings('unknown', roundTrip)).toBeUndefined();
});

test('a booking is found by its guid regardless of letter case', () => {
  const guid = guids.packageHotel.toUpperCase();
  expect(getBooking(packageTrip, guid)).toEqual(getBooking(packageTrip, guids.packageHotel));
  expect(matchGuidFromBookings(guid, packageTrip)).toBe(packageTrip.bookings![0]);
});

test('booking look-ups return empty values before the trip is loaded', () => {
  for (const trip of [undefined, null, {}]) {
    expect(getBookings(trip)).toEqual([]);
    expect(getBooking(trip, guids.hotel)).toEqual({});
    expect(getFlowType(trip)).toBeNull();
    expect(getIsCarAdded(trip)).toBe(false);
    expect(getTravelersFromConfirmation(trip)).toBe(0);
  }
});

describe('connected bookings', () => {
  const transfer = {
    flowType: FlowType.AIRPORT_TRANSFER,
    data: {
      transaction: { transactionGUID: 'transfer', bookedOn: '2099-03-03T00:00:00' },
      voyageDetails: { pickupDateTime: '2099-05-04T14:10:00', passengersCount: 3 },
    },
  };
  const trip = { ...roundTrip, bookings: [...roundTrip.bookings!, ...hotelBooking.bookings!, transfer] };

  test('are sorted by the date on which they begin', () => {
    const inPackage = getConnectedBookings(packageTrip, guids.packageFlight);
    expect(inPackage.map(({ data }) => ownGuid(data))).toEqual([guids.packageCar, guids.packageHotel]);
    const withTransfer = getConnectedBookings(trip, guids.roundTrip, true);
    expect(withTransfer.map(({ data }) => ownGuid(data))).toEqual(['transfer', guids.hotel]);
    expect(getConnectedBookings(trip, guids.roundTrip)).toHaveLength(1);
  });

  test.each([
    ['the one that was booked first', [], guids.hotel],
    ['the one that was not shown yet', [guids.hotel], 'transfer'],
    ['the one that was booked last if all were shown', [guids.hotel, 'transfer'], 'transfer'],
  ])('the next booking to show is %s', (_, used, expected) => {
    expect(getMostRecentlyBookedGuid(trip, guids.roundTrip, used, true)).toBe(expected);
  });

  test('there is no next one when the trip has no connected bookings', () => {
    expect(getMostRecentlyBookedGuid(roundTrip, guids.roundTrip)).toBeNull();
  });

  test('passengers are counted for flights, packages and transfers, but not for hotels', () => {
    expect(getTravelersFromConfirmation(trip, 'transfer')).toBe(3);
    expect(getTravelersFromConfirmation(packageTrip, guids.packageHotel)).toBe(0);
    expect(getTravelersFromConfirmation(packageTrip, guids.packageFlight)).toBe(3);
    expect(getTravelersFromConfirmation(hotelBooking)).toBe(0);
  });
});
