/*
 * Tests the traveller, card and billing checks through the object that createPaymentValidation
 * returns. The clock stands at noon on 15 January 2024 and the shared fare departs on 5 and 20
 * March, and the dates in the cases sit close to these limits. Many expected texts are read from
 * the same message table that the checks use, so rewording a default does not break them. The test
 * of custom texts builds its own table, since forced texts in the shared one would leak into other
 * tests.
 */
import { EMAIL_REGEX } from '../../../common/tables/patterns';
import type { Fare, Traveler } from './bookingRecords';
import { createPaymentMessages } from './createPaymentMessages';
import { createPaymentValidation } from './createPaymentValidation';

const messages = createPaymentMessages();
const check = createPaymentValidation({ messages, emailRegex: EMAIL_REGEX });
const { cardValidation, billingValidation, travelerValidation } = messages.globalPaymentMessage;

/**
 * Neighbouring ranges share their limit because a traveller who reaches it on a day of travel is
 * still within the range.
 */
const ageRules = [
  { paxType: 'ADULT', minAge: 16, maxAge: 65 },
  { paxType: 'CHILD', minAge: 2, maxAge: 12 },
  { paxType: 'INFANTINLAP', minAge: 0, maxAge: 2 },
];
/**
 * Makes one trip with a single flight for each day. The time of 10:30 shows that ages are compared
 * by day: a birthday at midnight must not count as earlier than the flight of that day.
 */
const flying = (...days: string[]): Fare => ({
  trips: days.map((day) => ({ ListOfFlight: [{ departDate: `${day}T10:30:00` }] })),
});
const fare = flying('2024-03-05', '2024-03-20');

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 0, 15, 12) });
  // Built anew for each test, because one test changes the flag in it.
  globalThis.torvikSetting = {
    ApplicationSettings: { EnableSearchWidgetUMNR: false },
  } as typeof torvikSetting;
});
afterEach(() => jest.useRealTimers());

/**
 * Aged 43 on both travel days, so within the adult limits.
 */
const adult: Traveler = { FirstName: 'Ann', LastName: 'Lee', BirthDate: '05/27/1980', PaxType: 'ADULT' };
const born = (birthYear: string, birthMonth: string, birthDay: string, PaxType = 'ADULT'): Traveler => ({
  birthDay,
  birthMonth,
  birthYear,
  PaxType,
});
/**
 * An impossible date is reported at the day input, even if day, month and year are each acceptable
 * alone.
 */
const dayMessage = 'Please provide Valid <b>Day of Date Of Birth</b> for traveler #1';

