import { travelBriefs } from './travelBriefs';

/**
 * Settings that the agency's configuration service knows nothing of, in the groups where the app reads them. They stay when
 * it sends new ones; any other that it leaves out is switched off. So a new setting belongs here.
 */
export const ownSettings = {
  ApplicationSettings: {
    /** Names airports and airlines by their codes. */
    LocationServiceUrl: 'https://locations.zentaro.example',
    /** Asks the fraud checks for their numbers, in a page of its own that offers `report(type, number)`. */
    FraudCheckScript: 'https://content.zentaro.example/fraud/check.js',
    /** A fraud service's beacon, and the shop that it counts the visit for. */
    RiskifiedBeacon: 'https://beacon.zentaro.example/fraud/beacon.js',
    RiskifiedShop: 'www.zentaro.example',
    /** A lender's own site; its terms open outside of the app. */
    PayBrightSite: 'paybright.zentaro.example',
    /** Where the British site has cars and hotels searched. */
    MobileRemoteSearch: 'https://m.zentaro.example/remotesearch',
    /** Tells a web page where its visitor is. */
    ConsentPlaceScript: 'https://content.zentaro.example/consent/geo/location',
    GeoDealsKey: 'f1b7d3a9-6c4e-4b2d-8e1f-3a9c7b5d2e60',
    // Each deployment brings its own keys and accounts:
    /** Public token of the map service. */
    MapAccessToken: '',
    /** Of the car offer after a booking. */
    CarCrossSellKey: '',
    /** Of the location suggestions and of the popular destinations. */
    QuorvelApiKey: '',
    PopularDestinationKey: '',
    /** The app's account at the confirmation service. */
    ConfirmationServiceUser: '',
    ConfirmationServicePassword: '',
  },
  ProfileSettings: {
    RecaptchaSiteKey: 'Qm7tRz2KpXv9NcWs4HyLbE8dJq-Fg3UaTn5oPiZe',
  },
  LinkSettings: {
    /** Tells what flights have on board. */
    AmenitiesUrl: 'https://amenities.zentaro.example',
    /** The service behind the seal of the payment page. */
    SealUrl: 'https://seal.zentaro.example',
    ShareFlightUrl:
      'https://farebox.zentaro.example/deeplink.aspx?&bk=VQWB&wuid=7C1E94B2-5D3A-4F86-A0E7-29B6D8F41C53&t=f&curr=USD&vqaffiliate=ShareFlight&',
    /** Tells travelers which visas they need. */
    VisaServiceUrl: 'https://visa.zentaro.example/check',
    /** The widget that tells which papers a whole trip needs. */
    sherpaV2Url: 'https://requirements.zentaro.example/requirements/trip.js?appId=mT4kQ9xW2a',
  },
  NativeSettings: {
    /** The service that suggests billing addresses. */
    PlacesUrl: 'https://places.zentaro.example/maps/api/place',
  },
  ContactSettings: {
    /** For parties of more than nine. */
    GroupTravelNumber: '1-888-555-0176',
  },
  ServiceModeConfigurationSettings: {
    /** The places that have a page of what to know before one goes there, by the code of the city, as JSON. */
    KnowBeforeYouGoDestinations: JSON.stringify(travelBriefs),
    // Each deployment brings its own:
    /** The boarding-pass partner's key, our id there and our secret. */
    WendrelApiKey: '',
    WendrelClientId: '',
    WendrelAppSecret: '',
    /** The key that the need-help service shares with the app. */
    NeedHelpSecretKey: '',
  },
};
