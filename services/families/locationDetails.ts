import { airports, countryName, findAirport } from '../data/airports';
import { route } from '../router';

/** Returns the location for hotel and car searches that belongs to an airport or city code. */
route(
  'GET',
  '/airautosuggestapi/GetHotelLocationDetails/AirLocations/AirportCityBoth/:code',
  ({ params }) => {
    const airport = findAirport(params.code!);
    if (!airport) return {};
    return {
      '<HotelLocationDetail>k__BackingField': {
        LocationID: String(1000 + airports.indexOf(airport)),
        CityName: airport.city,
        StateName: airport.state,
        CountryName: countryName(airport.country),
      },
    };
  },
);
