/*
 * Tests how airline texts about bags become sizes, an allowance, rows for the trip tab and the
 * notice above the extra bags. Small helpers build just the part of a booking, allowance or offer
 * that a case needs. The expected wording comes from the global text resources, which one test
 * changes and `afterEach` restores.
 */
import type { BrandMessage } from '../records/confirmationTrip';
import { bagOption } from '../samples/sampleBaggage';
import { brandMessages, contract, flight, trip } from '../samples/sampleFlights';
import { roundTrip } from '../samples/sampleTrips';
import { getBaggageCapacity } from './baggageCapacity';
import type { PaxBaggageOptions } from './bagsByTraveller';
import { getBaggageNudgeDetails, getBaggageNudgeLabelAndUrl } from './extraBagsNotice';
import type { BaggageItem } from './fareBagLines';
import {
  getBaggageStatusBooking,
  getIncludedNotIncludedBaggages,
  getModifiedBaggageListDetails,
} from './includedBags';

const texts = globalThis.iLn.SelfServeResources;
const { BaggageNudgeForCarryonNotIncludedExtraNotPurchasable: carryOnNudge } = texts;
// The resources are one object shared by all tests here. Restoring the text in a hook works even
// if the test that replaced it fails.
afterEach(() => {
  texts.BaggageNudgeForCarryonNotIncludedExtraNotPurchasable = carryOnNudge;
});

// A value in the first unit wins, so "50 LB/23 KG" ignores the kilograms. Otherwise the metric
// value is converted and rounded down: 23 × 2.205 = 50.7 gives 50, and 158 × 0.394 = 62.3 gives
// 62. In "TO50LB" the number is joined to a word and becomes NaN. That counts as found but
// unreadable, so the 23 KG after it is not used and the result is empty.
test.each([
  ['UP TO 50 LB/23 KG', 'Up to 50 pounds'],
  ['UP TO 23 KG', 'Up to 50 pounds'],
  ['UP TO 158 CM', 'Up to 62 inches'],
  ['UP TO 62 LI AND 50 LB', 'Up to 62 inches & 50 pounds'],
  ['UP TO50LB 23 KG', ''],
  ['ONE BAG', ''],
  [undefined, ''],
])('the baggage size %p is shown as "%s"', (description, text) => {
  expect(getBaggageCapacity(description)).toBe(text);
});

/**
 * Takes the messages as a raw string, so that tests can also pass text that is not valid JSON.
 */
const withMessages = (dbBrandMessage?: string) => {
  const day = '2099-05-04T08:00:00';
  const flights = [{ ...flight(0, 'JFK-ORD', day, day, 1), dbBrandMessage }];
  return { bookings: [{ data: { contract: contract(trip(2, 1, flights)) } }] };
};
/**
 * In the cases below, a `ServiceType` of "F" leads to an included bag and "N" to one that is not
 * included.
 */
const line = (Description: string, ServiceType: string): BrandMessage => ({
  GroupName: 'Baggage',
  Description,
  ServiceType,
});

describe('baggage allowance of a fare', () => {
  test('lists which bags are included and which are not', () => {
    const allowance = getIncludedNotIncludedBaggages(roundTrip, 1);
    expect(allowance).toMatchObject({
      personalItems: null,
      carryOnBaggage: { title: 'Carry-on bag', capacity: 'Up to 45 inches & 15 pounds', isIncluded: true },
      checkedBaggage: { isIncluded: false },
      includedItems: ['CARRYON_BAG'],
      notIncludedItems: ['CHECKED_BAG'],
    });
    expect(getBaggageStatusBooking(roundTrip, 2)).toEqual({
      checkedBagStatus: 'Not-Included',
      carryOnBagStatus: 'Included',
    });
  });

  test('lists a first checked bag only once', () => {
    const record = withMessages(JSON.stringify([line('FIRST CHECKED BAG', 'F')]));
    // `toMatchObject` compares arrays in full, so an extra CHECKED_BAG next to FIRST_CHECKED_BAG
    // would fail here.
    expect(getIncludedNotIncludedBaggages(record)).toMatchObject({
      checkedBaggage: { isIncluded: true },
      includedItems: ['FIRST_CHECKED_BAG'],
    });
    // The status is stricter than the allowance: the same line leaves it at "Unknown".
    expect(getBaggageStatusBooking(record, 1).checkedBagStatus).toBe('Unknown');
  });

  test('uses the line that matches the last of several search words', () => {
    // Both lines mention a carry-on bag but disagree. The expected false can only come from the
    // first, so this fails if the plain "CARRY ON" line is used instead.
    const lines = [line('CARRY ON HAND BAGGAGE', 'N'), line('CARRY ON', 'F')];
    expect(
      getIncludedNotIncludedBaggages(withMessages(JSON.stringify(lines))).carryOnBaggage?.isIncluded,
    ).toBe(false);
  });

  // Covers no text, valid JSON that is not a list, and text that cannot be parsed. None of them
  // may throw.
  test.each([undefined, '', '{}', 'null', 'not JSON'])(
    'is unknown when the fare messages are %p',
    (messages) => {
      // An unknown bag must appear in neither list, since listing it as not included would be a
      // claim about the fare.
      expect(getIncludedNotIncludedBaggages(withMessages(messages))).toMatchObject({
        carryOnBaggage: null,
        includedItems: [],
        notIncludedItems: [],
      });
      expect(getBaggageStatusBooking(withMessages(messages), 1).carryOnBagStatus).toBe('Unknown');
    },
  );

  test('ignores messages about other services, such as seats', () => {
    const seats = brandMessages.filter(({ GroupName }) => GroupName === 'Seats');
    expect(getIncludedNotIncludedBaggages(withMessages(JSON.stringify(seats))).notIncludedItems).toEqual([]);
  });
});

