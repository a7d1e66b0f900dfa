import type { BoardingPassAvailability } from '../../../domain/records/boardingPassAnswers';
import { Id } from '../../../shell/elementIds';
import { passportFieldValidator, passportFormValidator } from './passportFieldRules';
import { changeField, createPassportForms } from './passportForms';
import { DoCheckIn } from './passportPartyRules';
import type { PaxPassportForm } from './passportRecords';

const NUMBER = Id.PASSPORT_NUMBER_INPUT;
const ISSUED = Id.PASSPORT_ISSUE_DATE_INPUT;
const EXPIRES = Id.PASSPORT_EXPIRY_DATE_INPUT;
const COUNTRY = Id.PASSPORT_ISSUE_COUNTRY_INPUT;
const CITIZEN = Id.PAX_CITIZEN_COUNTRY_INPUT;

const required = [{ type: 'string', field: 'Asked' }] as const;
const LANDING = '05/03/2026';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 1, 10, 12), advanceTimers: true }));
afterEach(() => jest.useRealTimers());

test.each([
  [NUMBER, 'AB12345', 'passes'],
  [NUMBER, '123456AB', 'passes'],
  [NUMBER, '1234567A', 'PassportNumberInvalidError'],
  [NUMBER, 'ABCDEFG1', 'PassportNumberInvalidError'],
  [NUMBER, '12345678', 'PassportNumberInvalidError'],
  [NUMBER, '123456789', 'passes'],
  [NUMBER, '1234567890', 'PassportNumberInvalidError'],
  [NUMBER, ' AB12345', 'PassportNumberInvalidError'],
  [ISSUED, '02/10/2026', 'passes'],
  [ISSUED, '02/11/2026', 'PassportIssueDateInvalidError'],
  [ISSUED, '01/01/1926', 'passes'],
  [ISSUED, '12/31/1925', 'PassportIssueDateInvalidError'],
  [ISSUED, '02/30/2024', 'PassportIssueDateInvalidError'],
  [ISSUED, '13/05/2024', 'PassportIssueDateInvalidError'],
  // The trip ends on 5 March. Passport dates have the month first: with the day first, the second one would be 3 April.
  [EXPIRES, '04/15/2026', 'passes'],
  [EXPIRES, '03/04/2026', 'PassportExpiryDateInvalidError'],
  [EXPIRES, '03/05/2026', 'passes'],
  [COUNTRY, '', 'PassportIssuingCountryEmptyError'],
] as const)('the passport field %s with the value "%s" gets the right error: %s', (id, value, expected) => {
  const error = passportFieldValidator(LANDING, required, id, 'Asked', value);
  expect(error).toBe(expected === 'passes' ? undefined : globalThis.iLn.SelfServeResources[expected]);
  expect(passportFieldValidator(LANDING, required, id, 'Not asked', value)).toBeUndefined();
});

test("the error for a passport number's length names the allowed length", () => {
  expect(passportFieldValidator(LANDING, required, NUMBER, 'Asked', 'AB1')).toMatch(/7 .*10 /);
});

const form = (paxOrder: number, values: Record<string, string>): PaxPassportForm => ({
  paxOrder,
  verified: false,
  fields: Object.entries(values).map(([id, value]) => ({ id, value }) as PaxPassportForm['fields'][number]),
});
const sam = {
  [NUMBER]: 'AB123456',
  [COUNTRY]: 'US',
  [CITIZEN]: 'CA',
  [ISSUED]: '01/05/2015',
  [EXPIRES]: '01/04/2025',
};
const checked = (forms: PaxPassportForm[], ...trip: (string | undefined)[]) => {
  const told = jest.fn();
  const [leaves = '03/01/2024', lands = '03/10/2024', booked = '01/20/2024'] = trip;
  return { list: DoCheckIn(forms, leaves, lands, booked, told)?.requiredList, told: told.mock.calls.flat() };
};

