/*
 * Suggests airports, cities and hotels for a typed text, and finds flight deals between airports.
 * Suggestions go from `findPlaces`, with a second try for misspelt names, through a formatter for
 * airports or cities, and `suggest` adds the translation of the country. Deals start from the list
 * of popular destinations or from one requested place, take their trips from the day prices, and
 * are shaped by `dealRows` or by the popular destination route. The cheapest deals are remembered
 * in a map shared by all requests.
 */
import Fuse from 'fuse.js';
import uniqBy from 'lodash/uniqBy';
import { airlines } from '../data/airlines';
import { type Airport, airports, countryName, distance, findAirport } from '../data/airports';
import { portalRate } from '../data/currencies';
import { airportOfPostalCode } from '../data/postalCodes';
import { translateTo } from '../languages';
import { cheapestTrips, type RoundTrip, tripsLeaving } from '../offers/dayPrice';
import { readDate } from '../offers/search';
import { Reply, route, type ServiceRequest } from '../router';
import { seeded } from '../seeded';

type Location = {
  Code: string;
  Text: string;
  SubText: string;
  Type: string;
  SubType: string;
  MCity: string;
  CountryCode: string;
  CountoryCode: string;
  Timezone: string;
  Latitude: number;
  Longitude: number;
  /** The city name that a misspelt text was taken for. */
  MisspellMatchWord?: string;
  LocationID?: string;
  Source?: string;
};

/**
 * Airports without a state show their country instead.
 */
const cityLine = ({ city, state, country }: Airport) => `${city}, ${state || countryName(country)}`;

/**
 * `SubText` stays empty unless a `SubType` is given, because `Text` already contains the city.
 */
const toLocation = (airport: Airport, SubType = ''): Location => ({
  Code: airport.code,
  Text: `${airport.code} - ${cityLine(airport)} - ${airport.name}`,
  SubText: SubType ? cityLine(airport) : '',
  Type: 'Airport',
  SubType,
  MCity: airport.metro,
  CountryCode: airport.country,
  // The service sends this field in both spellings.
  CountoryCode: airport.country,
  Timezone: airport.zone,
  Latitude: airport.latitude,
  Longitude: airport.longitude,
});

/**
 * Requires an airport with a metro code, which takes the place of the airport code.
 * `suggestAirports` ensures this by calling it only for a shared metro.
 */
const allAirports = (airport: Airport): Location => ({
  ...toLocation(airport),
  Code: airport.metro,
  Text: `${airport.metro} - ${cityLine(airport)} - All Airports`,
  SubText: airport.city,
  Type: 'City',
  MCity: '',
});

/** Removes accents, since the names in the data have none. */
const plain = (text: string) => text.trim().toLowerCase().normalize('NFD').replace(/\p{M}/gu, '');

/** French and Spanish city names that begin differently from the English ones. */
const englishNames: Readonly<Record<string, string>> = {
  atenas: 'athens',
  athenes: 'athens',
  bruselas: 'brussels',
  bruxelles: 'brussels',
  'ciudad de mexico': 'mexico city',
  edimbourg: 'edinburgh',
  edimburgo: 'edinburgh',
  'la habana': 'havana',
  'la havane': 'havana',
  lisboa: 'lisbon',
  lisbonne: 'lisbon',
  londres: 'london',
  'nueva york': 'new york',
  roma: 'rome',
  viena: 'vienna',
  vienne: 'vienna',
};

/**
 * Returns the best matches first: by code, then cities and airports that begin with the text, then those that contain
 * it.
 */
