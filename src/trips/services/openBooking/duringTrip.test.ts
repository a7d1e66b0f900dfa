import { guidOf, openTrip } from '../../../../test/openTrip';
import { stopClock } from '../../../../test/waiting';
import { checkExtraBaggagesInAllLegs, getBaggageSegments } from '../../domain/baggage/bagsOnSale';
import { addItemToCart, getCartItems } from '../../domain/cart/cart';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getAncillariesSelector } from '../ancillaries/ancillarySelectors';
import { getBaggageDataSelector } from '../baggage/baggageSelectors';
import { getLoungeDetails } from '../lounge/loungeDetails';
import { removeBoughtFromCart } from '../purchase/cartAfterReload';
import { setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatMapSelector, getSeatsAddedIntoCartSelector } from '../seatMap/seatMapSelectors';

beforeAll(stopClock);

const DAY_MS = 86_400_000;
const tid = 4102801;

/** Returns the indexes of the flights for which bags, seats and lounges are on sale, and whether add-ons are. */
function onSale() {
  const state = tripsState();
  const bags = getBaggageSegments(getBaggageDataSelector(state)).flatMap((segment, place) =>
    checkExtraBaggagesInAllLegs([segment]).checkedBag ? [place] : [],
  );
  const seats = getSeatMapSelector(state)?.SeatMapSegment?.flatMap(({ SeatMap, SegmentId }) =>
    SeatMap ? [SegmentId] : [],
  );
  const lounges = getLoungeDetails(getConfirmationSelector(state), guidOf(1), true);
  return {
    bags,
    seats,
    lounges: lounges.loungeDetails.map(({ flight }) => flight.orderID),
    addOns: getAncillariesSelector(state)?.some(({ Selected }) => !Selected),
  };
}

test('items for departed flights can no longer be bought, even while the page stays open', async () => {
  await openTrip(1);
  const all = [0, 1, 2, 3];
  // The airline has no seat map for the second flight.
  expect(onSale()).toEqual({ bags: all, seats: [0, 2, 3], lounges: all, addOns: true });
  const bag = { paxOrder: 0, title: '1', baggageType: 'CHECKED_BAG' };
  addItemToCart(tid, 'EXTRA_BAGGAGE', { ...bag, segment: 0, baggageSegment: 'JFK-LHR' });
  addItemToCart(tid, 'EXTRA_BAGGAGE', { ...bag, segment: 3, baggageSegment: 'LHR-JFK' });
  const seatOn = (SegmentID: number) => ({ SegmentID, PaxId: 0, SeatNumber: '12C' }) as SelectedSeat;
  dispatchTrips(setSelectedSeatsForCart({ selectedSeats: [seatOn(0), seatOn(3)] }));

  const today = Date.now();
  jest.setSystemTime(today + 3 * DAY_MS);
  const back = [2, 3];
  expect(onSale()).toEqual({ bags: back, seats: back, lounges: back, addOns: true });
  // The next load calls this function.
  removeBoughtFromCart();
  expect(getCartItems(tid).map(({ segment }) => segment)).toEqual([3]);
  expect(getSeatsAddedIntoCartSelector(tripsState())?.map(({ SegmentID }) => SegmentID)).toEqual([3]);

  jest.setSystemTime(today + 14 * DAY_MS);
  expect(onSale()).toEqual({ bags: [], seats: [], lounges: [], addOns: false });
  expect(getSeatMapSelector(tripsState())?.IsSeatMapAvailable).toBe(false);
});
