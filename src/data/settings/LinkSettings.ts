import { tripsLinks } from './tripsLinks';

export const LinkSettings = {
  ...tripsLinks,
  /** Tells what flights have on board. */
  AmenitiesUrl: 'https://amenities.zentaro.example',
  BaggageFeesUrl: 'https://www.zentaro.example/info/baggage-fees',
  BestPriceGuarantee: 'https://www.zentaro.example/info/best-price-guarantee',
  /** Tells the airport nearest to the device. */
  GeoAirportDetail: 'https://www.zentaro.example/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail',
  FlightServiceFeeUrl: 'https://www.zentaro.example/info/service-fees',
  ServiceFeeUrl: 'https://www.zentaro.example/info/service-fees',
  PostTicketingFeesUrl: 'https://www.zentaro.example/info/changes-and-cancellations',
  /** Without a scheme, as the services send such links too. */
  CheckMyBooking: '//www.zentaro.example/my-trips',
  PaymentPolicy: 'https://www.zentaro.example/info/payment-policy',
  /** The service behind the seal of the payment page. */
  SealUrl: 'https://seal.zentaro.example',
  PrivacyPolicy: 'https://www.zentaro.example/info/privacy',
  ShareFlightUrl:
    'https://farebox.zentaro.example/deeplink.aspx?&bk=VQWB&wuid=7C1E94B2-5D3A-4F86-A0E7-29B6D8F41C53&t=f&curr=USD&vqaffiliate=ShareFlight&',
  /** What the travel protection plans cover: the insurer's own documents, and those of the plan's administrator. */
  TravelProtectionUrl: 'https://www.zentaro.example/info/travel-protection',
  TravelProtection_Link: 'https://www.zentaro.example/info/travel-protection-plan',
  TravelAssistClassicUrl: 'https://www.zentaro.example/info/travel-assist',
  PellmoraServiceUrl: 'https://www.zentaro.example/info/connection-protection',
  TripMateConsumerDisclosuresLink: 'https://www.zentaro.example/info/consumer-disclosures',
  TaxesFeesUrl: 'https://www.zentaro.example/info/taxes-and-fees',
  /** Tells travelers which visas they need. */
  VisaServiceUrl: 'https://visa.zentaro.example/check',
  /** The widget that tells which papers a trip needs, for a whole trip and for one flight, and its key for the latter. */
  sherpaV2Url: 'https://requirements.zentaro.example/requirements/trip.js?appId=mT4kQ9xW2a',
  sherpaUrl: 'https://requirements.zentaro.example/requirements/flight.js',
  sherpaKey: '',
  TermsConditionUrl: 'https://www.zentaro.example/info/terms',
  /** The deals service, its deals and what each is asked for. */
  DealsAPIURL: 'https://www.zentaro.example/fapiv2/dmsqservice/v1/Air',
  MapDealID: '7d2f9c4a-5e1b-4b8d-9c3f-1a6e8d4b7c20',
  ExploreMapDealID: '5b9d3e7f-1c6a-4e8b-a2d4-8f7c1b5e9a63',
  GeoDealID: 'a4c7e1d9-2b6f-4d3a-8e5c-9f7b1d2a6c34',
  GeoDealParam: 'Economy,Zentaro,Roundtrip,USD,1,30',
  BeachDealID: 'c9e3b5f1-8d4a-4f2c-b7e6-3a1d5c9f8b46',
  BeachDealParam: 'Economy,Zentaro,Roundtrip,USD,1,30',
  WeekendDealID: 'e1b8d6a3-4c9f-4a5e-9d2b-7c3f6e1a5d58',
  DynamicDealID: 'b6a2f8c4-7e3d-4c1b-a9f5-2d8b4e7c1f6a',
  DynamicDealParam: 'Economy,Zentaro,Roundtrip,USD,1,30',
  /** Tells whether an address belongs to a customer with bookings. */
  RegisterUserType: 'https://www.zentaro.example/profiles/publicapi/v1/Person/UserType',
  ESHomepage: 'https://www.zentaro.example/es',
};
