import { day, flight, party, searchForm } from '../../../test/searchForm';
import { validateHotelTravelers } from '../fields/searchChecks';
import { createBooingDotComDeeplink } from './partnerHotelLinks';
import { createHotelCarDeeplink, createHotelDeeplink, createHotelDeeplinkFromFSD } from './siteHotelLinks';

const segments = [
  {
    originText: 'Trinidad & Tobago',
    date: day('2025-07-09'),
    item: { Code: 'POS', HotelLocationID: 77, Type: 'City', Source: 'ZIP_CODES' },
  },
  { date: day('2025-07-12') },
];
const family = { adults: 2, child: 2, childAge: [7, 4] };
const couple = { adults: 2, child: 0, childAge: [] };
const partner = () => globalThis.torvikSetting.ApplicationSettings.HotelWhiteLableSearchURL!;

test("the partner's hotel link escapes the place name and lists every child's age", () => {
  expect(createBooingDotComDeeplink(segments, [family, couple])).toBe(
    `${partner()}Trinidad%20%26%20Tobago&checkin_month=7&checkin_monthday=9&checkin_year=2025` +
      '&checkout_month=7&checkout_monthday=12&checkout_year=2025&group_adults=4&group_children=2&age=7&age=4' +
      '&no_rooms=2&Source=Home_Widget',
  );
  expect(createBooingDotComDeeplink([], [couple])).toBe('');
  expect(createBooingDotComDeeplink(segments, [{ adults: 2, child: 0 } as never])).toBe('');
});

test('a flight without a return gets a hotel link for two nights', () => {
  const form = searchForm({
    segments: [flight('JFK', 'LAX', '2025-07-30')],
    travelers: party({ seniors: 1, child: 1, infantsOnLap: 1, childAge: [6] }),
  });
  expect(createHotelDeeplinkFromFSD(form)).toContain(
    '&checkout_month=8&checkout_monthday=1&checkout_year=2025&group_adults=2&group_children=2&age=6&age=1&no_rooms=1&',
  );
});

test('hotel links number children from 1, package links from 0', () => {
  expect(createHotelDeeplink(segments, [family])).toBe(
    '&R1=A2Ch2c1-7c2-4&ht=1&fromDt=07/09/2025&toDt=07/12/2025&ad=2&childs=2&rooms=1&hotelName=&rating=0&dest=77' +
      '&Source=Home_Widget&locSource=ZIP_CODES',
  );
  expect(createHotelCarDeeplink(segments, [family])).toContain(
    '&R1=A2S0Ch2c0-7c1-4&rt=1&fromDt=07/09/2025&toDt=07/12/2025&hotelName=&rating=0&to=77|City|ZIP_CODES',
  );
});

test.each([
  [2, false, [], false],
  [3, false, [expect.any(String)], true],
  [3, true, [], true],
])(
  'a hotel search validates %i rooms of four guests, with redirection to the group travel pages: %s',
  (count, redirects, error, isGroupTravel) => {
    globalThis.torvikSetting.ApplicationSettings.isGroupTravelRedirection = redirects;
    const rooms = Array.from({ length: count }, () => family);
    expect(validateHotelTravelers(rooms)).toEqual({ error, isGroupTravel });
  },
);
