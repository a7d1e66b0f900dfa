import { act, screen } from '@testing-library/react-native';
import { guidOf, loadBooking, openTrip } from '../../../../test/openTrip';
import {
  bag,
  checkOut,
  chooseSeats,
  freshCart,
  holdResponses,
  notices,
  pay,
  payButton,
  putAddOnsInCart,
  putSeatsInCart,
  start,
  tidOf,
} from '../../../../test/tripCart';
import { settled, stopClock } from '../../../../test/waiting';
import { addItemToCart, getCartItems, removeItemFromCart } from '../../domain/cart/cart';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getFrontBookingInBackground } from '../../services/lists/frontBookingActions';
import { goodsInBooking } from '../../services/purchase/cartAfterReload';
import { finishPurchase } from '../../services/purchase/finishPurchase';
import { getPaidGoodsSelector } from '../../services/purchase/paidGoods';
import { goodsInDoubt, nameOf } from '../../services/purchase/paymentDoubts';
import { goodsPaid, paymentInDoubt } from '../../services/purchase/purchaseActions';
import { setCartUpdated } from '../../shell/global/globalActions';

beforeAll(stopClock);
beforeEach(freshCart);

/** Returns what the open booking has and can still buy, as the screens read it. */
function lists() {
  const { AncillaryReducer, BaggageReducer, SeatMapReducer, TripAddExtrasReducer, ConfirmationReducer } =
    tripsState();
  const { seatInfo, baggageInfo, tripAddInfo } =
    ConfirmationReducer?.confirmationTrip.bookings?.[0]?.data ?? {};
  const bags = BaggageReducer?.baggageData?.BaggageSegments?.[0]?.PassengerBaggage?.[0]?.BaggageOptionData;
  return {
    protection: AncillaryReducer?.purchasedAncillaries.map(({ id }) => id),
    offered: AncillaryReducer?.recommendedAncillaries.map(({ id }) => id),
    bags: bags?.CheckedBaggageOptions?.filter(({ IsBaggagePurchased }) => IsBaggagePurchased).length,
    boughtBags: baggageInfo?.baggageDetails?.map(({ baggageNo }) => baggageNo),
    seats: SeatMapReducer?.seatMap?.SeatMapSegment?.[0]?.BookedSeats?.map(({ PaxId }) => PaxId),
    bookedSeats: seatInfo?.bookedSeats?.map(({ segmentId, paxId }) => `${segmentId}-${paxId}`),
    extras: TripAddExtrasReducer?.tripAddDetails?.Products?.map(({ ProductCategory }) => ProductCategory),
    showsExtras: TripAddExtrasReducer?.showPurchasedTripAddExtras,
    boughtExtras: tripAddInfo?.offers?.map(({ productCategory }) => productCategory),
  };
}

async function buyAll(options?: Parameters<typeof start>[1]) {
  const services = await start(1, options);
  const before = lists();
  expect(before.offered).toContain(10);
  putAddOnsInCart(1, 10);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  act(() => putSeatsInCart(chooseSeats()));
  await checkOut();
  await pay();
  expect(notices[0]).toMatch(/^Your add-ons are booked/);
  expect(services.complaints).toEqual([]);
  return { before, bought: lists() };
}

/** Repeats the first response of each list, so that the lists never show the purchase. */
function lateLists() {
  const late = new Map<string, unknown>();
  return {
    intercept: ({ path }: { path: string }, answer: unknown) => {
      if (!/GetAdditionalServiceDetails|GetBaggageData|PostBookingAvail|GetDetails|GetTripAdd/.test(path))
        return undefined;
      if (!late.has(path)) late.set(path, structuredClone(answer));
      return structuredClone(late.get(path));
    },
  };
}

