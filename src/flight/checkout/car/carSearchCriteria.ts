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

/** What the search says beyond the fare itself, on whatever page it is made. */
export const bookedSearch = (rental: Rental) => ({
  ...searchBase(rental),
  PickupLocation: pickUpPlace(rental),
  PortalId: globalThis.appSettings.portalId,
  FlightTransactionId: 0,
  FlightSearchGuid: null,
  SearchRadiusInMiles: 0,
  tavoBaseUrl: globalThis.torvikSetting.ApplicationSettings.CarApiBaseUrl,
});

/** The search for cars that go with the chosen round trip; none before its flights are known. */
export function carSearchCriteria(state: FlightState): CarSearchCriteria | undefined {
  const rental = rentalOf(selectContract(state)?.trips);
  if (!rental) return undefined;
  const { locatorkey, cid, criteria } = selectPayment(state);
  const { pickUp, dropOff } = rental;
  return {
    ...bookedSearch(rental),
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
