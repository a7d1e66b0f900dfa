import {
  getFormattedTime,
  getSecondsFromTime,
  getTimeString,
  type TimeWindow,
  updateTimeAsSearch,
} from './dayTimes';

const DAY: TimeWindow = ['05:10:00', '22:45:00'];

/** What each part of the day sends; "-" for one that cannot be chosen, "*" behind one that is. */
const sent = (all: TimeWindow, chosen: TimeWindow) =>
  updateTimeAsSearch(all, chosen).map((zone) =>
    zone.isEnable ? `${zone.actualTimeIn}-${zone.actualTimeOut}${zone.isSelected ? '*' : ''}` : '-',
  );

test.each<[string, TimeWindow, TimeWindow, string[]]>([
  [
    'all flights, cut at the first and the last',
    DAY,
    DAY,
    ['05:10:00-05:59', '06:00-11:59', '12:00-17:59', '18:00-22:45:00'],
  ],
  [
    'the zones that a choice touches',
    ['00:10:00', '23:50:00'],
    ['05:00:00', '13:00'],
    ['05:00:00-05:59*', '06:00-11:59*', '12:00-13:00*', '18:00-23:59'],
  ],
  [
    'none for a choice within one zone',
    DAY,
    ['07:00:00', '08:00:00'],
    ['00:00-05:59', '06:00-11:59', '12:00-17:59', '18:00-23:59'],
  ],
  [
    'nothing to choose within one zone',
    ['07:00:00', '10:30:00'],
    ['07:00:00', '10:30:00'],
    ['-', '-', '-', '-'],
  ],
])('the parts of the day offer %s', (_, all, chosen, expected) => {
  expect(sent(all, chosen)).toEqual(expected);
});

test('writes times of day for travellers and for the service', () => {
  const seconds = ['00:00:00', '05:59:00', '12:34:56', '23:59:59'].map(getSecondsFromTime);
  expect(seconds.map(getFormattedTime)).toEqual(['12:00 am', '05:59 am', '12:34 pm', '11:59 pm']);
  expect(getFormattedTime(86_400)).toBe('12:00 am');
  expect([...seconds, 86_400].map(getTimeString)).toEqual(['00:00', '05:59', '12:34', '23:59', '00:00']);
});
