import { airports, countryName, findAirport } from '../data/airports';
import { route } from '../router';

/** The location that hotels and cars are searched by, for an airport or a city code. */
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
