/*
 * Builds hotel and car offers to go with a trip. The hotel request needs no booking: it reads the
 * stay from the query and scales a fixed list of hotels to the airport and the number of nights.
 * The car requests form a pair that share carCriteria: the first gives the app the criteria of a
 * trip, and the second computes them again and compares them with what the app sends back.
 */
import { findAirport } from '../data/airports';
import { translateTo } from '../languages';
import { cents } from '../money';
import { carOffers } from '../offers/cars';
import { route, type ServiceRequest, type ServiceState } from '../router';
import { seeded } from '../seeded';
import { tripOfGuid, tripOfNumber } from '../trips/bookings';
import { awayPeriod } from '../trips/changes';
import { checkAddress } from '../trips/checkAddress';
import { textsFor } from '../trips/texts';
import type { TripBooking } from '../trips/tripBooking';

// Hotels and cars for travellers with a booked flight.

const hotels = [
  {
    name: 'Harbor House',
    price: 182,
    rating: '4.5',
    score: 8.7,
    refundableType: 2,
    street: '14 Harbor Road',
  },
  { name: 'The Grand', price: 231, rating: '5', score: 9.3, refundableType: 1, street: '200 Station Square' },
  { name: 'Parkside Suites', price: 148, rating: '4', score: 7.6, refundableType: 3, street: '7 Park Lane' },
  { name: 'Old Town Inn', price: 96, rating: '3', score: 6.4, refundableType: 4, street: '31 Market Street' },
];

route('GET', '/api/hotel/RecommendedAvailability', (request) => {
  const { query, hasCase, complain } = request;
  checkAddress(request);
  const { CheckIn = '', CheckOut = '', AirportCityCode = '', TokenId = '' } = query;
  // One day has 86,400,000 milliseconds, so a stay from 2030-05-04 to 2030-05-07 gives 3. A
  // missing or unreadable date gives NaN.
  const nights = Math.round((Date.parse(CheckOut) - Date.parse(CheckIn)) / 86_400_000);
  const airport = findAirport(AirportCityCode);
  // The negated comparison also catches NaN, which "nights < 0" would let through. A stay of 0
  // nights is accepted.
  if (!airport || !(nights >= 0))
    complain(`the hotel stay in "${AirportCityCode}" from "${CheckIn}" to "${CheckOut}" is not valid`);
  if (!airport || hasCase('noHotels')) return { hotelToBook: [], errorMessage: 'No hotels were found.' };
  // The seed is the airport code alone, so dates do not influence the reviews and positions. All
  // hotels draw from this one generator in turn, so an added or moved draw shifts the values of
  // those that follow.
  const random = seeded(airport.code);
  const texts = textsFor(request);
  // NaN and 0 become 1 here, and Math.max raises a negative count to 1, so a price is never
  // multiplied by less than one night.
  const numberOfNights = Math.max(1, nights || 1);
  return {
    hotelToBook: hotels.map(({ name, price, rating, score, refundableType, street }, index) => {
      // Three nights at 182 give a base fare of 546, and the factor 1.14 below makes that a total
      // of 622.44.
      const baseFare = cents(price * numberOfNights);
      return {
        propertyInfo: {
          vqHotelId: 7000 + index,
          engineId: 132,
          hotelPropertyCode: `${airport.code}${index}`,
          hotelName: `${name} ${airport.city}`,
          mainImageURL: `//content.zentaro.example/hotels/${airport.code.toLowerCase()}-${index}.jpg`,
          rating,
          taReviewRating: score,
          taNoOfReviews: random.between(120, 2400),
          additionalInfo: texts.amenities.map((knownCommonName) => ({ knownCommonName })),
          address1: `${street}, ${airport.city}, ${airport.state || airport.country}`,
          latitude: cents(airport.latitude + random.between(2, 9) / 100),
          longitude: cents(airport.longitude + random.between(2, 9) / 100),
        },
        room: { baseFare, totalFare: cents(baseFare * 1.14), refundableType },
      };
    }),
    searchInfo: {
      searchCacheKey: `H-${airport.code}-${numberOfNights}`,
      searchCriteria: {
        tokenId: TokenId,
        numberOfNights,
        locationSearchCriteria: {
          cityName: airport.city,
          airportCityCode: airport.code,
          latitude: airport.latitude,
          longtitude: airport.longitude,
        },
      },
    },
  };
});

/**
 * The field names are those the app must send back to carDeals, which loops over them. Renaming
 * one here changes the answer and the check together.
 */
function carCriteria(trip: TripBooking) {
  const { from, to, since, until } = awayPeriod(trip);
  return {
    PickupDateTime: since,
    DropOffDateTime: until,
    PickupLocationComponent: from,
    DropoffLocationComponent: to,
    DriverAge: 0,
  };
}

route('GET', '/api/CrossSellV1/GetSearchCriteria', (request, state) => {
  const trip = tripOfNumber(request.query.transactionId, request, state);
  // A trip without a flight is treated like an unknown number, because the criteria describe the
  // time away between flights.
  if (trip?.flight) return carCriteria(trip);
  request.complain(`there is no flight ${request.query.transactionId}`);
  return {};
});

type Deals = Partial<ReturnType<typeof carCriteria>> & { FlightTransactionId?: string | number };
/**
 * Finds the trip by the conversation header and checks the body against it. The offers are then
 * built from the trip itself, so wrong values in the body lead to complaints but do not change the
 * result. The displayed rate is per day: a subtotal of 150 for 3 days becomes 50.
 */
function carDeals(request: ServiceRequest<Deals>, state: ServiceState) {
  const { headers, body, complain, hasCase } = request;
  const trip = tripOfGuid(headers.conversationkey, request, state);
  if (!trip?.flight) {
    complain(`no flight has the conversation "${headers.conversationkey}"`);
    return {};
  }
  // Compared as text, because the id may arrive as a number or as a string.
  if (String(body.FlightTransactionId) !== String(trip.number)) {
    complain(
      `the conversation is about ${trip.number}, but FlightTransactionId is ${body.FlightTransactionId}`,
    );
  }
  // DriverAge is taken out so that the loop below skips it and accepts whatever age is sent.
  const { DriverAge, ...criteria } = carCriteria(trip);
  for (const [field, value] of Object.entries(criteria)) {
    const sent = body[field as keyof Deals];
    // The comparison is strict, so a missing field is reported, and so is the same time written in
    // another format.
    if (sent !== value) complain(`${field} is ${value}, not ${sent}`);
  }
  const { automatic, airConditioning, rentalDesk, locale } = textsFor(request);
  const place = findAirport(criteria.PickupLocationComponent);
  return {
    SearchDetail: {
      PickUpDateTime: criteria.PickupDateTime,
      DropOffDateTime: criteria.DropOffDateTime,
      PickUpLocationCode: criteria.PickupLocationComponent,
      PickUpLocationName: place?.city,
    },
    CarAvails: (hasCase('noCars') ? [] : carOffers(trip.flight)).map(({ price, ...car }) => ({
      ...car,
      CarType: {
        ...car.CarType,
        TypeName: translateTo(locale, car.CarType.TypeName),
        Name: translateTo(locale, car.CarType.Name),
        AirConditioningDescription: airConditioning,
        TransmissionDescription: automatic,
      },
      CompanyDetails: { ...car.CompanyDetails, RentalDeskLocation: rentalDesk },
      RateDetailsInRequestedCurrency: {
        CarPrice: { CarRateToDisplay: cents(price.RentalSubTotal / car.days) },
      },
    })),
  };
}
route<Deals>('POST', '/api/car/getdeals', carDeals);