test("purchased items count as purchased while the service's lists are late, even a day later", async () => {
  const { before, bought } = await buyAll(lateLists());
  expect(bought).toMatchObject({ bags: 1, boughtBags: [1], boughtExtras: ['ESIM'], extras: ['SmartDelay'] });
  expect([before.showsExtras, bought.showsExtras]).toEqual([false, true]);
  expect(bought.protection).toEqual([...(before.protection ?? []), 10]);
  expect(bought.offered).not.toContain(10);
  expect(bought.seats).toEqual([...(before.seats ?? []), 1]);
  expect(bought.bookedSeats).toEqual([...(before.bookedSeats ?? []), '0-1']);

  // A day later, after an app restart, the services still do not list the purchase.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 24 * 3_600_000);
  await openTrip(1);
  expect(lists()).toEqual(bought);
  const buyAgain = () =>
    finishPurchase({
      booking: { guid: guidOf(1).toUpperCase() },
      goods: [nameOf.addOn(10)],
      bought: () => [],
      uncertain: () => [],
      isRunning: () => false,
      buildRequest: () => ({}),
      action: () => ({ type: 'BUY' }),
      feedback: () => ({ text: '', icon: null as never }),
    });
  expect(buyAgain()).toBeUndefined();
  jest.restoreAllMocks();
});

test('an unclear payment is resolved once the booking lists the items, even without a cart', async () => {
  await buyAll();
  const leftOf = async (...goods: string[]) => {
    act(() => void dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now() })));
    await loadBooking(1);
    return goodsInDoubt(tripsState(), guidOf(1));
  };
  expect(await leftOf(nameOf.addOn(10), nameOf.bag(bag), nameOf.extra('ESIM'))).toEqual([]);
  // The booking shows only one bag, so the second one stays uncertain.
  const second = nameOf.bag({ ...bag, title: '2' });
  expect(await leftOf(second)).toEqual([second]);
});

test('payment is disabled while checking whether another phone has bought the items', async () => {
  const options = {};
  await start(1, options);
  putAddOnsInCart(1, 10);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  expect(payButton()).toBeEnabled();
  const answer = holdResponses(options, /GetBookingFromGuid/);
  await act(async () => {
    dispatchTrips(getFrontBookingInBackground({ guid: guidOf(1) }));
    await settled();
  });
  expect(payButton()).toBeDisabled();
  await act(async () => {
    answer();
    await settled();
  });
  expect(payButton()).toBeEnabled();
});

test('the payment page shows a notice when another phone has already bought everything', async () => {
  const options: Parameters<typeof start>[1] = {};
  await start(1, options);
  putAddOnsInCart(1, 10);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  type Offers = { OptionalServices: { ServiceTypeCode: number; Selected: boolean }[] };
  options.intercept = ({ path }, answer) => {
    if (!/GetAdditionalServiceDetails/.test(path)) return undefined;
    const offers = structuredClone(answer) as Offers;
    for (const offer of offers.OptionalServices) offer.Selected ||= offer.ServiceTypeCode === 10;
    return offers;
  };
  await loadBooking(1);
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.NothingLeftToPay]);
});

test('an item that the service still does not list after four days can be bought again', async () => {
  const { before } = await buyAll(lateLists());
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 4 * 24 * 3_600_000);
  await openTrip(1);
  expect(lists()).toEqual(before);
  jest.restoreAllMocks();
});

test('an item that the service has listed is on sale again only after it was missing for some minutes', async () => {
  const { before, bought } = await buyAll();
  expect(bought.offered).not.toContain(10);
  // A response from before the purchase arrives after one that showed the purchase.
  await openTrip(1);
  const { offered: _, extras: __, ...has } = bought;
  expect(lists()).toMatchObject(has);
  expect(lists().offered).not.toContain(10);
  expect(lists().extras).toEqual(['SmartDelay']);

  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  await openTrip(1);
  expect(lists()).toEqual(before);
  jest.restoreAllMocks();
});

test('refused seats and bags with a declined card are on sale again while the lists are late', async () => {
  const { before } = await buyAll(lateLists());
  const seat = getPaidGoodsSelector(tripsState())?.flatMap(({ awaited }) => awaited.bookedSeat ?? []);
  const lost = ({ path }: { path: string }, answer: unknown) => {
    if (!/GetDetails/.test(path)) return undefined;
    const details = structuredClone(answer) as { data: ConfirmationTrip };
    const { seatInfo, baggageInfo } = details.data.bookings![0]!.data!;
    seatInfo!.bookedSeats!.push({ ...seat![0], seatStatus: 'GDSConfirmationFailed' });
    const bags = { segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 };
    baggageInfo!.baggageDetails!.push({ ...bags, paymentStatus: 'CREDIT_CARD_DECLINE' });
    return details;
  };
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  await openTrip(1, { intercept: lost });
  const { seats, bags } = lists();
  expect({ seats, bags }).toEqual({ seats: before.seats, bags: before.bags });
  jest.restoreAllMocks();
});

