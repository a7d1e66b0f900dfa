import { addDays, todayStamp } from '../../common/time/dates';
import { createSearchParamsValidation, type SearchParams } from './createHotelCarValidation';

const day = (days: number) => addDays(todayStamp(), days);
const place = { originText: 'Las Vegas', origin: 'LAS' };
const create = () => createSearchParamsValidation({ airportTransfer: true, needsNight: true });

const hotel = (from: number | null, to: number | null, more: Partial<SearchParams> = {}): SearchParams => ({
  segments: [{ ...place, date: from === null ? null : day(from) }, { date: to === null ? null : day(to) }],
  ...more,
});
const car = (
  days: [number, number],
  times: [string, string],
  more: Partial<SearchParams> = {},
): SearchParams => ({
  segments: [
    { ...place, date: day(days[0]), time: times[0] },
    { date: day(days[1]), time: times[1] },
  ],
  ...more,
});

const dropOff = ['Drop-off time can not be same or before pick-up time!'];

test.each<[string, 'HOTEL' | 'CAR', SearchParams, string[]]>([
  ['a stay of 30 nights from today', 'HOTEL', hotel(0, 30), []],
  ['a stay of 31 nights', 'HOTEL', hotel(1, 32), [expect.stringContaining('greater than 30 days')]],
  ['a stay without a night', 'HOTEL', hotel(1, 1), [expect.stringContaining('minimum of 1 Day Hotel Stay')]],
  [
    'no dates',
    'HOTEL',
    hotel(null, null),
    ["Check-In Date can't be left blank!", "Check-Out Date can't be left blank!"],
  ],
  ['check-in yesterday', 'HOTEL', hotel(-1, 2), ['Please select a valid depart date!']],
  [
    'a hotel name with an ampersand',
    'HOTEL',
    hotel(1, 2, { hotelName: 'Sea & Sun' }),
    ['Invalid Hotel Name!'],
  ],
  ['a hotel name with a comma and a question mark', 'HOTEL', hotel(1, 2, { hotelName: 'Sea, Sun?' }), []],
  ['drop-off half an hour after pick-up', 'CAR', car([1, 1], ['1000A', '1030A']), []],
  ['drop-off at noon after a morning pick-up', 'CAR', car([1, 1], ['1130A', '1200P']), []],
  ['drop-off at the time of the pick-up', 'CAR', car([1, 1], ['1000A', '1000A']), dropOff],
  ['an unknown drop-off time', 'CAR', car([1, 1], ['1000A', '']), dropOff],
  ['drop-off on the next day', 'CAR', car([1, 2], ['1000A', '0900A']), []],
  [
    'no drop-off place, so the times are not checked',
    'CAR',
    car([1, 1], ['1000A', '1000A'], { isSame: false }),
    ["Drop-Off Location can't be left blank!"],
  ],
  [
    'an airport transfer with its return on the same day',
    'CAR',
    car([1, 1], ['1000A', '1100A'], { carServiceType: 'AT', isRoundTripAT: true }),
    ['Pick up and Return cannot be on the same day.'],
  ],
  [
    'a one-way airport transfer next year',
    'CAR',
    { segments: [{ originText: '1', date: day(400) }, {}], carServiceType: 'AT' },
    [],
  ],
])('a hotel or car search is validated: %s (%s)', (_, type, search, errors) => {
  expect(create().validateSearchParams(type, search)).toEqual({ initiateSearch: !errors.length, errors });
});

test('custom validation messages replace only the given defaults, and only in that instance', () => {
  const validation = create();
  validation.setHotelValidationMessages({ emptyDepart: 'Where to?' });
  const search = { segments: [{ date: null }] };
  expect(validation.validateSegments('HOTEL', search)).toEqual([
    'Where to?',
    "Check-In Date can't be left blank!",
  ]);
  expect(create().validateSegments('HOTEL', search)[0]).toBe("Destination can't be left blank!");
});
