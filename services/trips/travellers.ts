/*
 * Describes a traveller of a booked trip, combining the passenger data of the checkout with
 * changes made since and with the current state of the booking.
 */
import { seeded } from '../seeded';
import type { Pax } from './people';
import { stateOf } from './progress';
import { mealCode, requestCode } from './serviceCodes';
import type { Services, TripBooking } from './tripBooking';

const NO_DATE = '0001-01-01T00:00:00';
/** Converts a date in the format "MM/DD/YYYY". */
const dateOf = (text = '') => {
  // "04/09/2031" becomes "2031-04-09T00:00:00". Digits are not padded, so month and day need two
  // each.
  const [month, day, year] = text.split('/');
  // Empty or incomplete text has no third part and gets the placeholder date.
  return year ? `${year}-${month}-${day}T00:00:00` : NO_DATE;
};
/** Returns the meal, assistance and frequent flyer numbers that the airline has on file now. */
export function servicesOf({ activity }: TripBooking, { Order, FrequentFlyerDetails }: Pax): Services {
  const flyer = FrequentFlyerDetails;
  const numbers = (flyer?.frequentFlyerNumbers ?? []).filter(
    ({ FrequentFlyerNumber }) => FrequentFlyerNumber,
  );
  // A saved entry replaces all three values together; it is not merged with those of the checkout.
  return (
    activity.people[Order] ?? {
      mealPreference: mealCode(flyer?.MealPreference),
      specialRequest: requestCode(flyer?.SpecialRequest),
      freqFlightNo: numbers.map((one) => `${one.Airline}-${one.FrequentFlyerNumber}`).join(),
    }
  );
}

export function travellerRecord(trip: TripBooking, pax: Pax) {
  const passport = pax.PassportDetails ?? {};
  const isTicketed = ['ticketed', 'fromCheckout'].includes(stateOf(trip));
  // Ten digits, so that the number has 13 with its prefix. The seed differs for each traveller of
  // a booking.
  const ticket = seeded(`${trip.guid} ${pax.Order}`).between(10 ** 9, 10 ** 10 - 1);
  return {
    paxOrder: pax.Order,
    paxType: pax.Type,
    firstName: pax.FirstName,
    middleName: pax.MiddleName ?? '',
    lastName: pax.LastName,
    isMale: String(pax.Gender) === '1',
    contactEmail: trip.email,
    contactPhone: trip.payment.billing.billingPhone,
    ticketNumber: isTicketed && trip.flight ? `016${ticket}` : '',
    ...servicesOf(trip, pax),
    passportNumber: passport.Number ?? '',
    passportIssueDate: dateOf(passport.IssueDate),
    passportExpiryDate: dateOf(passport.ExpiryDate),
    passportIssuingCountry: passport.IssueCountry ?? '',
  };
}
