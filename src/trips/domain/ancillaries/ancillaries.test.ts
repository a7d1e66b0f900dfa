import { enUs } from '../../../data/resources/en-us';
import { esUs } from '../../../data/resources/es-us';
import { frCa } from '../../../data/resources/fr-ca';
import type { ConfirmationTrip } from '../records/confirmationTrip';
import { optionalServices } from '../samples/sampleServices';
import { roundTrip } from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { AncillaryId, AncillaryType } from '../vocabulary/ancillaryNames';
import { FlowType } from '../vocabulary/bookingKinds';
import { getAncillaryData, getAncillaryDataV2 } from './ancillaryContent';
import { getInsuranceState, getIsAncillaryPurchased } from './ancillaryStates';
import { getAncillaryList, getModifiedAncillaryData, getModifiedAncillaryList } from './shownAncillaries';
import { getBoardingPassState } from './siteAncillaryStates';

const open = (confirmationTrip: ConfirmationTrip) =>
  provideTripsStore({ getState: () => ({ ConfirmationReducer: { confirmationTrip } as never }) });
beforeEach(() => open({}));

const pointsOf = (code: number) =>
  getAncillaryData(AncillaryId[code])?.points?.map(({ text, condition }) => condition ?? text);

test.each([
  ['English', {}],
  ['Spanish', esUs.SelfServeResources],
  ['French', frCa.SelfServeResources],
])('in %s, all ancillary names are unique', (_, texts) => {
  const all = { ...enUs.SelfServeResources, ...texts };
  const names = Object.entries(all).filter(
    ([key]) => key.startsWith('AncillaryType') && !key.includes('Plan'),
  );
  expect(names.length).toBeGreaterThan(30);
  expect(new Set(names.map(([, name]) => name)).size).toBe(names.length);
});

test('ancillary texts contain their fixed amounts', () => {
  expect(pointsOf(45)).toContain('Get a $50 coupon for your next trip.');
  expect(pointsOf(15)).toContain('Up to $100000');
  expect(pointsOf(220)?.join()).toContain('$1000 for each bag');
  const [stay] = getAncillaryData(AncillaryType.INSURANCE_BASIC, FlowType.HOTEL)?.points ?? [];
  expect(stay?.subPoints?.map(({ text }) => text)).toContain('Medical care up to $10,000');
});

test('no ancillary card shows an unresolved placeholder', () => {
  open(roundTrip);
  for (const read of [getAncillaryData, getAncillaryDataV2])
    for (const code of getAncillaryList())
      for (const flow of [FlowType.AIR, FlowType.HOTEL, FlowType.CAR]) {
        const points = read(AncillaryId[code], flow)?.points ?? [];
        const lines = points.flatMap(({ text, condition, subPoints = [] }) => [
          text,
          condition,
          ...subPoints.map((line) => line.text),
        ]);
        expect(lines.join()).not.toContain('{{');
      }
});

const bought = (changes: object): ConfirmationTrip => ({
  bookings: [{ flowType: FlowType.AIR, data: { ...roundTrip.bookings?.[0]?.data, ...changes } }],
});
const invoice = { bundles: ['FLEXIBLE_TICKET'] };

test.each([
  ['seats, bags and add-ons', bought({ invoice }), 'Seats, bags and other add-ons'],
  ['add-ons', bought({ invoice, seatInfo: {}, baggageInfo: {} }), 'Add-ons'],
  ['seats', bought({ baggageInfo: {} }), 'Seats'],
])('the card says that the purchased %s are not refunded', (_, trip, items) => {
  open(trip);
  expect(pointsOf(89)).toHaveLength(3);
  expect(pointsOf(89)?.[2]).toBe(`${items} are not refunded.`);
});

test('an ancillary that is not sold has no card content', () => {
  expect(pointsOf(89)).toHaveLength(2);
  for (const code of [25, 98]) {
    expect(getAncillaryData(AncillaryId[code])).toBeUndefined();
    expect(getAncillaryDataV2(AncillaryId[code])).toEqual({});
  }
  expect(getAncillaryData(AncillaryType.INSURANCE_BASIC, FlowType.AIRPORT_TRANSFER)).toEqual({ show: false });
});

test('new ancillary cards have a disclaimer, old ones a "learn more" link', () => {
  const [first, newer] = [getAncillaryData, getAncillaryDataV2].map((read) => read(AncillaryId[10]));
  expect(first).toMatchObject({ learnMore: expect.stringContaining('travel-protection') });
  expect(first).not.toHaveProperty('disclaimer');
  expect(newer).toMatchObject({ disclaimer: expect.stringContaining('travelProtection_disclaimer') });
  expect(newer).not.toHaveProperty('learnMore');
});

test('the ancillaries of a booking are listed once, and can be limited to recommended ones', () => {
  const ids = (recommendedOnly?: boolean) =>
    getModifiedAncillaryList([...optionalServices, ...optionalServices], FlowType.AIR, recommendedOnly).map(
      ({ id }) => id,
    );
  expect(ids()).toEqual([10, 15, 45, 70, 89, 97, 220]);
  expect(ids(true)).toEqual([10, 15, 45, 220]);
  globalThis.torvikSetting.ServiceModeConfigurationSettings = { ShowPellmoraAddon: false };
  expect(ids()).not.toContain(97);
});

test('baggage assistance keeps its own code and price, though its text is that of baggage protection', () => {
  const services = [{ ServiceTypeCode: 95, TotalAmount: 18 }];
  expect(getModifiedAncillaryData(95, services)).toMatchObject({ id: 95, cost: 18 });
  expect(getModifiedAncillaryData(95)).toMatchObject({ id: 41, title: 'Baggage protection' });
});

const services = (...ids: number[]) => ids.map((id) => ({ id }));

test.each([
  [[10], [15], 'BASIC'],
  [[10, 15], [], 'UPGRADED'],
  [[15], [], 'UPGRADED'],
  [[45], [10], 'NOT_PURCHASED'],
  [[45], [45], 'UNAVAILABLE'],
])('with %j bought and %j on offer the insurance is %s', (purchased, recommended, state) => {
  expect(getInsuranceState(services(...purchased), services(...recommended))).toBe(state);
});

test.each([
  [[], [], 'NOT_APPLICABLE'],
  [[], [70], 'AVAILABLE'],
  [[70], [70], 'PURCHASED'],
])('with %j bought and %j on offer the boarding pass is %s', (purchased, recommended, state) => {
  expect(getBoardingPassState(services(...purchased), services(...recommended))).toBe(state);
});

test('no ancillary counts as purchased while the services are loading', () => {
  expect(getIsAncillaryPurchased(optionalServices, false, 220)).toBe(true);
  expect(getIsAncillaryPurchased(optionalServices, true, 220)).toBe(false);
});
