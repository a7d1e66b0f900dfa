import { readWallClock, writeWallClock } from '../../../common/time/wallClock';
import type { ContractFlight, ContractTrip } from '../../store/types';

export const ROUND_TRIP = 2;
/** Time between the landing and the car's pick-up, and between its return and the flight home. */
export const MARGIN_MS = 1_800_000;

const cabins: Readonly<Record<string, number>> = { coach: 1, business: 2, first: 3, premiumeconomy: 5 };
const OTHER_CABIN = 4;

const cabinCode = (cabin?: string): number => cabins[(cabin ?? '').toLowerCase()] ?? OTHER_CABIN;

/**
 * Returns the flights that determine a rental: the car is picked up where the outbound trip ends, and returned where
 * the last trip begins.
 */
export function rentalOf(trips: readonly ContractTrip[] | null | undefined) {
  const [outbound] = trips ?? [];
  const pickUp = outbound?.ListOfFlight?.at(-1);
  const dropOff = trips?.at(-1)?.ListOfFlight?.[0];
  return outbound && pickUp && dropOff ? { first: outbound.ListOfFlight[0]!, pickUp, dropOff } : undefined;
}
export type Rental = NonNullable<ReturnType<typeof rentalOf>>;

export const searchBase = ({ pickUp, dropOff }: Rental) => ({
  AirConditioning: 'ANY',
  AffiliateCode: globalThis.appSettings.affiliateId,
  AffiliateSubCode: '',
  CarCompanyCode: 'default',
  CarType: 'default',
  DriverAge: '30',
  DriverCountry: '',
  DropOffSearchLocationSourceType: 'AIR_LOCATIONS',
  DropOffCountry: dropOff.DepartureCountryName,
  DropOffLocationType: 'Airport',
  LandingPageTrackingCode: 'CarInPath',
  PickUpSearchLocationSourceType: 'AIR_LOCATIONS',
  PickUpCountry: pickUp.ArrivalCountryName,
  PickUpLocationType: 'Airport',
  Transmission: 'ANY',
  FlowType: 1,
  NumberOfVisibleColumn: 5,
  NumberOfVisibleRows: 1,
  FlightClassOrHotelStarRating: cabinCode(pickUp.Cabin),
});

export const pickUpPlace = ({ pickUp }: Rental) => `${pickUp.ArrivalAirport}-${pickUp.ArrivalAirportName}`;
export const dropOffPlace = ({ dropOff }: Rental) =>
  `${dropOff.DepartureAirport}-${dropOff.DepartureAirportName}`;

/** Returns an airport's local time, moved by `offset`, such as "02/21/2025 10:21 PM". */
export function airportClock(time: ContractFlight['arrivalDate'], offset: number): string {
  const clock = readWallClock(time);
  return clock ? writeWallClock(new Date(clock.getTime() + offset), 'mm/dd/yyyy hh:MM TT') : '';
}
