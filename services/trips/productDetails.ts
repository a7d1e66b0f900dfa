/*
 * Turns the hotel, car or taxi of a trip into the record that its page shows. Each exported
 * function expects a trip that has its product and fails on one without it, so the caller must
 * choose by the kind of trip. Wording comes from the texts, whose locale also decides the
 * translations and the form of the taxi's date.
 */
import { findAirport } from '../data/airports';
import { translateTo } from '../languages';
import { referenceOf } from './item';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

// Data of hotels, rental cars and taxis for the page of an opened trip.

export function hotelData(trip: TripBooking, texts: Texts) {
  const hotel = trip.hotel!;
  const guests = trip.people;
  return {
    bookingDetails: {
      hotelFullName: hotel.name,
      name: hotel.name,
      address: hotel.address,
      checkInDate: hotel.checkIn,
      checkOutDate: hotel.checkOut,
      confirmationNumber: referenceOf(trip),
      numberOfRooms: hotel.rooms,
      numberOfNights: hotel.nights,
      totalNumberOfGuests: guests.length,
      mainImageURL: `//content.zentaro.example/hotels/${hotel.airport.toLowerCase()}.jpg`,
      cancelPolicy: texts.hotelCancel,
    },
    priceDetails: {
      resortFee: hotel.resortFee,
      hotelRoomRateDetail: Array.from({ length: hotel.rooms }, (_, index) => {
        // With more rooms than guests, the remaining rooms go under the first guest's name: three
        // rooms for two people list the first, the second and the first again. The trip must have
        // at least one person.
        const guest = guests[index] ?? guests[0]!;
        return { roomID: String(index + 1), roomGuestName: `${guest.FirstName} ${guest.LastName}` };
      }),
    },
  };
}

/**
 * The code must be a known airport, or destructuring fails. Where the state is empty, the country
 * stands in the address instead.
 */
const deskOf = (code: string, texts: Texts) => {
  const { name, city, state, country } = findAirport(code)!;
  return {
    locationName: `${name} (${code})`,
    locationAddress1: texts.rentalCenter,
    locationAddress2: `${city}, ${state || country}`,
  };
};

export function carData(trip: TripBooking, texts: Texts) {
  // The confirmation number of a rental is the booking number after an R, while the hotel and the
  // taxi use referenceOf.
  const car = trip.car!;
  return {
    rentalDetail: {
      numberOfDays: car.days,
      confirmationNumber: `R${trip.number}`,
      pickUpLocation: deskOf(car.from, texts),
      dropOffLocation: deskOf(car.to, texts),
      pickUpDateTime: car.pickUp,
      dropOffDateTime: car.dropOff,
    },
    vehicleDetail: {
      vehicleImageUrl: `//content.zentaro.example/cars/${car.type.toLowerCase()}.png`,
      carCompanyImage: `//content.zentaro.example/carcompanies/${car.company}.png`,
      vehicleTypeName: translateTo(texts.locale, car.type),
      vehicleModel: translateTo(texts.locale, car.model),
      paxCapacity: car.seats,
      transmissionAndDriveTypeDescription: texts.automatic,
      mileageAllowance: 'UNL',
      airConditioningAndFuelTypeDescription: texts.airConditioning,
    },
  };
}

export function taxiData(trip: TripBooking, texts: Texts) {
  const { at, from, to, passengers, vehicle, price } = trip.taxi!;
  const { billing } = trip.payment;
  // `at` is a local time without an offset. Reading it as UTC and printing it in UTC keeps the
  // hour as it is: 09:00 stays 09:00 whatever the time zone of the server.
  const dateText = new Date(`${at}Z`).toLocaleString(texts.locale, {
    dateStyle: 'medium',
    timeStyle: 'short',
    timeZone: 'UTC',
  });
  // A ride stores a single time, so pick-up and drop-off get the same value. The price goes out
  // unconverted, as rides are priced in US dollars for every portal.
  return {
    voyageDetails: {
      pickupDateTime: at,
      dropDateTime: at,
      atDateTime: dateText,
      waitTime: 60,
      passengersCount: passengers,
    },
    bookingDetails: {
      pickUpAddress: from,
      dropOffAddress: to,
      vehicleType: translateTo(texts.locale, vehicle),
      vehicleMaxBags: 2,
      confirmationNumber: referenceOf(trip),
      pickUpInstructions: texts.rideMeet,
      cancellationDescription: texts.rideCancel,
      billingStreetAndCity: `${billing.address1}, ${billing.city}`,
      billingStateAndZip: `${billing.state} ${billing.postalCode}`,
    },
    providerDetails: { name: 'Ostrado Transfers', phoneNumber: '1-888-555-0161' },
    priceDetails: { priceTotal: price },
    additionalBillingInfo: [
      { code: 'english', description: texts.englishDriver },
      { code: 'ride_tracking', description: texts.rideTracking },
    ],
  };
}
