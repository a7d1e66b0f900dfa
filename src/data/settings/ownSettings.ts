import { ServiceModeConfigurationSettings } from './ServiceModeConfigurationSettings';
import { travelBriefs } from './travelBriefs';

/**
 * Settings that the agency's configuration service does not know, in the groups in which the app reads them. They
 * remain when the service sends new settings, whereas any other setting that it leaves out is switched off. New
 * settings therefore belong here.
 */
export const ownSettings = {
  ApplicationSettings: {
    /** Returns the names of airports and airlines by their codes. */
    LocationServiceUrl: 'https://locations.zentaro.example',
    /**
     * Script that runs the fraud checks. Loaded in a web page of its own, which provides `report(type, id)` for the
     * results.
     */
    FraudCheckScript: 'https://content.zentaro.example/fraud/check.js',
    /** Beacon of a fraud service, and the shop for which it records the visit. */
    RiskifiedBeacon: 'https://beacon.zentaro.example/fraud/beacon.js',
    RiskifiedShop: 'www.zentaro.example',
    /** Site of a lender. The lender's terms open outside the app. */
    PayBrightSite: 'paybright.zentaro.example',
    /** Car and hotel search of the British portal. */
    MobileRemoteSearch: 'https://m.zentaro.example/remotesearch',
    /** Script that gives a web page the visitor's country and state. */
    ConsentPlaceScript: 'https://content.zentaro.example/consent/geo/location',
    GeoDealsKey: 'f1b7d3a9-6c4e-4b2d-8e1f-3a9c7b5d2e60',
    // Each deployment sets its own keys and accounts:
    /** Public token of the map service. */
    MapAccessToken: '',
    /** Key of the car offer after a booking. */
    CarCrossSellKey: '',
    /** Keys of the location suggestions and of the popular destinations. */
    QuorvelApiKey: '',
    PopularDestinationKey: '',
    ConfirmationServiceUser: '',
    ConfirmationServicePassword: '',
  },
  ProfileSettings: {
    RecaptchaSiteKey: 'Qm7tRz2KpXv9NcWs4HyLbE8dJq-Fg3UaTn5oPiZe',
  },
  LinkSettings: {
    /** Returns which amenities flights have on board. */
    AmenitiesUrl: 'https://amenities.zentaro.example',
    /** Service behind the security seal on the payment page. */
    SealUrl: 'https://seal.zentaro.example',
    ShareFlightUrl:
      'https://farebox.zentaro.example/deeplink.aspx?&bk=VQWB&wuid=7C1E94B2-5D3A-4F86-A0E7-29B6D8F41C53&t=f&curr=USD&vqaffiliate=ShareFlight&',
    VisaServiceUrl: 'https://visa.zentaro.example/check',
    /** Widget that shows which travel documents a whole trip requires. */
    sherpaV2Url: 'https://requirements.zentaro.example/requirements/trip.js?appId=mT4kQ9xW2a',
  },
  NativeSettings: {
    /** Suggests billing addresses. */
    PlacesUrl: 'https://places.zentaro.example/maps/api/place',
  },
  ContactSettings: {
    /** Phone number for parties of more than nine. */
    GroupTravelNumber: '1-888-555-0176',
  },
  ServiceModeConfigurationSettings: {
    /** Destinations that have a page with travel advice, by the code of the city or airport, as JSON. */
    KnowBeforeYouGoDestinations: JSON.stringify(travelBriefs),
    /**
     * The service may send its own rules. Without any, a loan or wallet that paid for a booking would count as a card
     * that can be charged again.
     */
    ServiceModePaymentMethodsAllowedConfig:
      ServiceModeConfigurationSettings.ServiceModePaymentMethodsAllowedConfig,
    // Set by each deployment:
    /** Key, client id and secret for the boarding pass partner. */
    WendrelApiKey: '',
    WendrelClientId: '',
    WendrelAppSecret: '',
    /** Key shared between the need-help service and the app. */
    NeedHelpSecretKey: '',
  },
};
