/** Settings of the cars and hotels that are offered beside a flight. */
export const tripAttachSettings = {
  CarApiBaseUrl: 'https://m.zentaro.example/tavo',
  /** How many cars the pages after a booking show. */
  NumberOfCars: 5,
  LocationsAPI: 'https://locations.zentaro.example/',
  LocationsAPISTG: 'https://locations-staging.zentaro.example/',
  /** Each deployment brings its own. */
  LocationsAPIKey: '',
  /** The host of the main brand's site, without a scheme. */
  ZTRUrl: 'www.zentaro.example',
};
