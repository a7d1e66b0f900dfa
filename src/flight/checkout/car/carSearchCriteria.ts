import { type CarSearchCriteria, conversationOf } from '../../../carinpath/carRecords';
import type { FlightState } from '../../store';
import { selectContract, selectPayment, selectTravelers } from '../../store/payment/paymentSelectors';
import {
  airportClock,
  dropOffPlace,
  MARGIN_MS,
  pickUpPlace,
  type Rental,
  rentalOf,
  searchBase,
} from './rentalAroundFlight';

/** Returns the fields that car searches of the app and of web pages have in common. */
export const checkoutCarSearch = (rental: Rental) => ({
  ...searchBase(rental),
  PickupLocation: pickUpPlace(rental),
  PortalId: globalThis.appSettings.portalId,
  FlightTransactionId: 0,
  FlightSearchGuid: null,
  SearchRadiusInMiles: 0,
  tavoBaseUrl: globalThis.torvikSetting.ApplicationSettings.CarApiBaseUrl,
});

/** Returns the search for cars that match the chosen round trip, or undefined until its flights are known. */
export function carSearchCriteria(state: FlightState): CarSearchCriteria | undefined {
  const rental = rentalOf(selectContract(state)?.trips);
  if (!rental) return undefined;
  const { locatorkey, cid, criteria } = selectPayment(state);
  const { pickUp, dropOff } = rental;
  return {
    ...checkoutCarSearch(rental),
    ConversationId: conversationOf(locatorkey, cid),
    DealsByCarTypeCategory: true,
    PickupLocationComponent: pickUp.ArrivalAirport,
    PickupDateTime: airportClock(pickUp.arrivalDate, MARGIN_MS),
    DropoffLocation: dropOffPlace(rental),
    DropoffLocationComponent: dropOff.DepartureAirport,
    DropOffDateTime: airportClock(dropOff.departDate, -MARGIN_MS),
    FlightTripType: criteria?.tripType,
    TravellerCount: selectTravelers(state)?.length ?? 0,
  };
}