function findPlaces(text: string): Airport[] {
  const typed = plain(text);
  // The keys of `englishNames` have no accents or capitals, so the lookup needs the plain form:
  // "Ciudad de México" becomes "ciudad de mexico" and then "mexico city".
  const searchTerm = englishNames[typed] ?? typed;
  // A postal code takes precedence and gives exactly one airport. It is looked up from the text as
  // typed, not from the translated name.
  const near = findAirport(airportOfPostalCode(text) ?? '');
  if (near || !searchTerm) return near ? [near] : [];
  // Lower is better, and 9 means no match. For "york", a city called New York gets 3, since it
  // contains the text but does not begin with it.
  const rank = ({ code, metro, city, name, country }: Airport) => {
    if (code.toLowerCase() === searchTerm || metro.toLowerCase() === searchTerm) return 0;
    if (city.toLowerCase().startsWith(searchTerm)) return 1;
    if (name.toLowerCase().startsWith(searchTerm)) return 2;
    // One or two letters occur inside too many names, so they count only as a code or as a
    // beginning.
    if (searchTerm.length < 3) return 9;
    return `${city} ${name} ${countryName(country)}`.toLowerCase().includes(searchTerm) ? 3 : 9;
  };
  // The sort is stable, so airports with the same score keep their sequence in the data. Cutting
  // to ten comes last, so that better matches are not lost.
  return airports
    .map((airport) => ({ airport, score: rank(airport) }))
    .filter(({ score }) => score < 9)
    .sort((a, b) => a.score - b.score)
    .map(({ airport }) => airport)
    .slice(0, 10);
}

/**
 * Each city is listed once, however many airports it has. A lower threshold would demand a closer
 * match.
 */
const cityNames = new Fuse([...new Set(airports.map(({ city }) => city))], { threshold: 0.35 });
/**
 * Uses the unit that `distance` returns, like the 150 in `dealsFrom`.
 */
const SHORT_DRIVE = 70;

/**
 * Measures only from the best match and skips airports that are already suggested. The three are
 * the first within range in the sequence of the data, not necessarily the closest, and their
 * `SubText` names the city they are near.
 */
function nearbyAirports(found: Airport[]): Location[] {
  const [first] = found;
  if (!first) return [];
  return airports
    .filter((airport) => !found.includes(airport) && distance(first, airport) < SHORT_DRIVE)
    .slice(0, 3)
    .map((airport) => ({ ...toLocation(airport, 'nearby'), SubText: cityLine(first) }));
}

function findPlacesDespiteTypos(text: string): { found: Airport[]; MisspellMatchWord?: string } {
  const found = findPlaces(text);
  // Guesses only if nothing was found and the text has at least four characters, since shorter
  // ones resemble too many cities.
  const MisspellMatchWord = found.length || text.length < 4 ? undefined : cityNames.search(text)[0]?.item;
  // The guessed name goes through `findPlaces` again, so that a city with several airports yields
  // all of them, up to the usual ten.
  return MisspellMatchWord ? { found: findPlaces(MisspellMatchWord), MisspellMatchWord } : { found };
}

function suggestAirports(text: string): { Location: Location[] } {
  const { found, MisspellMatchWord } = findPlacesDespiteTypos(text);
  const cities = new Set<string>();
  const matches = found.flatMap((airport) => {
    // Counts across all airports, not just those found, so a single match can still bring up the
    // entry for its whole city.
    const shared = airports.filter(({ metro }) => metro && metro === airport.metro).length > 1;
    // The entry for all airports appears once, directly before the first airport of its metro. If
    // JFK and LGA share the metro NYC, the result is NYC, JFK, LGA.
    if (!shared || cities.has(airport.metro)) return [toLocation(airport)];
    cities.add(airport.metro);
    return [allAirports(airport), toLocation(airport)];
  });
  const Location = matches.map((place) => ({ ...place, MisspellMatchWord }));
  return { Location: [...Location, ...nearbyAirports(found)] };
}

function suggestCities(text: string): { Location: Location[] } {
  const { found, MisspellMatchWord } = findPlacesDespiteTypos(text);
  // A city with several airports appears once, represented by its best match. The `LocationID` is
  // 1000 plus the position in `airports`, so index 12 gives "1012"; the hotel location details and
  // the top destinations use the same formula, which must stay the same in all of them.
  return {
    Location: uniqBy(found, cityLine).map((airport) => ({
      ...toLocation(airport),
      Text: airport.state ? `${cityLine(airport)}, ${countryName(airport.country)}` : cityLine(airport),
      Type: 'City',
      LocationID: String(1000 + airports.indexOf(airport)),
      Source: 'CITY',
      MisspellMatchWord,
    })),
  };
}

