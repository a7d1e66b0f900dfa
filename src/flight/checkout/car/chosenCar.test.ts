import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { ContractTrip } from '../../store/types';
import { openCheckout } from '../checkout.fixture';
import { selectLedger } from '../price/ledger';
import { carAddonParams } from './carAddonParams';
import { carSearchCriteria } from './carSearchCriteria';
import { bookRequested, clickRemoveInsurance, type VerificationRes } from './chosenCar';
import { airportClock, MARGIN_MS } from './rentalAroundFlight';
import { fetchDataFromSessionStorage } from './siteCar';

const verified = (Insurances: object[] = []): VerificationRes => ({
  CarPriceSpecification: {
    TotalCost: 300,
    BookingFee: { Amount: 9 },
    AmountPayableAtBooking: 40,
    AmountPayableAtRentalDesk: 260,
    Insurances,
  },
  RentalDays: { Day: 3 },
});
const kept = () => getDataFromSessionStorage<Record<string, unknown>>('selectedCar');

test.each([
  ['2025-02-21T21:51:00', 1, '02/21/2025 10:21 PM'],
  ['2025-02-24T08:15:00', -1, '02/24/2025 07:45 AM'],
  ['2025-02-28T23:45:00', 1, '03/01/2025 12:15 AM'],
  ['2025-01-01T00:10:00', -1, '12/31/2024 11:40 PM'],
  // In this night, the device's own clock changes to daylight saving time.
  ['2025-03-09T01:45:00', 1, '03/09/2025 02:15 AM'],
])('half an hour added to %s in direction %s gives %s', (time, way, written) =>
  expect(airportClock(time, way * MARGIN_MS)).toBe(written),
);

test('car protection is paid with the car, and removing it twice deducts it once', async () => {
  const { dispatch, state, ready } = await openCheckout();
  await ready();
  const carNow = () => selectLedger(state()).carNow;
  const insured = verified([{ InsuranceType: 'CDW', InsuranceAmount: 25 }]);
  await dispatch(bookRequested({ type: 'InsuranceAdd', carId: 'C1', verificationRes: insured }));
  expect(await kept()).toMatchObject({ VehicleId: 'C1', IsInsuranceAdded: true, insuranceAmount: 25 });
  expect(carNow()).toBe(40);
  await dispatch(clickRemoveInsurance('C1', 'book'));
  expect(carNow()).toBe(40);
  await dispatch(clickRemoveInsurance('C1'));
  await dispatch(clickRemoveInsurance('C1'));
  expect(await kept()).toMatchObject({ TotalCost: 275, AmountPayableAtBooking: 15, insuranceAmount: 0 });
  expect(carNow()).toBe(15);

  // A response with an incomplete price changes nothing.
  const damaged = { ...verified(), RentalDays: undefined };
  await dispatch(bookRequested({ type: 'added', carId: 'C2', verificationRes: damaged }));
  expect(await kept()).toMatchObject({ VehicleId: 'C1' });
  await dispatch(bookRequested({ type: 'remove' }));
  expect(await kept()).toBeNull();
  await dispatch(bookRequested({ type: 'InsuranceRemove', carId: 'C1', verificationRes: insured }));
  expect(await kept()).toBeNull();
});

test('a stored car is kept for its own checkout and dropped in another one', async () => {
  const { dispatch, ready } = await openCheckout();
  await ready();
  await dispatch(bookRequested({ type: 'added', carId: 'C1', verificationRes: verified() }));
  await dispatch(fetchDataFromSessionStorage());
  expect(await kept()).toMatchObject({ carId: 'C1' });
  await saveInSessionStorage('selectedCar', { ...(await kept()), ConversationId: 'K1-1' });
  await dispatch(fetchDataFromSessionStorage());
  expect(await kept()).toBeNull();
});

test('a car is searched for the dates of a round trip, or for four days after a one-way flight', async () => {
  const { dispatch, state, ready, person } = await openCheckout();
  await ready();
  const contract = state().airPayment.upsellDetails.contractDetail!;
  const landing = contract.trips[0]!.ListOfFlight.at(-1)!;
  expect(carSearchCriteria(state())).toMatchObject({
    ConversationId: `${person.key}-0`,
    PickupLocationComponent: 'JFK',
    DropoffLocationComponent: 'JFK',
    PickupLocation: `JFK-${landing.ArrivalAirportName}`,
    FlightTripType: 2,
    TravellerCount: 3,
  });

  const paramsOf = (trips: ContractTrip[], tripType: number) =>
    dispatch(
      carAddonParams({ ...contract, trips }, '', tripType, [{ Type: 'ADULT' }], undefined, null, null, 9),
    );
  expect(paramsOf([], 1)).toEqual({});
  const pickUp = Date.parse(landing.arrivalDate) + MARGIN_MS;
  expect(paramsOf(contract.trips.slice(0, 1), 1)).toMatchObject({
    searchCriteria: {
      DropoffLocation: `JFK-${landing.ArrivalAirportName}`,
      PickupDateTime: new Date(pickUp),
      DropOffDateTime: new Date(pickUp + 4 * 86_400_000),
      RecommenderInfo: { InboundDateTime: '', TripType: 'OneWay' },
    },
  });
});
