import {
  getFormattedTime,
  getSecondsFromTime,
  getTimeString,
  type TimeWindow,
  updateTimeAsSearch,
} from './dayTimes';

const DAY: TimeWindow = ['05:10:00', '22:45:00'];

/** Returns what each part of the day sends: "-" if it cannot be chosen, with "*" at the end if it is chosen. */
const sent = (all: TimeWindow, chosen: TimeWindow) =>
  updateTimeAsSearch(all, chosen).map((zone) =>
    zone.isEnable ? `${zone.actualTimeIn}-${zone.actualTimeOut}${zone.isSelected ? '*' : ''}` : '-',
  );

test.each<[string, TimeWindow, TimeWindow, string[]]>([
  [
    'starts at the first flight and ends at the last one',
    DAY,
    DAY,
    ['05:10:00-05:59', '06:00-11:59', '12:00-17:59', '18:00-22:45:00'],
  ],
  [
    'selects all parts that the chosen times touch',
    ['00:10:00', '23:50:00'],
    ['05:00:00', '13:00'],
    ['05:00:00-05:59*', '06:00-11:59*', '12:00-13:00*', '18:00-23:59'],
  ],
  [
    'selects no part if the chosen times lie within one',
    DAY,
    ['07:00:00', '08:00:00'],
    ['00:00-05:59', '06:00-11:59', '12:00-17:59', '18:00-23:59'],
  ],
  [
    'is disabled if all flights leave in the same part',
    ['07:00:00', '10:30:00'],
    ['07:00:00', '10:30:00'],
    ['-', '-', '-', '-'],
  ],
])('the filter for parts of the day %s', (_, all, chosen, expected) => {
  expect(sent(all, chosen)).toEqual(expected);
});

test('times of day are written for the traveller and for the service', () => {
  const seconds = ['00:00:00', '05:59:00', '12:34:56', '23:59:59'].map(getSecondsFromTime);
  expect(seconds.map(getFormattedTime)).toEqual(['12:00 am', '05:59 am', '12:34 pm', '11:59 pm']);
  expect(getFormattedTime(86_400)).toBe('12:00 am');
  expect([...seconds, 86_400].map(getTimeString)).toEqual(['00:00', '05:59', '12:34', '23:59', '00:00']);
});
