import { WidgetResources as spanishTexts } from '../../../data/resources/es-us/WidgetResources';
import { WidgetResources as frenchTexts } from '../../../data/resources/fr-ca/WidgetResources';
import { getDiffernceInDays, getModifiedDateTime, TimeFormat } from './tripDates';

const evening = '2026-12-05T18:30:00';

test.each([
  ['', 'DEFAULT', ''],
  [0, 'DEFAULT', ''],
  ['some day', 'DEFAULT', ''],
  [evening, 'DEFAULT', 'Dec 5th 26'],
  ['2026-12-22T18:30:00', 'DEFAULT', 'Dec 22nd 26'],
  ['2026-12-12T18:30:00', 'DEFAULT', 'Dec 12th 26'],
  [evening, 'TRIPS_TAB_DAY_DATE_FORMAT', 'Sat, 5 Dec 2026'],
  [evening, 'TRIP_LISTING_AIR', "5 Dec'26"],
  ['2026-12-05', 'TRIP_CARD_DATE', 'Sat 5 Dec, 2026'],
  [evening, 'TRIP_CARD_TIME_V3', '06:30 pm'],
  [evening, 'TRIP_CARD_TIME_V2', '06:30 PM'],
  ['07:15', 'TRIP_CARD_TIME', '07:15 am'],
  ['9:05 PM', 'TRIP_CARD_TIME', '09:05 pm'],
  ['12:05 am', 'TRIP_CARD_TIME', '12:05 am'],
  ['18:30', 'TRIP_CARD_TIME', '06:30 pm'],
] as const)('%p in the format %s is shown as %p', (value, format, shown) => {
  expect(getModifiedDateTime(value, TimeFormat[format])).toBe(shown);
});

test.each([
  ['fr-ca', frenchTexts, 'TRIP_CARD_DATE', 'dim. 14 mars 2027'],
  ['es-us', spanishTexts, 'TRIP_CARD_DATE', 'dom 14 mar 2027'],
  ['fr-ca', frenchTexts, 'TRIP_CARD_V2_DATETIME_FORMAT', '2\u00a0h\u00a030, 14 mars'],
] as const)('dates are written in the language of the culture %s', (culture, texts, format, shown) => {
  const before = { culture: globalThis.culture, iLn: globalThis.iLn };
  Object.assign(globalThis, { culture, iLn: { ...before.iLn, WidgetResources: texts } });
  expect(getModifiedDateTime('2027-03-14T02:30:00', TimeFormat[format])).toBe(shown);
  Object.assign(globalThis, before);
});

test('a time that daylight saving skips on this device is shown unchanged', () => {
  // Tests run in the time zone of Los Angeles, where 02:30 does not exist on that day.
  expect(getModifiedDateTime('2027-03-14T02:30:00', TimeFormat.TRIP_CARD_TIME_V2)).toBe('02:30 AM');
});

test.each([
  ['2026-12-01T00:00:00', '2026-12-02T23:00:00', 1],
  ['2026-12-02T00:00:00', '2026-12-01T00:00:00', 0],
  ['Fri 18 Dec, 2026', 'Sun 20 Dec, 2026', 2],
  ['soon', '2026-12-01T00:00:00', 0],
])('from %s to %s is %p days', (from, to, days) => {
  expect(getDiffernceInDays(from, to)).toBe(days);
});
