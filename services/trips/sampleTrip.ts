/*
 * Makes complete bookings out of the planned samples, so that a number alone is enough to create
 * one. sampleOfGuid and sampleOfNumber turn what a request names into the sample's number, and
 * sampleTrip builds the booking. It picks the row, moves its days, creates the products and adds
 * the purchases that the row starts with. guidOf and sampleOfGuid share one format and must change
 * together.
 */
import { currencyOf } from '../data/currencies';
import { CHECK_IN, FLEXIBLE_TICKET, INSURANCE, INSURANCE_UPGRADE } from './addOns';
import { addDays, dayAt } from './localTimes';
import { parties } from './people';
import { rentalOf, rideOf, stayOf } from './products';
import { sampleContract } from './sampleContract';
import { type PlannedWay, type Sample, samples } from './samples';
import { type Activity, noActivity, type TripBooking } from './tripBooking';

export const rowCount = Object.keys(samples).length;
/**
 * Sample 1 has the booking number 4102801.
 */
const FIRST_NUMBER = 4_102_800;
const guidStart = '0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0';

/**
 * The last three characters are the part and the number in two digits: part 2 of sample 7 ends in
 * 207. Part 0 is the booking as a whole.
 */
const guidOf = (number: number, part = 0) => `${guidStart}${part}${String(number).padStart(2, '0')}`;

/** `guid` may also be that of a part of a package. */
export function sampleOfGuid(guid: string): number | undefined {
  // Skips the digit of the part, so the guids of all parts lead to the same sample. A rest that is
  // no number gives NaN, which fails the comparison below, just as 0 does.
  const number = guid.toLowerCase().startsWith(guidStart) ? Number(guid.slice(guidStart.length + 1)) : 0;
  return number > 0 ? number : undefined;
}
/**
 * Accepts samples 1 to 99, as guids have two digits for the number: '4102810' gives 10. Other
 * texts give undefined.
 */
export function sampleOfNumber(text: string): number | undefined {
  const number = Number(text) - FIRST_NUMBER;
  return number > 0 && number < 100 ? number : undefined;
}

/**
 * Returns purchases of almost every kind: add-ons, the check-in, and seats, bags and a lounge for every traveller on
 * every flight.
 */
function everything(ways: PlannedWay[], travellers: number): Partial<Activity> {
  // Pairs each way with each traveller. Two ways and two travellers give segment and pax 0/0, 0/1,
  // 1/0 and 1/1.
  const places = Array.from({ length: ways.length * travellers }, (_, index) => ({
    segment: Math.floor(index / travellers),
    pax: index % travellers,
  }));
  // The amounts follow the list prices: three checked bags cost 45 + 60 + 85 = 190, and a lounge
  // costs 35 + 5 and a fee of 5. The seat letters cover travellers 0 and 1.
  return {
    services: [
      { code: INSURANCE, amount: 24 * travellers },
      { code: INSURANCE_UPGRADE, amount: 16 * travellers },
      { code: CHECK_IN, amount: 7.9 * travellers },
      { code: FLEXIBLE_TICKET, amount: 24 * travellers },
    ],
    checkedIn: { loads: 2 },
    seats: places.map((place) => ({
      ...place,
      number: `10${'AB'[place.pax]}`,
      amount: 12,
      status: 'Confirmed',
    })),
    bags: places.flatMap((place) => [
      { ...place, type: 'Checked', count: 3, amount: 190 },
      { ...place, type: 'CarryOn', count: 1, amount: 30 },
    ]),
    lounges: places.map((place) => ({
      ...place,
      text: `The Club ${ways[place.segment]!.route.slice(0, 3)}`,
      amount: 45,
    })),
  };
}

/**
 * The purchases of `everything` come last and replace the pending seat, while the products and the
 * cancellation stay. `cancelled` counts days back from today, so it is compared with undefined: 0
 * means today.
 */
function initialActivity({
  flight,
  pendingSeat,
  delayProtection,
  everythingBought,
  cancelled,
}: Sample): Activity {
  const seat = { segment: 0, pax: 0, amount: 0, status: 'Pending' as const };
  return {
    ...noActivity(),
    cancelledOn: cancelled === undefined ? undefined : `${dayAt('JFK', -cancelled)}T10:15:00`,
    products: delayProtection ? [{ category: 'SmartDelay', amount: 19 }] : [],
    seats: pendingSeat ? [{ ...seat, number: pendingSeat }] : [],
    ...(everythingBought && flight ? everything(flight.ways, parties[flight.party ?? 'two'].length) : {}),
  };
}

/**
 * `postpone` moves only `day`, so the return day of a car is moved separately. Without that the
 * rental would change its length and price. All ways move by the same number of days.
 */
function moved({ flight, hotel, car, taxi, ...row }: Sample, days: number): Sample {
  const postpone = <Plan extends { day: number }>(plan: Plan | undefined) =>
    plan && { ...plan, day: plan.day + days };
  return {
    ...row,
    flight: flight && { ...flight, ways: flight.ways.map((way) => postpone(way)!) },
    hotel: postpone(hotel),
    car: postpone(car && { ...car, until: car.until + days }),
    taxi: postpone(taxi),
  };
}

const home = {
  billingPhone: '1-3105550147',
  address1: '2200 Ocean Avenue',
  city: 'Santa Monica',
  state: 'CA',
  postalCode: '90405',
  country: 'US',
};

/**
 * Returns a sample trip for the requesting member. After the last sample they start again, two months later each time.
 */
export function sampleTrip(
  number: number,
  {
    email,
    dayOffset,
    changes = {},
  }: { email: string; dayOffset: number; changes?: Record<number, Partial<Sample>> },
): TripBooking {
  // Numbers start at 1, hence the shift before and after the remainder. With 20 rows, number 23
  // would be row 3 in turn 1, which is 60 days later.
  const place = ((number - 1) % rowCount) + 1;
  const turn = Math.floor((number - 1) / rowCount);
  // Changes are keyed by row and not by number, so they apply to each repetition. They are laid
  // over the row before it moves, so their days shift as well.
  const row = moved({ ...samples[place]!, ...changes[place] }, turn * 60 + dayOffset);
  const { flight, hotel, car, taxi, portal = 92, method = 'NewCard', state = 'ticketed' } = row;
  const { ratio } = currencyOf(portal);
  // Only a flight with a hotel is a package. Its own guid is then that of the flight part, and the
  // car gets a guid even if the row has none.
  const parts = flight &&
    hotel && { flight: guidOf(number, 1), hotel: guidOf(number, 2), car: guidOf(number, 3) };
  // Rows further down were booked earlier: row 3 starts from 33 days ago. A negative offset moves
  // the booking date back too, while a positive one moves only the trip.
  return {
    guid: parts ? parts.flight : guidOf(number),
    number: FIRST_NUMBER + number,
    portal,
    email,
    bookedOn: `${addDays(dayAt('JFK', -30 - place), Math.min(dayOffset, 0))}T10:00:00`,
    state,
    people: flight ? parties[flight.party ?? 'two'] : car || taxi ? parties.one : parties.two,
    flight: flight && sampleContract(number, flight, portal),
    hotel: hotel && stayOf(hotel, ratio),
    car: car && rentalOf(car, ratio),
    taxi: taxi && rideOf(taxi),
    parts,
    payment: { method, card: { cardType: 'VI', cardNumber: '1111' }, billing: home },
    provincialTax: 0,
    points: 0,
    row,
    activity: initialActivity(row),
  };
}
