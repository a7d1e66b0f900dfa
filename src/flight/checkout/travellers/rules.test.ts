import { maskText } from '../../../common/form/masks';
import {
  normalizeExpiryDate,
  normalizeName,
  normalizeNameWithSpecialChar,
} from '../../../common/form/normalisers';
import { saveInSessionStorage } from '../../config/airStorage';
import type { Traveler, TravelerType } from '../../store/payment/records';
import type { ContractFlight, Criteria } from '../../store/types';
import { createPaymentDeeplink } from '../paymentDeeplink';
import { fillBlankTravelers } from './blankTravelers';
import {
  validateDateofBirthForSingleMsg,
  validateName,
  validatePassportExpiryDate,
  validatePassportIssueDate,
} from './fieldRules';
import { getDefaultFormValues, getTravelerDataFromForm } from './formValues';
import { getPassengerDetails, partyMessages, partyOf, withTravelerCount } from './partyChange';
import { validateTravelerOnSubmit } from './partyRules';
import { staleFields } from './personalFields';
import { getPaxDataFromStorage, markTravellersBooked } from './rememberedPassengers';
import { getTripsDetails, sherpaV2Request } from './requirements/widgetRequests';

const bands: [TravelerType, number, number][] = [
  ['ADULT', 16, 120],
  ['CHILD', 2, 12],
  ['INFANTINLAP', 0, 2],
];
const fare = (first: string, last = first, ages = bands) => ({
  paxDates: ages.map(([paxType, minAge, maxAge]) => ({ paxType, minAge, maxAge })),
  departure: new Date(first),
  lastDeparture: new Date(last),
});
const texts = () => globalThis.iLn.TravelerResources;

test.each<[born: string, type: TravelerType, last: string, isFine: boolean]>([
  ['06/10/2013', 'CHILD', '2025-06-10T14:00', false],
  ['06/10/2013', 'CHILD', '2025-06-09T14:00', true],
  // Two years old on the day of the first flight.
  ['06/01/2023', 'CHILD', '2025-06-09T14:00', true],
  ['06/02/2023', 'CHILD', '2025-06-09T14:00', false],
  ['02/30/1990', 'ADULT', '2025-06-09T14:00', false],
  ['3/7/1985', 'ADULT', '2025-06-09T14:00', false],
  ['03/07/1985 ', 'ADULT', '2025-06-09T14:00', false],
])(
  'the birth date "%s" of type %s with the last flight at %s is accepted: %s',
  (born, type, last, isFine) => {
    const message = validateDateofBirthForSingleMsg(born, type, fare('2025-06-01T08:00', last));
    expect(message === undefined).toBe(isFine);
  },
);

test.each<[born: string, type: TravelerType, told: string]>([
  ['06/10/2012', 'ADULT', 'An adult must be 16 or older when the trip begins'],
  ['06/10/2016', 'ADULT', 'count this traveler as: Child.'],
  ['06/10/1990', 'CHILD', 'count this traveler as: Adult.'],
  ['06/10/2024', 'CHILD', 'count this traveler as: Infant on Lap.'],
  ['06/10/1900', 'ADULT', 'Please enter a valid date of birth'],
])('a traveller born on %s who flies as %s gets the message: %s', (born, type, told) => {
  expect(validateDateofBirthForSingleMsg(born, type, fare('2025-06-01T08:00'))).toContain(told);
});

test.each<TravelerType>(['INFANTINLAP', 'CHILD'])(
  'a child who turns two during the trip is refused as %s',
  (type) => {
    const trip = fare('2025-06-01T08:00', '2025-06-10T08:00');
    expect(validateDateofBirthForSingleMsg('06/05/2023', type, trip)).toContain(texts().BookEachWay);
  },
);

test('an adult who is too old for the fare is asked to search as a senior', () => {
  const narrow: typeof bands = [
    ['ADULT', 16, 65],
    ['SENIOR', 65, 120],
  ];
  const day = '2025-06-01T08:00';
  const { InvaliddateOfBirth, SearchAgainAs, PartySenior } = texts();
  expect(validateDateofBirthForSingleMsg('06/10/1950', 'ADULT', fare(day, day, narrow))).toBe(
    `${InvaliddateOfBirth}. ${SearchAgainAs.replace('##kind##', PartySenior)}`,
  );
});

