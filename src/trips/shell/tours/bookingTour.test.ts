/*
 * Tests the booking tour from its texts to its positions on the screen. The first tests build the
 * steps from a set of offers and look at their order and wording, without a store. The later ones
 * use fake views and areas to check how far positions are shifted on a scrolled page, and when a
 * step asks for scrolling.
 */
import type { View } from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';
import { createEffectStore } from '../../../kit/store/createEffectStore';
import { provideTripsStore, type TripsState, tripsState } from '../../domain/state/tripsState';
import { getBookingDetailsCoachMarkDetails, type TourOffers, withoutSteps } from './bookingDetailsTour';
import { CoachMarkPage } from './coachMarkRecords';
import { setShareIconOriginalTop } from './coachMarksActions';
import { CoachMarksReducer } from './coachMarksReducer';
import { updateCoachMarkHighlightedArea, updateCoachMarkPositionsForPage } from './markAreas';

const allSteps = 'SHARE_ICON TRIP_CARD_ACTIONS VIEW_DETAILS WHAT_CAN_WE_HELP_YOU_WITH';

// In the last row, 'VIEW_DETAILS' points to a missing step whose successor 'CROSS_SELL' is missing
// too. Its link is therefore moved on twice and ends at 'RECOMMENDED_ADDONS'.
test.each<[offers: TourOffers, missing: string[], rest: string]>([
  [{}, [], allSteps],
  [{ showAddonsRecommendations: true }, [], `${allSteps} RECOMMENDED_ADDONS`],
  [
    { showHotelRecommendations: true, showAddonsRecommendations: true },
    [],
    `${allSteps} CROSS_SELL RECOMMENDED_ADDONS`,
  ],
  [
    { airportTaxiEnabled: true, showAddonsRecommendations: true },
    ['WHAT_CAN_WE_HELP_YOU_WITH', 'CROSS_SELL'],
    'SHARE_ICON TRIP_CARD_ACTIONS VIEW_DETAILS RECOMMENDED_ADDONS',
  ],
])(
  'steps of the booking tour with the offers %j when %j is missing on the page',
  (offers, missing, expected) => {
    const steps = withoutSteps(getBookingDetailsCoachMarkDetails(offers), (id) => missing.includes(id));
    const walked = [];
    // Follows the `nextId` links from the first step. The empty id of the last step ends the loop,
    // and steps that nothing links to never appear in the result.
    for (let id = 'SHARE_ICON'; id; id = steps[id]?.content.nextId ?? '') walked.push(id);
    expect(walked.join(' ')).toBe(expected);
  },
);

test('the text of the booking tour names what is on offer', () => {
  const about = (offers: TourOffers) =>
    getBookingDetailsCoachMarkDetails(offers).TRIP_CARD_ACTIONS?.content.description;
  // With nothing on offer, the sentence is filled with the default text of the step.
  expect(about({})).toBe('Here you find all about your flight.');
  // The names follow the fixed order of the tour, seats before bags before lounges, although the
  // offers are given in another order here.
  expect(about({ seatsPurchasable: true, loungePurchasable: true, baggagePurchasable: true })).toBe(
    'Here you find your seats, extra bags and airport lounges.',
  );
});

/**
 * Imitates a mounted view. The callback gets its values in React Native's order: x, y, width,
 * height, then the position on the page, so `top` comes last. It is called at once, which lets the
 * test read the store directly afterwards.
 */
const viewAt = (top: number, height = 20) => ({
  current: {
    measure: (then: (...place: number[]) => void) => then(0, 0, 100, height, 10, top),
  } as unknown as View,
});

// The last column is the recorded top minus the measured one: 120 - (-30) = 150. All other areas
// must be moved down by the same distance.
test.each([
  ['scrolled off the screen', 120, -30, 150],
  ['scrolled a little', 120, 50, 70],
  ['not scrolled', 120, 120, 0],
])(
  'on a page that is %s, all highlighted areas are at their original positions',
  (_, recorded, measured, way) => {
    const store = createEffectStore<TripsState>({ CoachMarksReducer }, function* none() {});
    provideTripsStore(store);
    // The original position has to be in the store before the update, which derives the scrolled
    // distance from it.
    store.dispatch(setShareIconOriginalTop(recorded));
    updateCoachMarkPositionsForPage(
      { SHARE_ICON: viewAt(measured), CROSS_SELL: viewAt(300) },
      CoachMarkPage.BOOKING_DETAILS,
      {},
    );
    const areas = tripsState().CoachMarksReducer?.coachMarksHighlightedArea;
    expect([areas?.SHARE_ICON?.top, areas?.CROSS_SELL?.top]).toEqual([recorded, 300 + way]);
  },
);

test('a tour step without room for its text below asks to scroll the page', () => {
  // The space needed below a target is 180 after scaling, but never less than 180 itself.
  const room = Math.max(180, normalizeHeight(180));
  const isScrolled = (py: number) =>
    updateCoachMarkHighlightedArea(
      CoachMarkPage.BOOKING_DETAILS,
      'CROSS_SELL',
      { px: 0, py, width: 100, height: 60 },
      {},
      {},
    ).CROSS_SELL?.screenToBeScrolled;
  // Checks both sides of the limit. With a screen height of 800 and a room of 180, a target 60
  // high still fits at 560, since 560 + 60 + 180 = 800, and needs scrolling at 561.
  expect([isScrolled(screenHeight - room - 60), isScrolled(screenHeight - room - 59)]).toEqual([false, true]);
});
