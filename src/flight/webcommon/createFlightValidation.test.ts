import { flight, party, searchForm } from '../../../test/searchForm';
import { addDays, todayStamp } from '../../common/time/dates';
import { WidgetResources } from '../../data/resources/en-us/WidgetResources';
import type { Segment, Travelers, TripType } from '../store/types';
import { createFlightValidation } from './createFlightValidation';

const today = todayStamp();

type Leg = [from: string, to: string, days: number | null, extra?: Partial<Segment>];
type Case = { legs: Leg[]; tripType?: TripType; isOpenJaw?: boolean };

const form = ({ legs, ...trip }: Case, travelers: Partial<Travelers> = {}) =>
  searchForm({
    tripType: 'ONEWAYTRIP',
    ...trip,
    segments: legs.map(([from, to, days, more]) =>
      flight(from, to, days === null ? null : addDays(today, days), more),
    ),
    travelers: party(travelers),
  });

/** Creates a validation in which each message equals its key. */
function createValidation() {
  const validation = createFlightValidation();
  const { flight } = validation.globalMessage;
  for (const key of Object.keys(flight)) flight[key as keyof typeof flight] = key;
  return validation;
}

beforeAll(() => {
  globalThis.iLn = { WidgetResources } as typeof iLn;
});

const out: Leg = ['LAS', 'LAX', 10];

test.each<[string, Case, string[]]>([
  ['a departure today', { legs: [['LAS', 'LAX', 0]] }, []],
  ['a departure yesterday', { legs: [['LAS', 'LAX', -1]] }, ['Please select a valid depart date']],
  [
    'a departure beyond the booking window',
    { legs: [['LAS', 'LAX', 340]] },
    ['Depart validationFor11months'],
  ],
  ['an empty form', { legs: [['', '', null]] }, ['emptyOrigin', 'emptyDestination', 'emptyDepartureDate']],
  ['a number typed as the origin', { legs: [['LAS', 'LAX', 1, { originText: '12' }]] }, ['invalidOrigin']],
  ['the same origin and destination', { legs: [['LAS', 'LAS', 1]] }, ['sameOriginAndDestination']],
  [
    'a return without airports or a date',
    { tripType: 'ROUNDTRIP', legs: [out, ['', '', null]] },
    ['emptyReturnDate'],
  ],
  [
    'a return before the departure',
    { tripType: 'ROUNDTRIP', legs: [out, ['LAX', 'LAS', 9]] },
    ['invalidDepartureDate'],
  ],
  [
    'multi-city flights out of order',
    { tripType: 'MULTICITY', legs: [out, ['LAX', 'LAX', 9]] },
    ['Flight #2: sameReturnOriginAndDestination', 'Flight #2: invalidDepartureDateOrder'],
  ],
  [
    'an open jaw without airports',
    {
      tripType: 'ROUNDTRIP',
      isOpenJaw: true,
      legs: [
        ['', 'LAX', 1],
        ['LAX', '', 2],
      ],
    },
    ['emptyOutBoundFrom', 'emptyInBoundTo'],
  ],
  [
    'an open jaw that returns to its origin',
    {
      tripType: 'ROUNDTRIP',
      isOpenJaw: true,
      legs: [
        ['LAX', 'JFK', 1],
        ['BOS', 'LAX', 2],
      ],
    },
    [],
  ],
  [
    'an open jaw whose flights share no airport',
    {
      tripType: 'ROUNDTRIP',
      isOpenJaw: true,
      legs: [
        ['LAX', 'JFK', 1],
        ['BOS', 'SFO', 2],
      ],
    },
    ['openJawDefinition'],
  ],
])('the flights of a search are validated: %s', (_, legs, expected) => {
  expect(createValidation().validateSegments(form(legs))).toEqual(expected);
});

test('a search within one metropolitan area is refused only if the caller asks for it', () => {
  const search = form({ legs: [['JFK', 'LGA', 1, { originMCity: 'NYC', destinationMCity: 'NYC' }]] });
  expect(createValidation().validateSegments(search)).toEqual([]);
  expect(createValidation().validateSegments(search, true)).toEqual(['blockedOnDMessage']);
});