test.each<[party: string, ruling: number | null, error: string | undefined]>([
  ['ADULT 01/01/1980 Ann, ADULT 01/01/1981 ANN', 0, 'duplicatename'],
  ['ADULT 01/01/1980 Ann, ADULT 06/02/2013 Bo', 0, 'adultminage'],
  ['ADULT 01/01/1980 Ann, ADULT 06/01/2013 Bo', null, undefined],
  ['ADULT 01/01/2008 Ann, ADULT 01/01/2009 Bo', null, 'umnrconfirm'],
  ['CHILD 01/01/2014 Ann, CHILD 01/01/2022 Bo', 0, 'umnrmessage'],
  ['CHILD 01/01/2014 Ann', -1, 'umnrerror'],
  ['CHILD 01/01/2014 Ann', 0, undefined],
])(
  'the party "%s" with the airline\'s ruling on minors %s gives the error %s',
  async (party, ruling, error) => {
    const members = party.split(', ').map((member) => {
      const [Type, BirthDate, FirstName] = member.split(' ');
      return { Type: Type as TravelerType, BirthDate: BirthDate!, FirstName };
    });
    const { departure } = fare('2025-06-01T00:00');
    expect(await validateTravelerOnSubmit(members, departure, async () => ruling)).toEqual({ error });
  },
);

test("names and passport dates are checked against the airlines' rules", () => {
  expect(validateName('first', 'Jean-Luc')).toBeUndefined();
  expect(validateName('last', "O'Brien")).toBeUndefined();
  expect(validateName('first', 'José')).toBe(texts().InvalidCharMsg);
  expect(validateName('last', 'aaaaab')).toBe(texts().InvalidlastName);
  for (const short of ['O', 'O '])
    expect(validateName('last', short)).toBe(`${texts().InvalidCharMsg} ${texts().InvalidLastNameCharMsg}`);
  expect(validatePassportIssueDate('05/11/1988', '05/12/1988', 1)).toContain('traveler 2');
  expect(validatePassportIssueDate('05/12/1988', '05/12/1988', 1)).toBeUndefined();
  const { lastDeparture } = fare('2025-06-01T08:00', '2025-06-10T08:00');
  expect(validatePassportExpiryDate('06/09/2025', lastDeparture)).toBe(texts().RequiredexpiryDate);
  expect(validatePassportExpiryDate('06/11/2025', lastDeparture)).toBeUndefined();
});

test.each([
  ["O'Brien", 'Obrien'],
  ['jean-luc', 'Jeanluc'],
  [' john', ' John'],
  ['  ', ''],
  ['José', 'Jose'],
  ['Łukasz', 'Lukasz'],
  ['SØREN', 'Soeren'],
  ['Weiß', 'Weiss'],
  ['Đorđe', 'Dorde'],
  ['Þóra', 'Thora'],
  ['Işıl', 'Isil'],
  ['Nguyễn Thị Ánh', 'Nguyen Thi Anh'],
])('the name "%s" is converted to "%s"', (typed, written) => {
  expect(normalizeName(typed)).toBe(written);
  expect(written && validateName('middle', written)).toBeFalsy();
});

test('a name in another alphabet is kept as typed and reported as invalid', () => {
  const typed = normalizeName('Юрий');
  expect(typed).toBe('Юрий');
  expect(validateName('first', typed)).toBe(texts().InvalidCharMsg);
});

test('names and expiry dates are cleaned while typing, and personal data is masked in captures', () => {
  expect(normalizeNameWithSpecialChar('jean-luc d’arçon')).toBe("Jean-Luc D'Arcon");
  expect(['1', '12', '123', '1a2'].map((text) => normalizeExpiryDate(text))).toEqual([
    '1',
    '12/',
    '12/3',
    '12/',
  ]);
  expect(maskText('ab.cd@sample.example', 'email')).toBe('ab***@***ple.example');
  expect(maskText('3045550123', 'phone')).toBe('*****50123');
  expect([maskText('a@b.c', 'email'), maskText('50123', 'phone'), maskText('X1234567')]).toEqual(
    Array(3).fill('*****'),
  );
});

const person = (Type: TravelerType, FirstName: string, more: Partial<Traveler> = {}) =>
  ({ Type, FirstName, LastName: '', IsDealAlert: false, MembershipId: '', ...more }) as Traveler;

