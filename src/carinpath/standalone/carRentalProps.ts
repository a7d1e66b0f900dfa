import { withServiceOrigin } from '../../common/tables/addresses';
import { carOfferTexts } from '../../data/resources/en-us/carOfferTexts';
import type { CarSearchCriteria } from '../carRecords';
import type { CarListProps } from '../list/useCarList';

export const CONVERSATION = '5d0f3c1e-8a47-4b62-9e15-7c2ab64d9f30';

export const sharedCriteria = {
  AirConditioning: 'ANY',
  AffiliateSubCode: '',
  CarCompanyCode: 'default',
  CarType: 'default',
  DriverAge: '30',
  DriverCountry: '',
  LandingPageTrackingCode: 'CarInPath',
  Transmission: 'ANY',
  FlightTransactionId: 0,
  FlightSearchGuid: '',
  FlightTripType: 2,
  SearchRadiusInMiles: 0,
  NumberOfVisibleColumn: 5,
  NumberOfVisibleRows: 1,
  TravellerCount: 1,
  FlightClassOrHotelStarRating: 1,
  FlowType: 1,
  PickUpSearchLocationSourceType: 'AIR_LOCATIONS',
  DropOffSearchLocationSourceType: 'AIR_LOCATIONS',
  PickUpLocationType: 'Airport',
  DropOffLocationType: 'Airport',
  PickUpCountry: 'United States',
  DropOffCountry: 'United States',
};

const searchCriteria: CarSearchCriteria = {
  ...sharedCriteria,
  AffiliateCode: null,
  PickupLocationComponent: 'JFK',
  DropoffLocationComponent: 'JFK',
  PickupDateTime: '02/21/2025 10:21 PM',
  DropOffDateTime: '02/24/2025 07:45 AM',
  ConversationId: CONVERSATION,
  DealsByCarTypeCategory: true,
};

/** Props with a sample search for trying out the car add-on, in English. */
export const carRentalProps = {
  searchCriteria,
  headerProps: {
    pickUpLocation: 'JFK-New York City',
    dropOffLocation: 'Same as Pick-up location',
    pickUpDateTime: 'Fri, Feb 21, 2025 / 10:21 PM',
    dropOffDateTime: 'Mon, Feb 24, 2025 / 07:45 AM',
  },
  resources: carOfferTexts,
  selectedCurrency: { symbol: '$', code: 'USD', ratio: 1 },
  show: true,
  userInfo: {
    Culture: 'en-US',
    portalId: 92,
    uid: 'c2FtcGxlLXZpc2l0b3ItMDE=',
    profileUserId: '0b9e6a52-1f3d-4c78-a6e0-d54c8b7f2913',
    cid: 2801,
  },
  locatorKey: CONVERSATION,
  flowType: 1,
  flightTripType: 2,
  toCity: '',
  featureFlag: { showPayNowLaterFilter: false, EnableAddInsurance: true },
  baseUrl: withServiceOrigin('https://test.zentaro.example'),
} satisfies CarListProps & Record<string, unknown>;