describe('traveller validation', () => {
  // Fields that a traveller lacks are not reported, so each case gives only what it tests.
  // "Annnnna" has five equal letters in a row, while "Aaaaa" has only four because the capital
  // differs. 1900 is divisible by 100 but not by 400, so its February has 28 days.
  test.each<[string, Traveler, string[]]>([
    [
      'a first name with one letter',
      { FirstName: 'A' },
      [
        'Please provide valid <b>First Name</b> for traveler #1(containing only alphabets and at least 2 characters long).',
      ],
    ],
    [
      'a letter repeated five times in the last name',
      { LastName: 'Annnnna' },
      ['Please provide valid <b>Last Name</b> for traveler #1.'],
    ],
    ['a repeated letter after a capital one', { LastName: 'Aaaaa' }, []],
    [
      'no date of birth',
      { BirthDate: '', PaxType: '<i>' },
      [travelerValidation.dateOfBirthVal.replace('#paxType# ##order#', '&lt;i&gt; #1')],
    ],
    ['a hyphen in the email domain', { PaxEmail: 'ann@air-line.com' }, []],
    ['31 April as date of birth', born('1990', '4', '31'), [dayMessage]],
    ['29 February 1900 as date of birth', born('1900', '2', '29'), [dayMessage]],
    ['29 February in a leap year as date of birth', born('1980', '2', '29'), []],
    [
      'a year of birth in the future',
      born('2025', '1', '1'),
      [travelerValidation.valBirthYearFuture.replace('##order#', '#1')],
    ],
  ])('the details of a traveller are validated: %s', (_, traveler, expected) => {
    // The first run must not affect the second one.
    for (let run = 0; run < 2; run += 1) {
      expect(check.validateOneTraveler(traveler, 0, [traveler], fare, ageRules)).toEqual(expected);
    }
  });

  // The child must be at least 2 on 5 March and at most 12 on 20 March. Born on 6 March 2022, it
  // turns 2 a day after the departure and is too young, although old enough for the return. Born
  // on 10 March 2012, it is past 12 by the return.
  test.each([
    ['second birthday on the day of departure', '03/05/2022', ''],
    [
      'second birthday one day after the departure',
      '03/06/2022',
      '<b>Age of Child </b>(Traveler 2 ), on departure date, should be greater than 2 years',
    ],
    ['twelfth birthday on the day of the return', '03/20/2012', ''],
    [
      'twelfth birthday before the return',
      '03/10/2012',
      '<b>Age of Child </b>(Traveler 2 ), on departure date, should be less than 12 years',
    ],
  ])("a child's age is validated for the dates of the trip: %s", (_, BirthDate, expected) => {
    const child = { BirthDate, PaxType: 'CHILD' };
    // Position 1 appears as "Traveler 2" in the message, since positions count from 0.
    expect(check.validateTravelers(1, [adult, child], 'BirthDate', BirthDate, fare, ageRules)).toBe(expected);
  });

  // Born on 4 March 2008, a traveller turns 16 one day before the departure, which is enough. A
  // traveller of 15 is refused beside one of 17 but accepted beside one born in 1990, so the
  // companion must be an adult.
  test.each([
    ['a traveller aged 17', ['2007-01-01'], false, false],
    ['a traveller aged 15', ['2009-01-01'], false, true],
    ['travellers aged 17 and 16', ['2007-01-01', '2008-03-04'], false, false],
    ['travellers aged 17 and 15', ['2007-01-01', '2009-01-01'], false, true],
    ['an adult with a child', ['1990-01-01', '2015-01-01'], false, false],
    ['a traveller aged 15 with minors permitted', ['2009-01-01'], true, false],
    ['no travellers', [], false, false],
  ])(
    'unaccompanied travellers must be past 16 unless minors may travel alone: %s',
    (_, births, mayTravelAlone, isRefused) => {
      globalThis.torvikSetting.ApplicationSettings.EnableSearchWidgetUMNR = mayTravelAlone;
      // The time makes the text a local midnight; JavaScript reads a bare ISO date as UTC, which
      // can shift the day.
      const travelers = births.map((day) => ({ BirthDate: `${day}T00:00:00` }));
      // Without age rules no age message can mix with the one under test.
      const found = check.validateAllTravelers(travelers, fare, []);
      expect(found).toEqual(isRefused ? [travelerValidation.validTravelerMessage] : []);
    },
  );

  test('duplicate traveller names are reported once, and different titles make names different', () => {
    const named = (Title: string) => ({ ...adult, Title });
    const all = (...titles: string[]) => check.validateAllTravelers(titles.map(named), fare, ageRules);
    // Three equal names make several matching pairs but must give one message.
    expect(all('Mr', 'Mr', 'Mr')).toEqual([travelerValidation.validDuplicateTravelerName]);
    expect(all('Mr', 'Dr')).toEqual([]);
  });

  test('each lap infant must be associated with a different adult', () => {
    const lap = (AssociatedOrderId: number) => ({ PaxType: 'INFANTINLAP', AssociatedOrderId });
    const of = (...infants: Traveler[]) =>
      infants.map((infant, index) =>
        check.validateOneTraveler(infant, index + 1, [adult, ...infants], fare, []),
      );
    expect(of(lap(-1))).toEqual([['Traveler #2  must be associated with a adult or senior traveler.']]);
    expect(of(lap(1), lap(2))).toEqual([[], []]);
    const taken = [travelerValidation.validAssociateLapSameTraveler];
    // Both infants that share the adult are reported, not just the later one.
    expect(of(lap(1), lap(1))).toEqual([taken, taken]);
  });

  test('passport dates are checked against the birth date, today and the return date', () => {
    // The final argument turns the passport checks on; the earlier cases omit it and get no
    // passport messages.
    const check1 = (passportDetail?: Traveler['passportDetail']) =>
      check.validateOneTraveler({ ...adult, passportDetail }, 0, [adult], fare, ageRules, true);
    expect(check1()).toHaveLength(4);
    // Both dates are the closest ones allowed: issued the day before today, and expiring the day
    // after the return on 20 March.
    const good = {
      passportNumber: 'X1',
      issueDate: '01/14/2024',
      expiryDate: '2024-03-21',
      issueCountry: 'US',
    };
    expect(check1(good)).toEqual([]);
    // Issued tomorrow, and expiring on the day of the return itself, which is already too early.
    expect(check1({ ...good, issueDate: '01/16/2024', expiryDate: '2024-03-20' })).toEqual([
      travelerValidation.validPassportIssueDate.replace('##order#', '#1'),
      travelerValidation.validPassportExpiryDate.replace('##order#', '#1'),
    ]);
    // One day before the traveller's birth on 27 May 1980.
    expect(check1({ ...good, issueDate: '05/26/1980' })).toEqual([
      travelerValidation.ValidIssueDateWithDOB.replace('##order#', '#1'),
    ]);
  });
});

