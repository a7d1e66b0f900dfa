import type { BaggageAnswer, BaggageOption } from '../records/baggageAnswer';
import { baggageAnswer, bagOption } from '../samples/sampleBaggage';
import { contract, flight, trip } from '../samples/sampleFlights';
import { guids, roundTrip } from '../samples/sampleTrips';
import { getAllBaggageDetails, getBookBaggageSelectionList } from './baggageCart';
import { getBaggageSegmentsForTabbar } from './baggageTabs';
import {
  checkForAnyPurchasableBaggages,
  checkIfExtraBaggagesArePurchasable,
  getAllPaxBaggageOptionsList,
} from './bagsByTraveller';
import {
  checkExtraBaggagesInAllLegs,
  getPassengerBaggageOptions,
  hasAllExtraBaggagesPurchased,
} from './bagsOnSale';
import {
  getBaggageStatus,
  getPurchasedBaggageInfo,
  getPurchasedBaggagesForSegment,
  getPurchasedBaggageTypeContent,
} from './boughtBags';
import {
  getBaggageList,
  getMinCostFromOptions,
  getPurchasedBaggageListForPassenger,
} from './siteBaggageLists';

const answer = baggageAnswer();
const [firstFlight] = answer.BaggageSegments!;

const offering = (checked: BaggageOption[], carryOn: BaggageOption[] = []): BaggageAnswer => ({
  BaggageSegments: [
    {
      PassengerBaggage: [
        { BaggageOptionData: { CheckedBaggageOptions: checked, CarryOnBaggageOptions: carryOn } },
      ],
    },
  ],
});

/** Returns one option per number of bags. The numbers in `bought` are marked as purchased. */
const options = (titles: number[], bought: number[] = []) =>
  titles.map((title) => bagOption(title, title * 30, bought.includes(title)));

test.each([
  ['options 1 and 2 of 3 are bought', options([1, 2, 3], [1, 2]), true, false],
  ['the largest option is bought', options([1, 2, 3], [3]), false, true],
  ['the largest option is not the last one', options([3, 1, 2], [2]), true, true],
  ['no option is bought', options([1]), true, false],
  ['there are no options', [], false, false],
])('extra bags are on sale only if a larger option is left: %s', (_, checked, isOnSale, allBought) => {
  const offer = offering(checked);
  const passengers = [{ PaxOrder: 0 }];
  const records = getAllPaxBaggageOptionsList(offer.BaggageSegments![0], passengers, [], true);
  expect(checkIfExtraBaggagesArePurchasable(records).checkedBagPurchasable).toBe(isOnSale);

  // The calls above must not change the order of the options in the offer.
  expect(hasAllExtraBaggagesPurchased(offer)).toBe(allBought);
  const titles = records[0]?.checkedBaggageDetails.options.map(({ Title }) => Number(Title)) ?? [];
  expect(titles).toEqual([...titles].sort());
});

test('checkIfExtraBaggagesArePurchasable sorts the baggage options in place', () => {
  const checkedBaggageDetails = { options: options([3, 1, 2], [3]) } as never;
  const records = [{ checkedBaggageDetails }];
  expect(checkIfExtraBaggagesArePurchasable(records).checkedBagPurchasable).toBe(false);
  expect(checkedBaggageDetails).toEqual({ options: options([1, 2, 3], [3]) });
});

test('extra bags count as available when any leg still offers some', () => {
  expect(checkExtraBaggagesInAllLegs(answer.BaggageSegments)).toEqual({ carryOnBag: true, checkedBag: true });
  expect(checkExtraBaggagesInAllLegs(offering(options([1], [1])).BaggageSegments)).toEqual({
    carryOnBag: false,
    checkedBag: false,
  });
  expect(checkExtraBaggagesInAllLegs(undefined)).toEqual({ carryOnBag: false, checkedBag: false });
});

test('the bags tab lists only travellers who can buy bags or have bought some', () => {
  const bought = getPurchasedBaggagesForSegment(roundTrip, guids.roundTrip, 0);
  const passengers = [...answer.PassengerList!, { PaxOrder: 2, FirstName: 'Ella' }];

  const open = getAllPaxBaggageOptionsList(firstFlight, passengers, bought, true);
  expect(open.map(({ id }) => id)).toEqual([0, 1]);
  expect(checkForAnyPurchasableBaggages(open)).toBe(true);

  const closed = getAllPaxBaggageOptionsList(firstFlight, passengers, bought, false);
  expect(closed.map(({ id }) => id)).toEqual([0]);
  expect(closed[0]?.purchasedCheckedBaggageDetails.options).toEqual(bought);
  expect(checkForAnyPurchasableBaggages(closed)).toBe(false);
});

test('baggage lists show the lowest price of each bag type', () => {
  const [maria] = getBaggageList(firstFlight, answer.PassengerList, true);
  expect(maria?.baggageListForPassenger.map(({ type, minCost }) => [type, minCost])).toEqual([
    ['FIRST_CHECKED_BAG', 35],
    ['CARRYON_BAG', 25],
  ]);
  expect(getBaggageList(firstFlight, answer.PassengerList, false)[0]?.baggageListForPassenger).toEqual([]);
  expect(getPurchasedBaggageListForPassenger([{ baggageType: 'CarryOn' }])).toHaveLength(1);
  expect(getMinCostFromOptions([])).toBe(0);
  expect(getPassengerBaggageOptions(9, firstFlight)).toEqual({});
});