test('an item paid for after a declined card is on sale again only when that payment fails too', async () => {
  const late = lateLists();
  let isDeclined = true;
  const options: Parameters<typeof openTrip>[1] = {
    intercept: (request, answer) => {
      const before = late.intercept(request, answer);
      if (!/GetDetails/.test(request.path)) return before;
      const { seatInfo, baggageInfo } = (before as { data: ConfirmationTrip }).data.bookings![0]!.data!;
      seatInfo!.bookedSeatDetailsList = [{ emdDocumentNumber: '', verificationStatus: isDeclined ? 10 : 0 }];
      const bags = { segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 };
      baggageInfo!.baggageDetails = [{ ...bags, paymentStatus: isDeclined ? 'CREDIT_CARD_DECLINE' : '' }];
      return before;
    },
  };
  const { before, bought } = await buyAll(options);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  await openTrip(1, options);
  expect(lists()).toMatchObject({ bags: 1, boughtBags: [1, 1], seats: bought.seats });
  expect(bought.seats).toContain(1);

  // The booking's record has a single entry for both payments.
  isDeclined = false;
  await openTrip(1, options);
  isDeclined = true;
  await openTrip(1, options);
  expect(lists()).toMatchObject({ bags: 0, boughtBags: [1], seats: before.seats });
  jest.restoreAllMocks();
});

test.each([
  ['card declined', 'CREDIT_CARD_DECLINE', 1],
  ['confirmed', 'CONFIRMED', 2],
])(
  'a second bag that was paid for counts as purchased only if the booking confirms it (%s)',
  async (_, paymentStatus, has) => {
    const place = { segmentId: 0, paxId: 0, baggageType: 'Checked' };
    const second = { ...place, baggageNo: 2 };
    const options: Parameters<typeof openTrip>[1] = {
      intercept: ({ path }, answer) => {
        const copy = structuredClone(answer);
        if (/GetDetails/.test(path)) {
          const { data } = copy as { data: ConfirmationTrip };
          data.bookings![0]!.data!.baggageInfo!.baggageDetails = [
            { ...place, baggageNo: 1 },
            { ...second, paymentStatus },
          ];
        } else if (/GetBaggageData/.test(path)) {
          const [flight] = (copy as BaggageAnswer).BaggageSegments!;
          flight!.PassengerBaggage![0]!.BaggageOptionData!.CheckedBaggageOptions![0]!.IsBaggagePurchased =
            true;
        } else return undefined;
        return copy;
      },
    };
    await openTrip(1);
    const bags = { segment: 0, pax: 0, options: 'CheckedBaggageOptions', count: 2 } as const;
    const good = { name: nameOf.bag({ ...bag, title: '2' }), awaited: { bags, boughtBag: second } };
    dispatchTrips(goodsPaid([{ ...good, guid: guidOf(1), since: Date.now() }]));
    await loadBooking(1);
    const now = Date.now();
    jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
    await openTrip(1, options);
    expect(lists().bags).toBe(has);
    jest.restoreAllMocks();
  },
);

test('a third bag stays purchased although the card for the first was declined long before', async () => {
  const place = { segmentId: 0, paxId: 0, baggageType: 'Checked' };
  const record = [{ ...place, baggageNo: 1, paymentStatus: 'CREDIT_CARD_DECLINE' }];
  let listed = 0;
  const options: Parameters<typeof start>[1] = {
    intercept: ({ path }, answer) => {
      const copy = structuredClone(answer);
      if (/GetDetails/.test(path))
        (copy as { data: ConfirmationTrip }).data.bookings![0]!.data!.baggageInfo!.baggageDetails = [
          ...record,
        ];
      else if (/GetBaggageData/.test(path)) {
        const [flight] = (copy as BaggageAnswer).BaggageSegments!;
        const bags = flight!.PassengerBaggage![0]!.BaggageOptionData!.CheckedBaggageOptions!;
        for (const one of bags) one.IsBaggagePurchased = Number(one.Title) <= listed;
      } else return undefined;
      return copy;
    },
  };
  await start(1, options);
  for (const title of ['2', '3']) {
    addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', { ...bag, title });
    act(() => void dispatchTrips(setCartUpdated(true)));
    await checkOut();
    await pay();
    listed = 2;
    await loadBooking(1);
  }
  record.push({ ...place, baggageNo: 2, paymentStatus: 'CONFIRMED' });
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 11 * 60_000);
  await openTrip(1, options);
  expect(lists().bags).toBe(3);
  jest.restoreAllMocks();
});