describe('card validation', () => {
  const expiry = (text: string) => text.replace('#minexpirydate#', 'Jan, 2024');
  const visa = '4111 1111 1111 1111';

  // "2024-01-15" is midnight and so already past at noon, and "2044-01-16" lies just beyond the 20
  // years. Month "0" has its own message when the month is checked, but checking the year compares
  // it with January and finds a past month. "JoLee" is long enough but is no first and last name,
  // while "Anna+Lee" passes.
  test.each<[field: string, value: string | undefined, rest: object, expected: string]>([
    ['cardNumber', ' ', {}, cardValidation.valCardNumber],
    ['cardNumber', '4111 1111 1111 1112', {}, cardValidation.valReqCardNumber],
    ['cardNumber', visa, {}, ''],
    ['cvvNumber', '123', { cardType: 'AX' }, cardValidation.valCVVNumber],
    ['cvvNumber', '1234', { cardType: 'AX' }, ''],
    ['cvvNumber', '1234', { cardType: 'VI' }, cardValidation.valCVVNumber],
    ['cvvNumber', '', { cardType: 'VI' }, cardValidation.valReqCVVNumber],
    ['cvvNumber', '', { cardType: 'UP' }, ''],
    ['cvvNumber', undefined, { cardType: 'AX' }, ''],
    ['accountHolder', 'A B', {}, cardValidation.valMinCardHolderName],
    ['accountHolder', 'JoLee', {}, cardValidation.valCardHolderFirstLastName],
    ['accountHolder', 'Anna+Lee', {}, ''],
    ['expiryDate', '2024-01-15', {}, expiry(cardValidation.valCardExpiry)],
    ['expiryDate', '2044-01-16', {}, expiry(cardValidation.valCardExpiry)],
    ['expiryDate', '2024-01-31', {}, ''],
    ['expiryMonth', '0', {}, cardValidation.valExpiryMonth],
    ['expiryMonth', '1', { expiryYear: '2024' }, ''],
    ['expiryMonth', '', { expiryYear: '2024' }, ''],
    ['expiryYear', '2023', {}, expiry(cardValidation.valCardExpiry)],
    ['expiryYear', '2024', { expiryMonth: '0' }, cardValidation.invalidExpiryMonth],
    ['amount', '0', {}, 'please enter amount'],
    ['amount', '', {}, ''],
  ])('card field %s with value %p and other fields %p', (field, value, rest, expected) => {
    // The card must contain the checked field, even with the value undefined; otherwise the result
    // would be undefined and not an empty text.
    expect(check.validateCardInfo(field, value, { ...rest, [field]: value })).toBe(expected);
  });

  test('the error for an unaccepted card lists the accepted card types, HTML-escaped', () => {
    // "$&" has a special meaning in a replacement text. Inserted as a plain string, it would turn
    // into the matched placeholder and give "Master###amp;card".
    const accepted = [
      { Value: 'CA', Name: 'Master$&card' },
      { Value: 'AX', Name: 'A&X' },
    ];
    const of = (cardNumber: string) =>
      check.validateCardInfo('cardNumber', cardNumber, { cardNumber }, false, false, accepted);
    expect(of(visa)).toBe('We accept only Master$&amp;card, A&amp;X card types for this fare.');
    expect(of('5555 5555 5555 4444')).toBe('');
  });

  test('the co-brand card is recognised by its first digits and its length', () => {
    // The first two have different beginnings, and a hyphen or spaces do not matter. The third has
    // the right beginning but only 15 digits, the fourth has 16 but another beginning.
    const numbers = [
      '4121 2345-6789 0123',
      '6045 9000 0000 0000',
      '4121 2345-6789 012',
      '4111 1111 1111 1111',
    ];
    expect(numbers.map(check.isSynchronyCard)).toEqual([true, true, false, false]);
  });
});