/** Translates the country in a place's name to the language of the page. */
function named(place: Location, culture = ''): Location {
  const country = countryName(place.CountryCode);
  // Looks for the country after a comma, as `cityLine` writes it, so that the same word elsewhere
  // in a name is left alone. A text that shows only the state does not change.
  const translateCountry = (text: string) =>
    text.replace(`, ${country}`, `, ${translateTo(culture, country)}`);
  return { ...place, Text: translateCountry(place.Text), SubText: translateCountry(place.SubText) };
}

/**
 * Turns a function from text to places into a route handler. The text comes from the path or, for
 * routes without that parameter, from the query.
 */
const suggest =
  (answer: (text: string) => { Location: Location[] }) =>
  ({ params, query, cookies, hasCase }: ServiceRequest) => {
    const { Location } = hasCase('noPlaces')
      ? { Location: [] }
      : answer(params.text ?? query.searchText_ ?? '');
    return { Location: Location.map((place) => named(place, cookies.culture)) };
  };

// Must come before the suggestions, whose path would match this one as a culture and a text.
route('GET', '/airautosuggestapi/autosuggest/getdisplayname/:codes', ({ params, cookies }) => ({
  AirportFullNames: params.codes!.split(',').flatMap((code) => {
    // An unknown code adds no entry, so the list can be shorter than the one requested. `Code`
    // repeats the spelling that was sent.
    const airport = findAirport(code);
    return airport
      ? [
          {
            Code: code,
            DisplayName: named(toLocation(airport), cookies.culture).Text,
            CountryCode: airport.country,
          },
        ]
      : [];
  }),
}));
route('GET', '/airautosuggestapi/AutoSuggest/:culture/:text', suggest(suggestAirports));
route('GET', '/airautosuggestapi/HotelSuggest/HOTEL/ALL/:text', suggest(suggestCities));
route('GET', '/airautosuggestapi/Vacation/DYNAMIC_PACKAGE/ALL/:text', suggest(suggestCities));
route('GET', '/airautosuggestapi/json/AutoSuggest/:product/ALL/:text', suggest(suggestCities));
route('GET', '/api/Quorvel/2/AutoSuggest', suggest(suggestCities));

const inns = [
  'Harbor House',
  'The Grand',
  'Parkside Suites',
  'Old Town Inn',
  'Station Hotel',
  'Sea View',
  'Mill Inn',
];

/** Finds hotels near matching airports, in the format of the map service. */
route('GET', '/geocoding/v5/mapbox.places/:text', ({ params, hasCase }) => {
  const found = hasCase('noPlaces') ? [] : findPlaces(params.text!.replace(/\.json$/, ''));
  // Without a match the list of inns is replaced by an empty one, so the remainder below is never
  // taken by zero.
  return {
    features: (found.length ? inns : []).map((inn, index) => {
      // Deals the inns out in turn: with three airports, the first gets the inns at 0, 3 and 6.
      const airport = found[index % found.length]!;
      // Moves each hotel by 0.01 to 0.07 degrees, so that those at the same airport do not lie on
      // one point of the map.
      const away = (index + 1) / 100;
      return {
        id: `poi.${airport.code}${index}`,
        place_name: `${inn}, ${12 + index} Main Street, ${cityLine(airport)}`,
        center: [airport.longitude + away, airport.latitude + away],
      };
    }),
  };
});

route('GET', '/airautosuggestapi/GetAirLineName/:code', ({ params }) => ({
  Airlines: [{ Code: params.code, Name: airlines[params.code!.toUpperCase()]?.name ?? '' }],
}));
route('GET', '/airautosuggestapi/OriginDestinationAirLines/:from/:to', ({ params }) => {
  // An airline is listed if its country is that of either end of the route.
  const countries = [params.from!, params.to!].map((code) => findAirport(code)?.country);
  return Object.fromEntries(
    Object.entries(airlines)
      .filter(([, { country }]) => countries.includes(country))
      .map(([code, { name }]) => [code, name]),
  );
});