test('after a change of party, typed names are reused for travellers of the same type', async () => {
  const first = person('ADULT', 'A1', { IsDealAlert: true, MembershipId: 'old' });
  const travelers = [first, person('ADULT', 'A2'), person('CHILD', 'C1')];
  await saveInSessionStorage('travelersDetails', { travelers, version: '1.0' });
  const fareParty = [person('ADULT', '', { MembershipId: 'new' }), person('CHILD', ''), person('CHILD', '')];
  const filled = await getPaxDataFromStorage(fareParty, ['AA', 'BA']);
  expect(filled.map(({ FirstName }) => FirstName)).toEqual(['A1', 'C1', '']);
  expect(filled[0]).toMatchObject({ MembershipId: 'new', IsDealAlert: true });
  expect(filled[2]!.IsDealAlert).toBe(true);

  // The service knows a member's own name, and the travellers of a fare once they are confirmed.
  const sam = person('ADULT', 'Sam', { MembershipId: 'M1' });
  const namesFor = async (isConfirmed: boolean) =>
    (await getPaxDataFromStorage([sam, person('ADULT', '')], [], false, isConfirmed)).map(
      ({ FirstName, MembershipId }) => FirstName + MembershipId,
    );
  expect(await namesFor(false)).toEqual(['A1old', 'A2']);
  expect(await namesFor(true)).toEqual(['SamM1', '']);
  await markTravellersBooked();
  expect(await namesFor(false)).toEqual(['SamM1', '']);
});

const counts = (adults: number, childAge: number[], seatInfants: number, lapInfants: number) =>
  ({ adults, seniors: 0, childAge, seatInfants, lapInfants }) as unknown as Criteria['numTravelers'];

test.each([
  [counts(1, [], 2, 1), 'Maximum 2 Infants are allowed with one Adult or Senior.'],
  [counts(1, [], 0, 2), 'Each infant on Lap must have a corresponding adult or senior.'],
  [counts(1, [], 1, 1), ''],
  [counts(0, [], 0, 0), 'Please select at least one traveler. Please select at least 1 adult or 1 senior.'],
])('the party %j gets the message: %s', (party, told) => {
  expect(partyMessages(partyOf(party), partyOf(counts(1, [], 0, 0))).join(' ')).toBe(told);
});

test('a child added back to the party keeps its age, while a new child needs one', () => {
  const start = partyOf(counts(2, [9], 0, 1));
  const without = withTravelerCount(start, 'child', 0, start);
  const again = withTravelerCount(without, 'child', 1, start);
  expect(again.childAge).toEqual([7]);
  const more = withTravelerCount(again, 'child', 2, start);
  expect(more.childAge).toEqual([7, '']);
  expect(partyMessages(more, start)).toEqual(['Please confirm age of the child to continue']);
  expect(getPassengerDetails(counts(2, [9], 0, 1))).toBe('2 Adults, 1 Child, 1 Lap Infant');
});

const flight = (DepartureAirport: string, ArrivalAirport: string, OperatedBy = '') =>
  ({
    DepartureAirport,
    ArrivalAirport,
    OperatedBy,
    departDate: '2099-05-01T08:00',
    arrivalDate: '2099-05-02T08:00',
  }) as ContractFlight;

test('travel requirements are requested for the first border and for the end of each way', () => {
  const trips = [
    { ListOfFlight: [flight('AAA', 'BBB'), flight('BBB', 'CCC'), flight('CCC', 'DDD')] },
    { ListOfFlight: [flight('DDD', 'AAA')] },
  ];
  const searched = {
    originAirportCode: 'EEE',
    destinationAirportCode: 'FFF',
    flightDate: '2099-06-01T00:00',
  };
  const criteria = { isInternationalSearch: true, flights: [searched, searched, searched] } as Criteria;
  const { segments } = sherpaV2Request('en', trips, criteria);
  expect(
    segments.map(({ segmentType, segmentSubType, origin, destination }) =>
      [segmentType, segmentSubType, origin.airportCode, destination.airportCode].join(' '),
    ),
  ).toEqual(['OUTBOUND TRANSIT AAA BBB', 'OUTBOUND  BBB DDD', 'RETURN  DDD AAA']);
  const ways = getTripsDetails(criteria, trips);
  expect(ways.map((way) => way.originAirportCode + way.destinationAirportCode)).toEqual([
    'AAADDD',
    'DDDAAA',
    'EEEFFF',
  ]);
});

