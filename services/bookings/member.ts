/*
 * Builds a member, with saved cards and fellow travellers, from little more than an email address.
 * `signedInPerson` prefers the person stored in the shared session map and otherwise derives one
 * from the address inside the session token. `cardsOf` and `savedTravellers` then put that
 * person's names into fixed records, whose dates move with the current year so that they do not
 * age.
 */
import type { ServiceRequest, ServiceState } from '../router';
import { seededGuid } from '../seeded';

export type Person = { FirstName: string; LastName: string; Email: string; PersonGuid: string };

/**
 * The map is keyed by the whole session token, including its "ST-" prefix.
 */
export const sessions = (state: ServiceState) => state.map<Person>('sessions');

const capital = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/** The same address always gives the same person. */
export function personOf(email: string): Person {
  // Only the part before the @ counts: "jo.lee42" gives Jo Lee, and "jo" alone gives Jo Rivera.
  // Dropping empty pieces matters because the default names replace only undefined, not an empty
  // text.
  const [first = 'Sam', last = 'Rivera'] = email
    .replace(/@.*/, '')
    .split(/[._\-+\d]+/)
    .filter(Boolean);
  return {
    FirstName: capital(first),
    LastName: capital(last),
    Email: email,
    PersonGuid: seededGuid(email.toLowerCase()),
  };
}

/**
 * `ownerOf` passes over this id as if no member were given and goes on to the device.
 */
const EMPTY_GUID = '00000000-0000-0000-0000-000000000000';

/** Returns the owner of a visitor's notes: the member, otherwise the id of the device, otherwise undefined. */
export const ownerOf = (personGuid?: string | null, visitorId?: string | null): string | undefined =>
  (personGuid !== EMPTY_GUID && personGuid) || visitorId || undefined;

/** Checkout calls identify the member only by the site's cookie. */
export function signedInPerson(
  { headers, cookies, hasCase }: Pick<ServiceRequest, 'headers' | 'cookies' | 'hasCase'>,
  state: ServiceState,
): Person | undefined {
  // The header wins over the cookie, and an empty header counts as absent.
  const token = headers['x-sessiontoken'] || cookies['X-SessionToken'] || '';
  if (hasCase('expired') || !token.startsWith('ST-')) return undefined;
  // The text after "ST-" is the email address in hexadecimal, so a token that is not in the map
  // still leads to the same person.
  return sessions(state).get(token) ?? personOf(Buffer.from(token.slice(3), 'hex').toString());
}

/** Returns the member's saved cards, with only the last digits of their numbers. */
export function cardsOf(person: Person | undefined) {
  // Null, not an empty list, stands for a visitor who is not signed in, so callers must allow for
  // it.
  if (!person) return null;
  const { FirstName, LastName } = person;
  const owner = { FirstName, LastName };
  const home = { Address1: '2200 Ocean Avenue', City: 'Santa Monica', State: 'CA', PostalCode: '90405' };
  const more = { ...home, Country: 'US', BillingPhone: '1-3105550147' };
  const year = new Date().getFullYear() + 3;
  // The two cards differ in `IsCvvAvailable1`, so that `checkMethod` asks for a typed code with
  // 701 but not with 702.
  return [
    {
      ...owner,
      ...more,
      CardType: 'VI',
      CardNumber: '1111',
      ExpirationDate: `09/${year}`,
      CardId: 701,
      FinanceServiceCardId: 90701,
      IsDefault: true,
      IsCvvAvailable1: false,
    },
    {
      ...owner,
      ...more,
      CardType: 'AX',
      CardNumber: '0005',
      ExpirationDate: `04/${year}`,
      CardId: 702,
      FinanceServiceCardId: 90702,
      IsDefault: false,
      IsCvvAvailable1: true,
    },
  ];
}

/**
 * The casts on the last two fields widen their type. Without them `TravellerRecord` would accept
 * nothing but null there.
 */
const traveller = (Type: string, FirstName: string, LastName: string, BirthDate: string, Gender: string) => ({
  Type,
  Title: '',
  FirstName,
  MiddleName: '',
  LastName,
  BirthDate,
  Gender,
  Email: '',
  MembershipId: '',
  IsDealAlert: false,
  PassportDetails: null as Record<string, string> | null,
  FrequentFlyerDetails: null as Record<string, unknown> | null,
});
export type TravellerRecord = ReturnType<typeof traveller> & { Order: number };

export const emptyTraveller = (Type: string, Order: number): TravellerRecord => ({
  ...traveller(Type, '', '', '', ''),
  Order,
});

/**
 * A negative number gives a year ahead: the passport's `yearsAgo(-8)` lies eight years in the
 * future.
 */
const yearsAgo = (years: number) => new Date().getFullYear() - years;

/** Returns the member, then the travellers they have booked for. */
export function savedTravellers(person: Person | undefined) {
  if (!person) return [];
  const { FirstName, LastName, Email } = person;
  const PassportDetails = {
    Number: 'X1234567',
    IssueDate: `02/10/${yearsAgo(2)}`,
    ExpiryDate: `02/10/${yearsAgo(-8)}`,
    IssueCountry: 'US',
  };
  // The birth years follow the current year, so the child is 7 until 21 March and 8 after it, in
  // whatever year this runs.
  return [
    {
      ...traveller('ADULT', FirstName, LastName, `05/17/${yearsAgo(38)}`, '1'),
      Email,
      MembershipId: 'M-1001',
      PassportDetails,
    },
    traveller('ADULT', 'Alex', LastName, `11/02/${yearsAgo(40)}`, '1'),
    traveller('CHILD', 'Robin', LastName, `03/21/${yearsAgo(8)}`, '1'),
  ];
}

/** A member's points and their worth. `pointsValue` is the number of points per US dollar. */
export const pointsRecord = {
  isEligibleForRedeem: true,
  availablePoints: 4500,
  currentTier: 'Silver',
  currency: 'USD',
  redemptionRules: [
    { redemptionType: 'Air', pointsValue: 100, partnerGuid: '6f0d3c52-8a41-4c7e-b1f9-2d5e7a90c318' },
    { redemptionType: 'AirAncillary', pointsValue: 125, partnerGuid: 'c2a7e914-35bd-4f06-9e8c-71d4b6f0a253' },
  ],
};