test.each<[string, Partial<Travelers>, string[]]>([
  ['nine adults', { adults: 9 }, []],
  ['ten children', { adults: 0, child: 10 }, ['maximumNumberTraveler']],
  ['a child without an adult', { adults: 0, child: 1, childAge: [7] }, ['thereMustBeAdultorSenior']],
  ['two lap infants with one adult', { infantsOnLap: 2 }, ['invalidNumberOfInfantsWithSenior']],
  ['three infants', { infantsOnLap: 1, infantsOnSeat: 2 }, ['maximumTwoInfants']],
  ['children aged 2 and 15', { child: 2, childAge: ['2', 15] }, []],
  ['a child aged 16', { child: 1, childAge: [16] }, ['emptyChildrenAge']],
  ['a missing child age', { child: 2, childAge: [7] }, ['emptyChildrenAge']],
])('the travellers of a search are validated: %s', (_, travelers, expected) => {
  expect(createValidation().validateTravelers(form({ legs: [out] }, travelers))).toEqual(expected);
});

test.each<[string, Case, (number | string)[], string[]]>([
  ['a domestic flight', { legs: [out] }, [6, 8], []],
  ['a missing age', { legs: [out] }, ['', 8], ['emptyChildrenAge']],
  [
    'an international flight too soon, with a child who is too young',
    { legs: [['LAS', 'MEX', 3, { destinationCountoryCode: 'MX' }]] },
    [4, 8],
    ['minorsLessThan5YearsOfAge', 'unaccompaniedMinorMsgDomestic', 'unaccompaniedMinorMsgDepartDate'],
  ],
  ['four children', { legs: [out] }, [4, 8, 9, 10], ['unaccompaniedMinorMsgInvalidCount']],
  [
    'a multi-city trip',
    { tripType: 'MULTICITY', legs: [out, ['LAX', 'SFO', 12], ['SFO', 'LAS', 14]] },
    [4],
    ['unaccompaniedMinorMsgMulticity'],
  ],
])('a search for minors alone is validated: %s', (_, legs, childAge, expected) => {
  const search = form(legs, { adults: 0, child: childAge.length, childAge });
  expect(createValidation().validateTravelers(search, true, true)).toEqual(expected);
});

test('an invalid search does not start even if its error text is missing', () => {
  const { validateSearchParam } = createFlightValidation();
  expect(validateSearchParam(form({ legs: [['', 'LAX', 1]] }))).toMatchObject({
    initiateSearch: false,
    errors: [''],
  });
  expect(validateSearchParam(form({ legs: [out] }, { adults: 10 }))).toEqual({
    initiateSearch: false,
    errors: [],
    travelersError: [],
  });
  expect(validateSearchParam(form({ legs: [out] })).initiateSearch).toBe(true);
});

test('the web link numbers the ages of children, followed by infants', () => {
  const { createFlightDeeplink } = createFlightValidation();
  const travelers = { child: 2, infantsOnLap: 1, infantsOnSeat: 1 };
  const oneWay = createFlightDeeplink(form({ legs: [out] }, { ...travelers, childAge: [5, 8] }));
  expect(oneWay).toMatch(
    /^&from=LAS&to=LAX&fromDt=\d\d\/\d\d\/\d{4}&toDt=null&fromTm=1100&toTm=1100&rt=false&ad=1/,
  );
  expect(oneWay).toMatch(/&IsNS=false&childAge=c0-5c1-8c2-1Lc3-1S$/);
  const tour = form(
    { tripType: 'MULTICITY', legs: [out, ['LAX', 'SFO', 12]] },
    { ...travelers, childAge: [5] },
  );
  expect(createFlightDeeplink(tour)).toMatch(/&d2=LAX&r2=SFO&dt2=.*&ns=false&childAge=c0-5c1-1Lc2-1S$/);
});