test('a carrier with an "&" in its name does not cut the link back to the fare', () => {
  const criteria = { numTravelers: counts(1, [], 0, 0), flights: [] as Criteria['flights'] } as Criteria;
  const trips = [{ ListOfFlight: [flight('AAA', 'BBB', 'Air A & B #1')] }];
  expect(createPaymentDeeplink(criteria, { trips } as never)).toContain('&ob1=Air A %26 B %231&slice1=1');
});

test('a profile fills only empty traveller sections, and adds no traveller twice', () => {
  const sam = person('ADULT', 'Sam', { Email: 'sam@mail.example', BirthDate: '05/17/1988' });
  const alex = person('ADULT', 'Alex');
  const robin = person('CHILD', 'Robin');
  const blank = person('ADULT', '', { Gender: '0', BirthDate: '01/01/1901' });
  const fill = (...party: Traveler[]) => fillBlankTravelers(party, [sam, alex, robin]);
  const child = { ...blank, Type: 'CHILD' as const };
  expect(fill(blank, blank, child)).toEqual([sam, alex, robin]);
  expect(fill({ ...blank, Email: 'ada@mail.example', IsDealAlert: true })).toEqual([
    { ...sam, Email: 'ada@mail.example', IsDealAlert: true },
  ]);
  // The member was typed in as the second traveller, with the space that keyboards add.
  const typed = [blank, person('ADULT', 'Sam '), blank];
  expect(fill(...typed)).toEqual(typed);
  for (const touched of [
    { LastName: 'Byron' },
    { BirthDate: '05/12/1987' },
    { PassportDetails: { Number: 'Y2' } as never },
    { FrequentFlyerDetails: { SpecialRequest: 'WCHR' } as never },
  ])
    expect(fill({ ...blank, ...touched })).toEqual([{ ...blank, ...touched }]);
});

test.each<[name: string, born: string, what: string, isOther: boolean]>([
  ['Samuel Rivera', '05/17/1988', 'a corrected name', false],
  ['Sam Stone', '05/17/1988', 'a new last name', false],
  ['Samuel R', '05/17/1988', 'a name that is still being typed', false],
  ['Rivera Sam', '05/17/1978', 'names in the wrong order', false],
  ['Ada Byron', '05/17/1988', 'another name', true],
  ['Ada Rivera', '11/02/1986', 'a relative', true],
])(
  "a member's documents are removed only for another person: %s, born %s, %s",
  (name, BirthDate, _what, isOther) => {
    const flyer = { TSARedressNumber: '42' } as never;
    const known = { MembershipId: 'M1', BirthDate: '05/17/1988', FrequentFlyerDetails: flyer };
    const sam = person('ADULT', 'Sam', { ...known, LastName: 'Rivera' });
    const [FirstName = '', LastName = ''] = name.split(' ');
    const [there] = getDefaultFormValues([sam], null, []).travelers;
    const left = staleFields({ ...there!, FirstName, LastName, BirthDate }, [sam], []);
    expect(left.includes('TSARedressNumber')).toBe(isOther);
  },
);

test('an empty frequent flyer entry from the service does not remove the others', () => {
  const B6 = { Airline: 'B6', FrequentFlyerNumber: '42' };
  const ada = { Type: 'ADULT', FrequentFlyerDetails: { frequentFlyerNumbers: [null, B6] } };
  const [filled] = getDefaultFormValues([ada as never], null, ['B6']).travelers;
  expect(filled!.frequentFlyerNumbers).toEqual([B6]);
});

test('traveller data is sent without trailing spaces, and missing document fields as empty texts', () => {
  const ada = { Type: 'ADULT', FirstName: 'Ada' } as Traveler;
  const values = getDefaultFormValues([ada], null, null);
  Object.assign(values.travelers[0]!, {
    FirstName: 'Ann ',
    KTNDetails: { KTN: '1234 ', RedressCountry: null },
  });
  const { travelers } = getTravelerDataFromForm([ada], values, false);
  const others = { TSARedressNumber: '', RedressCountry: '', KTNCountry: '' };
  expect(travelers[0]!.FirstName).toBe('Ann');
  expect(travelers[0]!.FrequentFlyerDetails?.KTNDetails).toEqual({ KTN: '1234', ...others });
});