/** Adds purchases from another phone to the booking's record. The partners' lists do not contain them yet. */
function boughtElsewhere({ path }: { path: string }, answer: unknown) {
  if (!/GetDetails/.test(path)) return undefined;
  const details = structuredClone(answer) as { data: ConfirmationTrip };
  const { seatInfo, baggageInfo, tripAddInfo, invoice } = details.data.bookings![0]!.data!;
  seatInfo!.bookedSeats!.push({ segmentId: 0, paxId: 1, seatNumber: '30C', seatStatus: 'Confirmed' });
  baggageInfo!.baggageDetails!.push({ segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 });
  tripAddInfo!.offers!.push({ productCategory: 'ESIM', productName: 'Travel eSIM' });
  // The invoice still lists this protection, although it has since been cancelled.
  invoice!.soldAdditionalServices!.push({ code: 'insurancebasic', amount: 48 });
  return details;
}

test("items that the booking lists as purchased are not sold while the partners' lists are late", async () => {
  const { purchases } = await start(1, { intercept: boughtElsewhere });
  const { offered, bags, seats, extras } = lists();
  expect(offered).toContain(10);
  expect({ bags, extras }).toEqual({ bags: 1, extras: ['SmartDelay'] });
  expect(seats).toContain(1);
  const name = [nameOf.bag(bag), nameOf.seat(0, 1), nameOf.extra('ESIM')];
  expect(goodsInBooking(tripsState(), guidOf(1))).toEqual(expect.arrayContaining(name));

  putAddOnsInCart(1, 45);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  await pay();
  expect(purchases()).toEqual([]);
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.BoughtBeforePayment]);
  // The item that is not bought yet stays in the cart.
  expect(getCartItems(tidOf(1)).map(({ id }) => id)).toEqual([45]);
});

test('a purchased first bag does not resolve an unclear payment for a second one', async () => {
  const { options } = await openTrip(1);
  const goods = [nameOf.bag({ ...bag, title: '2' })];
  dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now() }));
  options.intercept = boughtElsewhere;
  await loadBooking(1);
  expect(goodsInDoubt(tripsState(), guidOf(1))).toEqual(goods);
});

test('a second bag without a price is named as the item to remove before paying', async () => {
  await start(1, { intercept: boughtElsewhere });
  const second = { ...bag, title: '2' };
  putAddOnsInCart(1, 45);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', second);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  const { BagPriceMissingText, DefaultFallbackReload } = globalThis.iLn.SelfServeResources;
  expect(screen.getByText(BagPriceMissingText)).toBeTruthy();
  expect(screen.queryByText(DefaultFallbackReload)).toBeNull();
  act(() => {
    removeItemFromCart(tidOf(1), 'EXTRA_BAGGAGE', second);
    dispatchTrips(setCartUpdated(false));
  });
  expect(payButton()).toBeEnabled();
});

test('the basic protection is not offered when the better one was purchased', async () => {
  type Offers = { OptionalServices: { ServiceTypeCode: number; Selected: boolean }[] };
  await start(1, {
    intercept: ({ path }, answer) => {
      if (!/GetAdditionalServiceDetails/.test(path)) return undefined;
      const [basic, ...others] = structuredClone(answer as Offers).OptionalServices;
      return { OptionalServices: [basic, ...others, { ...basic, ServiceTypeCode: 15, Selected: true }] };
    },
  });
  const { protection, offered } = lists();
  expect(protection).toContain(15);
  expect(offered).not.toContain(10);
});