/**
 * Leaving out `isIncluded` stands for an unknown allowance.
 */
const item = (type: BaggageItem['type'], isIncluded?: boolean): BaggageItem => ({
  id: type,
  type,
  title: '',
  capacity: '',
  isIncluded,
});

test('the trip tab shows one row for all checked bags', () => {
  // Three items become two rows. The carry-on bag moves to the front, and the row for checked bags
  // counts as included because the first one is, although the second is not. The titles come from
  // the function, as the items have empty ones.
  const items = [item('SECOND_CHECKED_BAG', false), item('FIRST_CHECKED_BAG', true), item('CARRYON_BAG')];
  expect(getModifiedBaggageListDetails(items)).toMatchObject([
    { id: 'CARRYON_BAG', title: 'Carry On Bag' },
    { id: 'CHECKED_BAG', title: 'Checked Bag', isIncluded: true },
  ]);
});

describe('notice above the extra bags', () => {
  // An offer for one passenger. An empty `options` list means that no bag of that kind is on sale.
  const onSale = (carryOn: boolean, checked: boolean) =>
    [
      {
        carryOnBaggageDetails: { options: carryOn ? [bagOption(1, 25)] : [] },
        checkedBaggageDetails: { options: checked ? [bagOption(1, 35)] : [] },
      },
    ] as PaxBaggageOptions[];
  const allowance = (checked: boolean | undefined, carryOn: boolean) => [
    item('FIRST_CHECKED_BAG', checked),
    item('CARRYON_BAG', carryOn),
  ];
  const bag = [{ baggageNo: 1 }];

  // Each row gives the bags bought, the allowance, the bags on sale, the expected type of notice
  // and a pattern for its title. An undefined type still means that the notice is shown. The
  // patterns starting with "t include" skip the apostrophe before it, and `/./` accepts any title
  // that is not empty.
  test.each([
    [
      'both bags included, more on sale',
      [],
      allowance(true, true),
      onSale(false, true),
      undefined,
      /include.*carry-on and/,
    ],
    [
      'both bags included, none on sale',
      [],
      allowance(true, true),
      onSale(false, false),
      'FULL_COVERED_WARNING',
      /./,
    ],
    [
      'no carry-on bag included, only checked bags on sale',
      [],
      allowance(true, false),
      onSale(false, true),
      'FULL_COVERED_WARNING',
      /t include a carry-on bag/,
    ],
    [
      'no checked bag included, checked bags on sale',
      [],
      allowance(false, true),
      onSale(false, true),
      'WARNING',
      /t include a checked/,
    ],
    [
      'unknown allowance, bags bought',
      bag,
      [item('CARRYON_BAG', true)],
      onSale(false, false),
      'WARNING',
      /don't know/,
    ],
    ['bags bought, more on sale', bag, allowance(true, true), onSale(true, false), undefined, /added bags/],
  ])('matches the fare and the bags on sale: %s', (_, bought, items, passengers, nudgeType, title) => {
    const nudge = getBaggageNudgeDetails(bought, items, passengers);
    expect(nudge).toMatchObject({ show: true, nudgeType });
    expect(nudge.title).toMatch(title);
  });

  test('is hidden when all bags are bought or the allowance is unknown', () => {
    // The same allowance and offer show a FULL_COVERED_WARNING above when no bag was bought, so
    // the purchase is what hides the notice.
    expect(getBaggageNudgeDetails(bag, allowance(true, true), onSale(false, false)).show).toBe(false);
    expect(getBaggageNudgeDetails([], allowance(undefined, true), onSale(true, true)).show).toBe(false);
  });

  test('is hidden when its text is unreadable', () => {
    // This is the text needed when the fare has no carry-on bag and none is on sale. The parsing
    // error must come back in `err` instead of being thrown.
    texts.BaggageNudgeForCarryonNotIncludedExtraNotPurchasable = '{';
    expect(getBaggageNudgeDetails([], allowance(true, false), [])).toEqual({
      show: false,
      err: expect.any(SyntaxError),
    });
  });

  // The made-up code "U&A" shows that the value is encoded: a bare "&" would end the parameter
  // after "U". An undefined `isDomesticBooking` leads to the international page.
  test.each([
    ['airline_name', true, 'btype=domestic&alcode=U%26A', 'United'],
    ['airline_name_baggage_policy', undefined, 'btype=international&alcode=U%26A', "United's baggage policy"],
  ])("links %s to the airline's baggage fees", (key, isDomesticBooking, query, label) => {
    const link = getBaggageNudgeLabelAndUrl(key, {
      airlineCode: 'U&A',
      airlineName: 'United',
      isDomesticBooking,
    });
    expect(link).toEqual({
      url: expect.stringMatching(new RegExp(`/travel/baggage-fees/\\?${query}$`)),
      label,
    });
  });
});
