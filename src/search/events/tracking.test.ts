/*
 * Checks the attributes derived from searches, the logging of link clicks and the assignment to
 * experiments. Dates are computed from today, so the expected lead times hold on whatever day the
 * tests run. The experiment tests replace the global SDK and use fake timers, so the start-up wait
 * takes no real time.
 */
import { addDays, formatDate, todayStamp } from '../../common/time/dates';
import type { FlightSearchDetails } from '../../flight/store/types';
import { assignToTest } from './assignToTest';
import { formatTrackingAttribute, getFamiltyType, getleadDaysAndWeeks, trackLinkClicked } from './tracking';

const party = (adults = 0, seniors = 0, child = 0, infantsOnLap = 0, infantsOnSeat = 0) => ({
  adults,
  seniors,
  child,
  infantsOnLap,
  infantsOnSeat,
});

// The last row leaves out all counts but the adults. The rule for "Solo" needs a known number of
// seniors, so that row falls through to "Solo Adult", while a complete party of one adult is
// "Solo". A total of 2 without any counted traveler matches no rule.
test.each([
  ['Solo', 1, party(1)],
  ['Couple', 2, party(2)],
  ['Small Group', 3, party(3)],
  ['Large Group', 5, party(5)],
  ['Family', 3, party(2, 0, 1)],
  ['Senior', 2, party(0, 2)],
  ['', 0, party()],
  ['', 2, party()],
  ['Solo Adult', 1, { adults: 1 }],
])('the family type is "%s" for a group of %i', (type, total, travelers) => {
  expect(getFamiltyType(total, travelers)).toBe(type);
});

// Weeks are rounded to the nearest whole number: 10 / 7 is about 1.43 and gives 1, while 11 / 7 is
// about 1.57 and gives 2.
test.each([
  [0, '0'],
  [10, '1'],
  [11, '2'],
])('a trip in %i days counts as %s weeks ahead', (days, weeks) => {
  expect(getleadDaysAndWeeks(addDays(todayStamp(), days))).toEqual({ lead_days: days, lead_weeks: weeks });
});

test('the tracking attributes of a flight search describe the trip, the party and the member', () => {
  const date = addDays(todayStamp(), 10);
  const search = {
    segments: [
      { origin: 'JFK', destination: 'LHR', originCountoryCode: 'US', destinationCountoryCode: 'GB', date },
    ],
    travelers: party(1, 0, 1),
    serviceClass: 5,
    tripType: 'ONEWAYTRIP',
  } as unknown as FlightSearchDetails;
  expect(
    formatTrackingAttribute('flight', search, { loyaltyData: { CurrentTierStatus: 'Gold' } }),
  ).toMatchObject({
    flight_class: 'Premium Economy',
    travel_start_date: formatDate(date, 'mm/dd/yyyy'),
    travel_end_date: '',
    guest_count: 2,
    ond: 'JFK - LHR',
    ond_country: 'US - GB',
    family_type: 'Family',
    user_login: 'LoggedIn',
    user_tier: 'Gold',
    currency: 'USD',
  });
});

test('the tracking attributes of hotel, car and package searches describe the party', () => {
  const rooms = [{ adults: 2 }, { adults: 2 }];
  expect(formatTrackingAttribute('hotel', { rooms })).toMatchObject({
    room_count: 2,
    guest_count: 4,
    family_type: 'Small Group',
  });
  // A car search knows only a total, and "Couple" needs two counted adults, so the type stays
  // empty.
  expect(formatTrackingAttribute('car', { traveller: 2 })).toMatchObject({ guest_count: 2, family_type: '' });
  const travelers = [{ adult: 2, senior: 0, children: 1, infantsonlap: 0, infantsonseat: 0 }];
  expect(formatTrackingAttribute('vacation', { travelers, from: 'JFK' })).toMatchObject({
    guest_count: 3,
    ond: 'JFK',
    family_type: 'Family',
  });
  // An empty product has no builder, and a user object without fields counts as logged out.
  expect(formatTrackingAttribute('', {}, {})).toEqual({
    user_login: 'NotloggedIn',
    user_tier: '',
    currency: 'USD',
  });
});

test("a link click is logged with the link's title, without spaces and special characters", () => {
  const log = (globalThis.AnalyticsServiceLogEvent = jest.fn());
  trackLinkClicked({ target: { title: "Today's Deals (New) & More", href: '/deals' } }, 'home');
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ Action: 'todaysdealsnewmore_clicked' }));
});

describe('experiments', () => {
  const logEvent = jest.fn();
  const assign = jest.fn(async () => ({ variation: 'variation1' }));
  beforeEach(() => {
    jest.useFakeTimers();
    // Clears the recorded calls but keeps the implementations, so `assign` still answers with its
    // variation in the next test.
    jest.clearAllMocks();
  });
  afterEach(() => jest.useRealTimers());

  test('a ready SDK assigns the variant at once, and the assignment is logged', async () => {
    globalThis.Ombrix = { isInitialized: () => true, assignToTest: assign, logEvent };
    expect(await assignToTest('calendar', 'control')).toBe('variation1');
    expect(assign).toHaveBeenCalledWith('calendar', 'control', '0');
    expect(logEvent.mock.calls).toEqual([['assigned_calendar_variation1']]);
  });

  test('an SDK that is not ready is asked after two seconds, and a missing one gives no variant', async () => {
    globalThis.Ombrix = { isInitialized: () => false, assignToTest: assign, logEvent };
    const asked = assignToTest('calendar');
    // The async variant also lets pending promise callbacks run. Stopping at 1999 ms and then
    // adding 1 ms pins the wait to exactly 2000 ms.
    await jest.advanceTimersByTimeAsync(1999);
    expect(assign).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(await asked).toBe('variation1');

    globalThis.Ombrix = undefined;
    const missing = assignToTest('calendar');
    await jest.advanceTimersByTimeAsync(2000);
    expect(await missing).toBeUndefined();
    // The one call comes from the first request; without an SDK nothing is logged.
    expect(logEvent).toHaveBeenCalledTimes(1);
  });
});