route('GET', '/fapiv2/dmsqservice/v1/Air/GetGeoAirportDetail', ({ cookies, hasCase }) => {
  if (hasCase('noPosition')) return {};
  // The visitor's position is fixed at this airport and does not depend on the request.
  const airport = findAirport('LAX')!;
  return {
    airport: {
      cityCode: airport.metro || airport.code,
      airportCode: airport.code,
      cityName: airport.city,
      airportName: airport.name,
      countryCode: airport.country,
      countryName: translateTo(cookies.culture ?? '', countryName(airport.country)),
    },
  };
});

/**
 * Each code must exist in the airport data, since the lookups below assume a result. The sequence
 * matters as well: callers take the first few, such as six for cars.
 */
const popular = ['LAS', 'MCO', 'CUN', 'JFK', 'LHR', 'HNL', 'MIA', 'CDG', 'DEN', 'SFO', 'YVR', 'SYD'];
/**
 * The date is in UTC, so it can differ from the local one around midnight.
 */
const tomorrow = () => new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);

type Deal = RoundTrip & { origin: Airport; airport: Airport };
/**
 * Belongs to the module rather than to the service state. Callers receive the stored objects
 * themselves and must not change them.
 */
const remembered = new Map<string, Deal>();

/** Returns the cheapest round trip of up to two weeks between two airports, on any dates. */
function cheapestDeal(origin: Airport, airport: Airport): Deal {
  // The date in the key makes the prices be worked out again on the next day.
  const key = `${origin.code}${airport.code}${tomorrow()}`;
  let deal = remembered.get(key);
  if (!deal) {
    const trips = cheapestTrips(origin.code, airport.code, tomorrow());
    // Has no starting value, so it throws if there are no trips. Among equal prices the earliest
    // in the list wins.
    const trip = trips.reduce((best, one) => (one.price < best.price ? one : best));
    deal = { ...trip, origin, airport };
    remembered.set(key, deal);
  }
  return deal;
}

function dealsFrom(code: string): Deal[] {
  // An unknown or empty code falls back to Los Angeles.
  const origin = findAirport(code) ?? findAirport('LAX')!;
  // The minimum distance also removes the origin itself when it is one of the popular places.
  return popular
    .map((to) => findAirport(to)!)
    .filter((airport) => distance(origin, airport) > 150)
    .map((airport) => cheapestDeal(origin, airport));
}

route<{ from?: string; max_records?: number; portal_id?: number | string }>(
  'POST',
  '/populardestination',
  ({ body, hasCase }) => {
    // Unlike `dealRows`, which labels its prices as US dollars, this route converts them with the
    // rate of the portal and rounds them to whole amounts.
    if (hasCase('noPlaces')) return [];
    return dealsFrom(body.from ?? '')
      .slice(0, body.max_records ?? 5)
      .map(({ origin, airport, price, leave, back }) => ({
        DepartureDate: leave,
        ReturnDate: back,
        FromCityCode: origin.code,
        ToCityCode: airport.code,
        ToCityName: airport.city,
        ToCityCountryCode: airport.country,
        ToCityLat: airport.latitude,
        ToCityLong: airport.longitude,
        CheapestPrice: Math.round(price * portalRate(body.portal_id)),
      }));
  },
);

route('GET', '/n/portals/air/top-onds/toponds.json', () => {
  const places = popular.map((code) => findAirport(code)!);
  const entry = (airport: Airport) => ({
    Code: airport.code,
    HCode: airport.code,
    Type: 'City',
    Text: toLocation(airport).Text,
    LocationID: String(1000 + airports.indexOf(airport)),
  });
  return { flights: places.map(entry), cars: places.slice(0, 6).map(entry) };
});

