import { Source } from '../frame/requestSources';
import type { CarDealsRequest } from './carActions';

/** Values of the fields that the service's search criteria leave empty. */
const defaults = {
  AirConiditioning: 'ANY',
  AffiliateCode: null,
  AffiliateSubCode: null,
  CarCompanyCode: 'Default',
  CarType: 'default',
  DropOffDateTime: undefined,
  DropOffSearchLocationSourceType: 'AIR_LOCATIONS',
  DropOffCountry: '',
  DropoffLocationComponent: undefined,
  DriverAge: 30,
  DropOffLocationType: 'Airport',
  DriverCountry: 'US',
  LandingPageTrackingCode: Source,
  PickupLocationComponent: undefined,
  PickupDateTime: undefined,
  PickUpSearchLocationSourceType: 'AIR_LOCATIONS',
  PickUpCountry: '',
  PickUpLocationType: 'Airport',
  Transmission: 'ANY',
  FlightTransactionId: undefined,
  FlightTripType: undefined,
  SearchRadiusInMiles: 0,
  TravellerCount: 0,
  FlightClassOrHotelStarRating: 0,
  FlowType: undefined,
  DealsByCarTypeCategory: false,
  NumberOfVisibleColumn: 3,
  NumberOfVisibleRows: 1,
};

export function carDealsBody(request: CarDealsRequest): Record<string, unknown> {
  const { searchCriteriaResponse: search, transactionId, flightTripType, flowType } = request;
  const fallbackValues = { ...defaults, FlightTransactionId: transactionId, FlightTripType: flightTripType };
  const body = Object.entries(fallbackValues).map(([name, value]) => [name, search?.[name] || value]);
  return { ...Object.fromEntries(body), LandingPageTrackingCode: Source, FlowType: flowType };
}
