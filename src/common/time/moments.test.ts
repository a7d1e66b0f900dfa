/*
 * Tests how dates, times and durations are written for travellers in English, French and Spanish.
 * `readIn` switches the global culture together with the matching texts, because the functions
 * take the order of the parts from the one and the names from the other. Both are read at each
 * call, so a test can change language halfway, and the hook restores them afterwards.
 */
import { WidgetResources as spanishTexts } from '../../data/resources/es-us/WidgetResources';
import { WidgetResources as frenchTexts } from '../../data/resources/fr-ca/WidgetResources';
import { withFullStop } from '../text/language';
import { splitYear, writeClock, writeDate, writeDays, writeDuration, writeMask } from './moments';
import { readWallClock } from './wallClock';

/**
 * Captured while the module loads, before `readIn` replaces anything. The English texts come from
 * here too.
 */
const before = { culture: globalThis.culture, iLn: globalThis.iLn };
const texts = { 'en-US': before.iLn?.WidgetResources, 'fr-CA': frenchTexts, 'es-US': spanishTexts };
type Culture = keyof typeof texts;

const readIn = (culture: Culture) =>
  Object.assign(globalThis, { culture, iLn: { ...before.iLn, WidgetResources: texts[culture] } });
afterEach(() => void Object.assign(globalThis, before));

/**
 * Times and durations contain non-breaking spaces, which would look the same as ordinary ones in
 * the expected texts but not be equal.
 */
const plain = (text: string) => text.replaceAll('\u00a0', ' ');

// The first of the month brings out "1er" and "1st". French and Spanish take from the pattern only
// which parts to show: "MM/DD" gets a short month name and "YY" a full year. A time that begins
// the pattern stays in front.
test.each([
  ['MMM DD, YYYY', 'May 01, 2027', '1er mai 2027', '1 may 2027'],
  ['ddd, MMM DD', 'Sat, May 01', 'sam. 1er mai', 'sáb 1 may'],
  ["D MMM'YY", "1 May'27", '1er mai 2027', '1 may 2027'],
  ['MMM Do YY', 'May 1st 27', '1er mai 2027', '1 may 2027'],
  ['hh:mm a', '06:05 pm', '18 h 05', '06:05 pm'],
  ['D MMM, YYYY, hh:mm A', '1 May, 2027, 06:05 PM', '1er mai 2027, 18 h 05', '1 may 2027, 06:05 PM'],
  ['hh:mm A, MMM D', '06:05 PM, May 1', '18 h 05, 1er mai', '06:05 PM, 1 may'],
  ['dddd, MMMM D, YYYY', 'Saturday, May 1, 2027', 'samedi 1er mai 2027', 'sábado 1 de mayo de 2027'],
  ['MM/DD', '05/01', '1er mai', '1 may'],
  ['h a', '6 pm', '18 h', '6 pm'],
  ['YYYY', '2027', '2027', '2027'],
])(
  'a date in the format "%s" is written as "%s", in French as "%s", in Spanish as "%s"',
  (pattern, english, french, spanish) => {
    const cultures: Culture[] = ['en-US', 'fr-CA', 'es-US'];
    const shown = cultures.map((culture) => {
      readIn(culture);
      return plain(writeClock(readWallClock('2027-05-01T18:05:00'), pattern));
    });
    expect(shown).toEqual([english, french, spanish]);
  },
);

test('an invalid or missing date is written as an empty text', () => {
  expect([writeDate(undefined, 'YYYY'), writeDate(new Date('soon'), 'YYYY')]).toEqual(['', '']);
});

test.each([
  ['May 01, 2027', ['May 01', ', 2027']],
  ['1 may 2027', ['1 may', ' 2027']],
  ['May 01', ['May 01', '']],
])('the year is split off from the date "%s"', (date, parts) => {
  // The comma belongs to the year, so that the two parts joined give the original date.
  expect(splitYear(date)).toEqual(parts);
});

test('dates that the services write in English are translated to French and Spanish', () => {
  // "Any 2" has the shape of a date but names no month, so it stays. "Feb 29" works because
  // `writeDays` places the day in 2000, a leap year.
  const written = ['Jan 2 - May 10', 'Feb 29', 'Any 2 days'];
  expect(written.map(writeDays)).toEqual(written);
  readIn('fr-CA');
  expect(written.map(writeDays)).toEqual(['2 janv. - 10 mai', '29 févr.', 'Any 2 days']);
  readIn('es-US');
  expect(written.map(writeDays)).toEqual(['2 ene - 10 may', '29 feb', 'Any 2 days']);
});

test('a sentence that ends with an abbreviated month gets no second full stop', () => {
  // A function, so that the date is written again after the language changes.
  const sentence = () => withFullStop(writeDays('May 3 - Jan 10'));
  expect(sentence()).toBe('May 3 - Jan 10.');
  readIn('fr-CA');
  expect(sentence()).toBe('3 mai - 10 janv.');
});

// French turns days into hours: 1 day and 2 hours are 26. A text that is not a duration is
// returned unchanged.
test.each([
  ['5h 31m', '5 h 31'],
  ['1d 2h 5m', '26 h 05'],
  ['2h ', '2 h'],
  ['45m', '45 min'],
  ['', ''],
  ['a while', 'a while'],
])('the duration "%s" is written as "%s" in French', (english, french) => {
  expect(writeDuration(english)).toBe(english);
  readIn('fr-CA');
  expect(plain(writeDuration(english))).toBe(french);
});

test("the date mask uses the letters of the traveller's language", () => {
  const cultures: Culture[] = ['en-US', 'fr-CA', 'es-US'];
  const shown = cultures.map((culture) => {
    readIn(culture);
    return writeMask('MM/DD/YYYY');
  });
  expect(shown).toEqual(['MM/DD/YYYY', 'MM/JJ/AAAA', 'MM/DD/AAAA']);
});