describe('billing validation', () => {
  // The British cases need capitals and the space, while the Canadian one passes without a space.
  test.each([
    ['GB', 'SW1A 1AA', true],
    ['GB', 'sw1a 1aa', false],
    ['GB', 'SW1A1AA', false],
    ['CA', 'K1A0B1', true],
    ['US', '12345-6789', true],
    ['US', '1234', false],
    ['FR', '75001', true],
    ['FR', '', false],
  ])('postal code validation in %s: %p', (country, postalCode, isValid) => {
    const found = check.validateBillingInfo('postalCode', postalCode, { country, postalCode });
    expect(found).toBe(isValid ? '' : billingValidation.valReqZipCode);
  });

  test('validatePayment lists the errors of both cards first, then those of the billing address', () => {
    // Only the number and the year are present, so each card gives two messages. The two blank
    // numbers are not reported as equal to each other.
    const card = { cardNumber: '', expiryYear: '2023' };
    const billing = {
      city: 'NY',
      state: '0',
      email: 'ann@',
      confirmEmail: 'ann@',
      billingPhone: '+12025550123',
    };
    // The order is that of the checks, not of the fields above: the phone comes before the
    // repeated email address.
    const billingMessages = [
      billingValidation.valRangeCity,
      billingValidation.valReqState,
      billingValidation.valReqEmail,
      billingValidation.valBillingPhone,
      billingValidation.valReqConfirmEmail,
    ];
    const month = (text: string) => text.replace('#minexpirydate#', 'Jan, 2024');
    expect(check.validatePayment(billing, card, null, true, card)).toEqual([
      cardValidation.valCardNumber,
      month(cardValidation.valCardExpiry),
      cardValidation.valSecondCardNumber,
      month(cardValidation.valSecondCardExpiry),
      ...billingMessages,
    ]);
    // With a saved record, the blank number, the past year and the faulty billing address are no
    // longer reported. A CVV that is typed is still checked.
    const saved = { bInfo: { city: 'Boston' } };
    expect(check.validatePayment(billing, { ...card, cvvNumber: '12' }, saved)).toEqual([
      cardValidation.valCVVNumber,
    ]);
  });
});

test('custom payment messages replace the defaults only when forced, and only in their own instance', () => {
  const own = createPaymentMessages();
  const ownCheck = createPaymentValidation({ messages: own, emailRegex: EMAIL_REGEX });
  const texts = { billingValidation: { valReqCity: 'Which city?' } };
  own.setPaymentValidationMessages(texts);
  // The default is not empty, so the unforced text leaves it in place.
  expect(ownCheck.validateBillingInfo('city', '')).toBe(billingValidation.valReqCity);
  own.setPaymentValidationMessages(texts, true);
  expect(ownCheck.validateBillingInfo('city', '')).toBe('Which city?');
  expect(check.validateBillingInfo('city', '')).toBe('<b>Billing city</b> should not be blank.');
});
