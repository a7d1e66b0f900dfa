import { readWallClock, writeWallClock } from '../../../common/wallClock';
import type { ContractFlight, ContractTrip } from '../../store/types';

export const ROUND_TRIP = 2;
/** A car is taken so long after the landing, and given back so long before the way home. */
export const MARGIN_MS = 1_800_000;

const cabins: Readonly<Record<string, number>> = { coach: 1, business: 2, first: 3, premiumeconomy: 5 };
const OTHER_CABIN = 4;

const cabinCode = (cabin?: string): number => cabins[(cabin ?? '').toLowerCase()] ?? OTHER_CABIN;

/** The flights around a rental: the car waits where the way out ends, and goes back where the last way begins. */
export function rentalOf(trips: readonly ContractTrip[] | null | undefined) {
  const [out] = trips ?? [];
  const pickUp = out?.ListOfFlight?.at(-1);
  const dropOff = trips?.at(-1)?.ListOfFlight?.[0];
  return out && pickUp && dropOff ? { first: out.ListOfFlight[0]!, pickUp, dropOff } : undefined;
}
export type Rental = NonNullable<ReturnType<typeof rentalOf>>;

/** What every search for such a car says. */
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

/** The clock at an airport so much later, as "02/21/2025 10:21 PM". */
export function airportClock(time: ContractFlight['arrivalDate'], offset: number): string {
  const clock = readWallClock(time);
  return clock ? writeWallClock(new Date(clock.getTime() + offset), 'mm/dd/yyyy hh:MM TT') : '';
}
