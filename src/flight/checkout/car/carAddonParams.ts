import { BookingSource } from '../../../common/tables/bookingSources';
import { carComponentTexts } from '../../../data/resources/componentTexts';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import type { Contract, ContractFlight, ContractTrip } from '../../store/types';
import { readCookie } from '../../webcommon/cookieManager';
import { currentQuery } from '../checkoutRoutes';
import { checkoutCarSearch } from './carSearchCriteria';
import { dropOffPlace, MARGIN_MS, pickUpPlace, ROUND_TRIP, rentalOf } from './rentalAroundFlight';

declare global {
  /** Environment for which the web site was built. */
  var ENV_NAME: 'development' | 'test' | (string & {}) | undefined;
}

/** Four days: duration of a rental without a return flight that determines it. */
const USUAL_RENTAL_MS = 345_600_000;
const ONE_WAY = 1;
const OUTBOUND = 2;

/** Returns 0 for pages with a desktop's width and 1 for all others, which count as the mobile site. */
export const siteType = () => (getPortalAndDevice().isDesktop ? 0 : 1);

const shiftTime = (time: string, offset: number) => new Date(Date.parse(time) + offset);

function tripTypeName(tripType: number): string {
  if (tripType === ONE_WAY) return 'OneWay';
  return tripType === ROUND_TRIP ? 'RoundTrip' : 'MultiCity';
}

const airport = (flight: ContractFlight, side: 'Departure' | 'Arrival') => ({
  code: flight[`${side}Airport`],
  countryCode: flight[`${side}CountryCode`],
  name: flight[`${side}AirportName`],
  stateName: '',
  countryName: flight[`${side}CountryName`],
  cityName: '',
  stateCode: flight[`${side}State`],
});

const recommendedTrip = ({ BoundType, ListOfFlight }: ContractTrip) => ({
  bound: BoundType === OUTBOUND ? 'OUTBOUND' : 'INBOUND',
  flights: ListOfFlight.map((flight) => ({
    flightClass: flight.Cabin,
    sourceAirportDetails: airport(flight, 'Departure'),
    destinationAirportDetails: airport(flight, 'Arrival'),
    airlineCode: flight.AirlineCode,
    flightNumber: flight.FlightNumber,
    airlineName: flight.AirlineName,
    sourceCity: '',
    destinationCity: '',
    departureDateTime: flight.departDate,
    arrivalDateTime: flight.arrivalDate,
  })),
});

type Decision = { carData?: { searchID?: string } } | null | undefined;
type Billing = { country?: string; state?: string } | null | undefined;

/**
 * Returns the parameters with which a car component on a web page offers cars for a fare, or an empty object without a
 * fare.
 */
export const carAddonParams =
  (
    contract: Contract | null | undefined,
    clientAddress: string | undefined,
    tripType: number,
    travellers: readonly { Type?: string }[],
    personId: string | undefined,
    decisionData: Decision,
    billing: Billing,
    totalPrice: number,
  ): FlightThunk<object> =>
  () => {
    const rental = rentalOf(contract?.trips);
    if (!contract || !rental) return {};
    const { first, pickUp, dropOff } = rental;
    const { locatorkey, cid } = currentQuery();
    const isRoundTrip = tripType === ROUND_TRIP;
    const pickUpTime = shiftTime(pickUp.arrivalDate, MARGIN_MS);
    const dropOffTime = isRoundTrip
      ? shiftTime(dropOff.departDate, -MARGIN_MS)
      : shiftTime(pickUp.arrivalDate, USUAL_RENTAL_MS + MARGIN_MS);
    const visitor = readCookie('uid');
    const searchCriteria = {
      ...checkoutCarSearch(rental),
      AnonymousID: visitor,
      ApplicationId: siteType(),
      BookingSource: BookingSource.IN_PATH,
      BillingCountry: billing?.country,
      BillingState: billing?.state,
      ClientIP: clientAddress,
      ConversationId: `${locatorkey}-${cid}`,
      PickupDateTime: pickUpTime,
      DropoffLocation: isRoundTrip ? dropOffPlace(rental) : pickUpPlace(rental),
      DropOffDateTime: dropOffTime,
      DropOffCountry: isRoundTrip ? dropOff.DepartureCountryName : pickUp.ArrivalCountryName,
      PersonGuid: personId ?? '',
      FlightTripType: tripType,
      TravellerCount: travellers.length,
      UID: visitor,
      searchKey: decisionData?.carData?.searchID,
      RecommenderInfo: {
        AirlineFare: String(contract.PriceDetails?.DisplayPrice ?? 0),
        BookDateTime: new Date().toISOString(),
        InboundDateTime: isRoundTrip ? new Date(dropOff.departDate).toISOString() : '',
        OutboundDateTime: new Date(first.departDate).toISOString(),
        Pax: String(travellers.length),
        OriginAirportCode: first.DepartureAirport,
        OriginCountryCode: first.DepartureCountryCode,
        DestAirportCode: pickUp.ArrivalAirport,
        DestCountryCode: pickUp.ArrivalCountryCode,
        TripType: tripTypeName(tripType),
        PortalId: String(globalThis.PORTAL_ID),
        Cabin: first.Cabin,
        AppType: String(siteType()),
      },
    };
    const environments: Readonly<Record<string, number>> = { development: 1, test: 2 };
    return {
      searchCriteria,
      carResources: carComponentTexts(),
      decisionData,
      userInfo: {
        Culture: globalThis.appSettings.pixelCulture,
        productType: 2,
        portalID: globalThis.PORTAL_ID,
        ClientType: 'AIR',
        resourcePageEnv: environments[globalThis.ENV_NAME ?? ''] ?? 3,
      },
      searchCallRequest: {
        userContext: { searchFrom: 'INPATH', bookingSource: '4', source: 'CarInpath' },
        searchContext: {
          flightSearchCriteria: {
            contract: { trips: contract.trips.map(recommendedTrip) },
            flightBooking: {
              tripType,
              flightClass: 0,
              actualDepartureDateTime: pickUpTime,
              actualReturnDateTime: dropOffTime,
            },
            passengerInfo: { passengerDetails: travellers.map(({ Type }) => ({ paxType: Type })) },
            invoice: { totalPrice },
            contractKey: cid,
            locatorKey: locatorkey,
          },
        },
      },
    };
  };
