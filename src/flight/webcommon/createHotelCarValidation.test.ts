import { addDays, todayStamp } from '../../common/dates';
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
  ['30 nights from today', 'HOTEL', hotel(0, 30), []],
  ['31 nights', 'HOTEL', hotel(1, 32), [expect.stringContaining('greater than 30 days')]],
  ['no night', 'HOTEL', hotel(1, 1), [expect.stringContaining('minimum of 1 Day Hotel Stay')]],
  [
    'no dates',
    'HOTEL',
    hotel(null, null),
    ["Check-In Date can't be left blank!", "Check-Out Date can't be left blank!"],
  ],
  ['yesterday', 'HOTEL', hotel(-1, 2), ['Please select a valid depart date!']],
  ['a name with a sign', 'HOTEL', hotel(1, 2, { hotelName: 'Sea & Sun' }), ['Invalid Hotel Name!']],
  ['a plain name', 'HOTEL', hotel(1, 2, { hotelName: 'Sea, Sun?' }), []],
  ['half an hour', 'CAR', car([1, 1], ['1000A', '1030A']), []],
  ['noon after morning', 'CAR', car([1, 1], ['1130A', '1200P']), []],
  ['no time at all', 'CAR', car([1, 1], ['1000A', '1000A']), dropOff],
  ['an unknown drop-off time', 'CAR', car([1, 1], ['1000A', '']), dropOff],
  ['another day', 'CAR', car([1, 2], ['1000A', '0900A']), []],
  [
    'no drop-off place, and so no check of the times',
    'CAR',
    car([1, 1], ['1000A', '1000A'], { isSame: false }),
    ["Drop-Off Location can't be left blank!"],
  ],
  [
    'an airport transfer back on the same day',
    'CAR',
    car([1, 1], ['1000A', '1100A'], { carServiceType: 'AT', isRoundTripAT: true }),
    ['Pick up and Return cannot be on the same day.'],
  ],
  [
    'an airport transfer one way, next year',
    'CAR',
    { segments: [{ originText: '1', date: day(400) }, {}], carServiceType: 'AT' },
    [],
  ],
])('%s (%s)', (_, type, search, errors) => {
  expect(create().validateSearchParams(type, search)).toEqual({ initiateSearch: !errors.length, errors });
});

test('new texts replace the defaults of one instance, missing ones do not', () => {
  const validation = create();
  validation.setHotelValidationMessages({ emptyDepart: 'Where to?' });
  const search = { segments: [{ date: null }] };
  expect(validation.validateSegments('HOTEL', search)).toEqual([
    'Where to?',
    "Check-In Date can't be left blank!",
  ]);
  expect(create().validateSegments('HOTEL', search)[0]).toBe("Destination can't be left blank!");
});