test('the passports of all travellers are sent to the partner in one text', () => {
  expect(checked([form(0, sam), form(1, {}), form(2, { [NUMBER]: '512345678' })])).toEqual({
    list: '0-passport_number,AB123456|0-passport_issuingCountry,US|0-pax_citizen_country,CA|0-passport_issued,2015-01-05|0-passport_expires,2025-01-04|2-passport_number,512345678',
    told: [null],
  });
});

const INVALID = 'Please fill valid details.';
test.each<[string, PaxPassportForm[], string[], string[]?]>([
  ['the same passport for two travellers', [form(0, sam), form(1, sam)], ['Duplicate passport', INVALID]],
  ['a passport issued after the booking', [form(0, { [ISSUED]: '01/30/2024' })], ['Valid date # 1', INVALID]],
  [
    'a passport that expires during the trip',
    [form(1, { [EXPIRES]: '03/09/2024' })],
    ['Valid expiry date # 2', INVALID],
  ],
  [
    'a passport that expires before its issue date',
    [form(0, { ...sam, [EXPIRES]: '01/01/2015' })],
    ['Valid date # 1', INVALID],
  ],
  ['a passport without a country', [form(0, { ...sam, [COUNTRY]: '' })], [INVALID]],
])('check-in refuses %s', (_, forms, told) => {
  expect(checked(forms)).toEqual({ list: undefined, told });
});

const availability: BoardingPassAvailability = {
  boardingPassAvailability: [
    {
      boardingPassDetails: {
        PaxDetails: [3, 5].map((PaxOrder) => ({
          PaxOrder,
          Required: [
            { string: 'passport_number' },
            { Date: 'passport_issued' },
            { Date: 'passport_expires' },
          ],
        })),
      },
    },
  ],
};

test("issue and expiry date are validated together, and correcting one clears the other's error", () => {
  const asked = [
    { type: 'Date' as const, field: 'Issue date' },
    { type: 'Date' as const, field: 'Expiration date' },
  ];
  const [first] = createPassportForms(availability, {}, '', false);
  const change = (before: PaxPassportForm, fieldId: string, value: string) =>
    changeField(before, { fieldId, value }, asked, LANDING, true);
  const errorsOf = ({ fields }: PaxPassportForm) => fields.map(({ error }) => error);

  let now = change({ ...first!, verified: true }, EXPIRES, '06/01/2026');
  expect(now.verified).toBe(true);
  now = change(now, ISSUED, '06/02/2026');
  expect(errorsOf(now)[1]).toBe(
    globalThis.iLn.SelfServeResources.PassportIssueDateGreaterThanExpiryDateError,
  );
  expect(now.verified).toBe(false);
  // Closing the picker of the other date without a change does not clear the error.
  expect(errorsOf(change(now, EXPIRES, '06/01/2026'))[1]).toBe(errorsOf(now)[1]);
  now = change(now, EXPIRES, '06/03/2026');
  expect(errorsOf(now)).toEqual([undefined, undefined, undefined]);
  expect(now.verified).toBe(false);
});

test('the last passport page stays blocked until all earlier travellers with a passport are verified', () => {
  const [first, last] = createPassportForms(availability, {}, '', false);
  const infant = form(6, {});
  expect(passportFormValidator(5, [first!, last!, infant], [], true)).toBe(true);
  expect(passportFormValidator(5, [{ ...first!, verified: true }, last!, infant], [], true)).toBe(false);
});

test("a passport page is blocked only while its own traveller's form is incomplete", () => {
  const typed = (paxOrder: number, value: string): PaxPassportForm => {
    const { fields, ...rest } = form(paxOrder, { [NUMBER]: value });
    return { ...rest, fields: fields.map((field) => ({ ...field, fieldType: 'Asked' })) };
  };
  const forms = [typed(3, ''), typed(5, 'AB12345')];
  expect([3, 5].map((paxOrder) => passportFormValidator(paxOrder, forms, required))).toEqual([true, false]);
});