function dealRows(found: Deal[]) {
  // Leaving on 2025-03-01 and returning on 2025-03-08 gives a duration of 7 days. The rows at 0,
  // 3, 6 and so on are marked as super deals, with a range from the price to 1.3 times the price:
  // 200 to 260.
  return {
    rows: found.map(({ origin, airport, leave, back, price }, index) => ({
      totalFare: price,
      serviceFee: 0,
      discount: 0,
      flightClass: 'Economy',
      tripDuration: Math.round((Date.parse(back) - Date.parse(leave)) / 86_400_000),
      originAirportCode: origin.code,
      originCityCode: origin.metro || origin.code,
      originCityName: origin.city,
      originLat: origin.latitude,
      originLong: origin.longitude,
      destAirportCode: airport.code,
      destCityCode: airport.metro || airport.code,
      destCityName: airport.city,
      destStateCode: airport.state,
      destStateName: airport.state,
      destCountryCode: airport.country,
      destCountryName: countryName(airport.country),
      destLat: airport.latitude,
      destLong: airport.longitude,
      departureDate: leave,
      returnDate: back,
      currencyCode: 'USD',
      currencySymbol: '$',
      tripType: 'ROUNDTRIP',
      listingDeepLink: `/air/listing?d1=${origin.code}&r1=${airport.code}&dt1=${leave}`,
      superDeal:
        index % 3 ? undefined : { bucket: 'Green', yellowRangeLower: price, yellowRangeHigher: price * 1.3 },
    })),
    searchedOnUtc: new Date().toISOString(),
    uniqueResponseID: `deals-${found[0]?.origin.code}`,
    parameter: '',
    id: '',
  };
}

/**
 * The kind of deal in the path has no influence. The static route has no airport parameter and
 * therefore starts from Los Angeles.
 */
const deals = ({ params, hasCase }: ServiceRequest) =>
  dealRows(hasCase('noDeals') ? [] : dealsFrom(params.airport ?? 'LAX'));

type Explored = { sourceCode?: string; destinationCode?: string; fromDate?: string; toDate?: string };

/**
 * Returns deals to popular destinations or, if `destinationCode` names a place by its kind and code, to that place: the
 * cheapest trip for each departure day in the range. If the range is a single day, returns one trip for each return
 * day.
 */
function explore({ sourceCode = 'LAX', destinationCode, fromDate, toDate }: Explored): Deal[] {
  // The dates are ignored in this case, because these deals are for any dates.
  if (!destinationCode) return dealsFrom(sourceCode);
  // Cuts everything up to the last colon, so that only the code remains. A code without a kind
  // stays as it is.
  const [origin, airport] = [findAirport(sourceCode), findAirport(destinationCode.replace(/^.*:/, ''))];
  const [first, last] = [readDate(fromDate), readDate(toDate)];
  // Without a usable first day there are no deals, whereas the last day may be missing.
  if (!origin || !airport || origin === airport || !first) return [];
  const trips =
    first === last
      ? tripsLeaving(origin.code, airport.code, first)
      : cheapestTrips(origin.code, airport.code, first, last);
  return trips.map((trip) => ({ ...trip, origin, airport }));
}

const air = '/fapiv2/dmsqservice/v1/Air';
route('GET', `${air}/GetGeoDealResultWithParamAsync/:deal/:airport/*`, deals);
route('GET', `${air}/GetStaticDealResultsAsync/:deal`, deals);
route<Explored>('POST', `${air}/GetExploreMapResultAsync`, ({ body, hasCase }) =>
  dealRows(hasCase('noDeals') ? [] : explore(body)),
);
route('GET', '/fapiv2/hoteldmsservice/v1/Hotel/GetDealResultWithParamAsync/:deal/:search', ({ params }) => {
  // Only the first three characters of the search are read, as an airport code.
  const airport = findAirport(params.search!.slice(0, 3));
  if (!airport) return new Reply({ rows: [] });
  // The airport code is the seed, so prices and stars depend on the airport and not on the rest of
  // the search.
  const random = seeded(airport.code);
  const names = ['Harbor House', 'The Grand', 'Parkside Suites', 'Old Town Inn'];
  return {
    rows: names.map((name) => ({
      hotelName: `${name} ${airport.city}`,
      price: random.between(89, 340),
      starRating: random.between(3, 5),
    })),
  };
});

// Bypasses `suggest`, so country names stay untranslated and the "noPlaces" case has no effect
// here.
route('GET', '/airautosuggestapi/:code', ({ params }) => suggestAirports(params.code!));