describe('bags in the cart', () => {
  const item = (paxOrder: number, title: string, baggageType = 'CHECKED_BAG') => ({
    paxOrder,
    segment: 1,
    title,
    baggageType,
  });
  const linesOf = (...items: ReturnType<typeof item>[]) =>
    getAllBaggageDetails(items, answer.BaggageSegments, answer.PassengerList);
  const switchFees = (on: boolean) => {
    globalThis.torvikSetting.ServiceModeConfigurationSettings!.EnableBaggageFeePerBaggage = on;
  };
  afterEach(() => switchFees(true));

  test('are listed with their price and a protection fee for each bag', () => {
    const lines = linesOf(item(0, '1'), item(1, '2'));
    expect(lines.map(({ Price, description, disabled }) => [Price, description, disabled])).toEqual([
      [35, 'Maria Lindqvist (ORD - LAX)', undefined],
      [80, 'Jonas Lindqvist (ORD - LAX)', undefined],
      [15, 'Includes Delayed Baggage Protection', true],
    ]);
    switchFees(false);
    expect(linesOf(item(0, '1'))).toHaveLength(1);
  });

  test('of a passenger with a single name show only that name', () => {
    const passengers = answer.PassengerList!.map((passenger) => ({ ...passenger, FirstName: null }));
    const [line] = getAllBaggageDetails([item(0, '1')], answer.BaggageSegments, passengers as never);
    expect(line?.description).toBe('Lindqvist (ORD - LAX)');
  });

  test('for the cabin have a fee without protection', () => {
    expect(linesOf(item(0, '1', 'CARRYON_BAG')).at(-1)).toMatchObject({ Price: 5, description: '' });
  });

  test('are purchased with all selections of the chosen option', () => {
    const items = [item(0, '2'), item(1, '1', 'CARRYON_BAG')];
    expect(getBookBaggageSelectionList(answer, items).map(({ Id }) => Id)).toEqual(['2-0', '2-1', '1-0']);
  });

  test('are not purchased for an unknown passenger or when no longer offered', () => {
    expect(linesOf(item(9, '1'))).toMatchObject([{ description: ' (ORD - LAX)', Price: undefined }]);
    expect(getBookBaggageSelectionList(answer, [item(9, '1'), item(0, '7')])).toEqual([]);
  });
});

test('each flight tab finds its bags, even when two flights leave from the same airport', () => {
  expect(getBaggageSegmentsForTabbar(roundTrip, answer)).toEqual([
    { id: 0, title: 'JFK - ORD', baggageSegmentId: 0 },
    { id: 1, title: 'ORD - LAX', baggageSegmentId: 1 },
    { id: 2, title: 'LAX - ORD', baggageSegmentId: 2 },
    { id: 3, title: 'ORD - JFK', baggageSegmentId: 3 },
  ]);

  const day = '2099-05-04T08:00:00';
  const again = [flight(0, 'JFK-ORD', day, day, 1), flight(4, 'JFK-ORD', day, day, 1)];
  const trips = { bookings: [{ data: { contract: contract(trip(2, 1, again)) } }] };
  const segments = [
    { Origin: 'JFK', Destination: 'ORD' },
    { Origin: 'JFK', Destination: 'ORD' },
    { Origin: 'JFK', Destination: 'MDW' },
    { Origin: 'LAX', Destination: 'JFK' },
  ];
  expect(
    getBaggageSegmentsForTabbar(trips, { BaggageSegments: segments }).map((tab) => tab.baggageSegmentId),
  ).toEqual([0, 4, 0, undefined]);
});

test('purchased bags are titled by their number, the highest number first', () => {
  const bags = [
    { baggageNo: 1, baggageType: 'Checked' },
    { baggageNo: 2, baggageType: 'CarryOn' },
  ];
  expect(getPurchasedBaggageInfo(bags).map(({ Title }) => Title)).toEqual(['2 bags', '1 bag']);
  const [declined, paid] = ['CREDIT_CARD_DECLINE', 'CONFIRMED'].map((paymentStatus) => ({ paymentStatus }));
  expect(getPurchasedBaggageInfo([declined!, paid!])[0]).toMatchObject(paid!);
  expect(getPurchasedBaggageTypeContent(bags, 'FIRST_CHECKED_BAG')?.map(({ Title }) => Title)).toEqual([
    '1 Bag',
  ]);
  expect(getPurchasedBaggageTypeContent(undefined, 'CARRYON_BAG')).toBeUndefined();
});

test.each([
  ['PAYMENTPENDING', 'Payment pending', '#B47100'],
  ['CONFIRMED', 'Confirmed', '#008A04'],
  ['CREDIT_CARD_DECLINE', 'Card declined', '#F35114'],
  [undefined, 'Pending', '#B47100'],
])('a bag with payment status %p is shown as "%s"', (paymentStatus, status, color) => {
  expect(getBaggageStatus(paymentStatus)).toEqual({ status, color });
});
