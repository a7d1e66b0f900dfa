/** Settings of the cars and hotels that are offered with a flight. */
export const tripAttachSettings = {
  CarApiBaseUrl: 'https://m.zentaro.example/tavo',
  /** Number of cars shown on the pages after a booking. */
  NumberOfCars: 5,
  LocationsAPI: 'https://locations.zentaro.example/',
  LocationsAPISTG: 'https://locations-staging.zentaro.example/',
  /** Set by each deployment. */
  LocationsAPIKey: '',
  /** Host of the main brand's web site, without a scheme. */
  ZTRUrl: 'www.zentaro.example',
};
