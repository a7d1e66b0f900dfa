import { act, screen } from '@testing-library/react-native';
import { guidOf, loadBooking, openTrip } from '../../../../test/openTrip';
import {
  bag,
  checkOut,
  chooseSeats,
  freshCart,
  hold,
  notices,
  pay,
  payButton,
  put,
  start,
  takeSeats,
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

/** What the open booking has and can still buy, as the screens read it. */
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
  put(1, 10);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  addItemToCart(tidOf(1), 'TRIP_ADD_EXTRAS', { tripAddCategory: 'ESIM' });
  act(() => takeSeats(chooseSeats()));
  await checkOut();
  await pay();
  expect(notices[0]).toMatch(/^Your add-ons are booked/);
  expect(services.complaints).toEqual([]);
  return { before, bought: lists() };
}

/** Answers that know nothing of the purchase. */
function lateLists() {
  const late = new Map<string, unknown>();
  return {
    meanwhile: ({ path }: { path: string }, answer: unknown) => {
      if (!/GetAdditionalServiceDetails|GetBaggageData|PostBookingAvail|GetDetails|GetTripAdd/.test(path))
        return undefined;
      if (!late.has(path)) late.set(path, structuredClone(answer));
      return structuredClone(late.get(path));
    },
  };
}

test('what was bought counts as bought until the lists tell so, also a day later', async () => {
  const { before, bought } = await buyAll(lateLists());
  expect(bought).toMatchObject({ bags: 1, boughtBags: [1], boughtExtras: ['ESIM'], extras: ['SmartDelay'] });
  expect([before.showsExtras, bought.showsExtras]).toEqual([false, true]);
  expect(bought.protection).toEqual([...(before.protection ?? []), 10]);
  expect(bought.offered).not.toContain(10);
  expect(bought.seats).toEqual([...(before.seats ?? []), 1]);
  expect(bought.bookedSeats).toEqual([...(before.bookedSeats ?? []), '0-1']);

  // A day later, after a new start of the app: these services have never heard of the purchase.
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
      build: () => ({}),
      action: () => ({ type: 'BUY' }),
      feedback: () => ({ text: '', icon: null as never }),
    });
  expect(buyAgain()).toBeUndefined();
  jest.restoreAllMocks();
});

test('a doubt ends once the booking shows the goods, though the cart went with the app', async () => {
  await buyAll();
  const leftOf = async (...goods: string[]) => {
    act(() => void dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now() })));
    await loadBooking(1);
    return goodsInDoubt(tripsState(), guidOf(1));
  };
  expect(await leftOf(nameOf.addOn(10), nameOf.bag(bag), nameOf.extra('ESIM'))).toEqual([]);
  // The booking shows one bag.
  const second = nameOf.bag({ ...bag, title: '2' });
  expect(await leftOf(second)).toEqual([second]);
});

test('nothing is paid for while it is asked whether another phone has bought it', async () => {
  const options = {};
  await start(1, options);
  put(1, 10);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  expect(payButton()).toBeEnabled();
  const answer = hold(options, /GetBookingFromGuid/);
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

test('whoever is about to pay hears that another phone has bought it all', async () => {
  const options: Parameters<typeof start>[1] = {};
  await start(1, options);
  put(1, 10);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  type Offers = { OptionalServices: { ServiceTypeCode: number; Selected: boolean }[] };
  options.meanwhile = ({ path }, answer) => {
    if (!/GetAdditionalServiceDetails/.test(path)) return undefined;
    const offers = structuredClone(answer) as Offers;
    for (const offer of offers.OptionalServices) offer.Selected ||= offer.ServiceTypeCode === 10;
    return offers;
  };
  await loadBooking(1);
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.NothingLeftToPay]);
});

test('what was given back before a list told of it can be bought again', async () => {
  const { before } = await buyAll(lateLists());
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 4 * 24 * 3_600_000);
  await openTrip(1);
  expect(lists()).toEqual(before);
  jest.restoreAllMocks();
});

