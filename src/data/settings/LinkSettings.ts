import { ProfileSettings } from './ProfileSettings';
import { sitePages } from './sitePages';
import { tripsLinks } from './tripsLinks';

export const LinkSettings = {
  ...sitePages(ProfileSettings.DomainId),
  ...tripsLinks,
  /** Finds the airport nearest to the device. */
  GeoAirportDetail: 'https://www.zentaro.example/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail',
  /** Widget that shows which travel documents a flight requires, and its key. */
  sherpaUrl: 'https://requirements.zentaro.example/requirements/flight.js',
  sherpaKey: '',
  /** The deals service, with the id and the parameters of each kind of deal. */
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
  /** Returns what type of customer a person is, and whether they have an active booking. */
  RegisterUserType: 'https://www.zentaro.example/profiles/publicapi/v1/Person/UserType',
  ESHomepage: 'https://www.zentaro.example/es',
};
