import { flight, party, searchForm } from '../../../test/searchForm';
import { addDays, todayStamp } from '../../common/dates';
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

/** A validation whose messages are their own keys. */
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
  ['today is not too late', { legs: [['LAS', 'LAX', 0]] }, []],
  ['yesterday is', { legs: [['LAS', 'LAX', -1]] }, ['Please select a valid depart date']],
  ['a day beyond the window', { legs: [['LAS', 'LAX', 340]] }, ['Depart validationFor11months']],
  ['nothing chosen', { legs: [['', '', null]] }, ['emptyOrigin', 'emptyDestination', 'emptyDepartureDate']],
  ['a typed number', { legs: [['LAS', 'LAX', 1, { originText: '12' }]] }, ['invalidOrigin']],
  ['the same place', { legs: [['LAS', 'LAS', 1]] }, ['sameOriginAndDestination']],
  [
    'a return without places and day',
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
    'an open jaw without places',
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
    'an open jaw that comes back',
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
    'an open jaw whose flights share no place',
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
])('flights: %s', (_, legs, expected) => {
  expect(createValidation().validateSegments(form(legs))).toEqual(expected);
});

test('one metropolitan area is refused only when asked for', () => {
  const search = form({ legs: [['JFK', 'LGA', 1, { originMCity: 'NYC', destinationMCity: 'NYC' }]] });
  expect(createValidation().validateSegments(search)).toEqual([]);
  expect(createValidation().validateSegments(search, true)).toEqual(['blockedOnDMessage']);
});

test.each<[string, Partial<Travelers>, string[]]>([
  ['nine', { adults: 9 }, []],
  ['ten', { adults: 0, child: 10 }, ['maximumNumberTraveler']],
  ['nobody grown up', { adults: 0, child: 1, childAge: [7] }, ['thereMustBeAdultorSenior']],
  ['two lap infants', { infantsOnLap: 2 }, ['invalidNumberOfInfantsWithSenior']],
  ['three infants', { infantsOnLap: 1, infantsOnSeat: 2 }, ['maximumTwoInfants']],
  ['ages 2 and 15', { child: 2, childAge: ['2', 15] }, []],
  ['age 16', { child: 1, childAge: [16] }, ['emptyChildrenAge']],
  ['a missing age', { child: 2, childAge: [7] }, ['emptyChildrenAge']],
])('travellers: %s', (_, travelers, expected) => {
  expect(createValidation().validateTravelers(form({ legs: [out] }, travelers))).toEqual(expected);
});

test.each<[string, Case, (number | string)[], string[]]>([
  ['at home', { legs: [out] }, [6, 8], []],
  ['before their ages are told', { legs: [out] }, ['', 8], ['emptyChildrenAge']],
  [
    'abroad, too young, too soon',
    { legs: [['LAS', 'MEX', 3, { destinationCountoryCode: 'MX' }]] },
    [4, 8],
    ['minorsLessThan5YearsOfAge', 'unaccompaniedMinorMsgDomestic', 'unaccompaniedMinorMsgDepartDate'],
  ],
  ['four of them', { legs: [out] }, [4, 8, 9, 10], ['unaccompaniedMinorMsgInvalidCount']],
  [
    'on a tour',
    { tripType: 'MULTICITY', legs: [out, ['LAX', 'SFO', 12], ['SFO', 'LAS', 14]] },
    [4],
    ['unaccompaniedMinorMsgMulticity'],
  ],
])('minors alone: %s', (_, legs, childAge, expected) => {
  const search = form(legs, { adults: 0, child: childAge.length, childAge });
  expect(createValidation().validateTravelers(search, true, true)).toEqual(expected);
});

test('missing texts do not let a wrong search start', () => {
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

test('the web link numbers ages as they are written', () => {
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