test('what the lists have told of is sold again only once it was given back', async () => {
  const { before, bought } = await buyAll();
  expect(bought.offered).not.toContain(10);
  // An answer from before the purchase comes after one that told of it.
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

test('what the airline refused, or a card never paid for, is on sale again while the lists are late', async () => {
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
  await openTrip(1, { meanwhile: lost });
  const { seats, bags } = lists();
  expect({ seats, bags }).toEqual({ seats: before.seats, bags: before.bags });
  jest.restoreAllMocks();
});

test('what is paid for after an earlier card was declined is sold again only once that payment fails, too', async () => {
  const late = lateLists();
  let isDeclined = true;
  const options: Parameters<typeof openTrip>[1] = {
    meanwhile: (request, answer) => {
      const before = late.meanwhile(request, answer);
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

  // The record has one entry for both payments.
  isDeclined = false;
  await openTrip(1, options);
  isDeclined = true;
  await openTrip(1, options);
  expect(lists()).toMatchObject({ bags: 0, boughtBags: [1], seats: before.seats });
  jest.restoreAllMocks();
});

test.each([
  ['has declined it', 'CREDIT_CARD_DECLINE', 1],
  ['has it', 'CONFIRMED', 2],
])(
  'a second bag that was paid for here, when the record says that the booking %s',
  async (_, paymentStatus, has) => {
    const place = { segmentId: 0, paxId: 0, baggageType: 'Checked' };
    const second = { ...place, baggageNo: 2 };
    const options: Parameters<typeof openTrip>[1] = {
      meanwhile: ({ path }, answer) => {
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

test('a third bag stays bought though a card for the first was declined long before', async () => {
  const place = { segmentId: 0, paxId: 0, baggageType: 'Checked' };
  const record = [{ ...place, baggageNo: 1, paymentStatus: 'CREDIT_CARD_DECLINE' }];
  let listed = 0;
  const options: Parameters<typeof start>[1] = {
    meanwhile: ({ path }, answer) => {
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

/** The record of the booking tells what another phone has bought; the partners' lists don't know it yet. */
function boughtElsewhere({ path }: { path: string }, answer: unknown) {
  if (!/GetDetails/.test(path)) return undefined;
  const details = structuredClone(answer) as { data: ConfirmationTrip };
  const { seatInfo, baggageInfo, tripAddInfo, invoice } = details.data.bookings![0]!.data!;
  seatInfo!.bookedSeats!.push({ segmentId: 0, paxId: 1, seatNumber: '30C', seatStatus: 'Confirmed' });
  baggageInfo!.baggageDetails!.push({ segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 });
  tripAddInfo!.offers!.push({ productCategory: 'ESIM', productName: 'Travel eSIM' });
  // It was given back since.
  invoice!.soldAdditionalServices!.push({ code: 'insurancebasic', amount: 48 });
  return details;
}

test('what the record of the booking calls bought is not sold while the partners are late', async () => {
  const { purchases } = await start(1, { meanwhile: boughtElsewhere });
  const { offered, bags, seats, extras } = lists();
  expect(offered).toContain(10);
  expect({ bags, extras }).toEqual({ bags: 1, extras: ['SmartDelay'] });
  expect(seats).toContain(1);
  const name = [nameOf.bag(bag), nameOf.seat(0, 1), nameOf.extra('ESIM')];
  expect(goodsInBooking(tripsState(), guidOf(1))).toEqual(expect.arrayContaining(name));

  put(1, 45);
  addItemToCart(tidOf(1), 'EXTRA_BAGGAGE', bag);
  act(() => void dispatchTrips(setCartUpdated(true)));
  await checkOut();
  await pay();
  expect(purchases()).toEqual([]);
  expect(notices).toEqual([globalThis.iLn.SelfServeResources.BoughtBeforePayment]);
  // The rest can be bought.
  expect(getCartItems(tidOf(1)).map(({ id }) => id)).toEqual([45]);
});

test('news of the first bag leaves it open whether a second was paid for', async () => {
  const { options } = await openTrip(1);
  const goods = [nameOf.bag({ ...bag, title: '2' })];
  dispatchTrips(paymentInDoubt({ guid: guidOf(1), goods, since: Date.now() }));
  options.meanwhile = boughtElsewhere;
  await loadBooking(1);
  expect(goodsInDoubt(tripsState(), guidOf(1))).toEqual(goods);
});

test('a further bag without a price, because the list is late, is named as what to take out', async () => {
  await start(1, { meanwhile: boughtElsewhere });
  const second = { ...bag, title: '2' };
  put(1, 45);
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

test('who has the better protection is not sold the basic one beside it', async () => {
  type Offers = { OptionalServices: { ServiceTypeCode: number; Selected: boolean }[] };
  await start(1, {
    meanwhile: ({ path }, answer) => {
      if (!/GetAdditionalServiceDetails/.test(path)) return undefined;
      const [basic, ...others] = structuredClone(answer as Offers).OptionalServices;
      return { OptionalServices: [basic, ...others, { ...basic, ServiceTypeCode: 15, Selected: true }] };
    },
  });
  const { protection, offered } = lists();
  expect(protection).toContain(15);
  expect(offered).not.toContain(10);
});
