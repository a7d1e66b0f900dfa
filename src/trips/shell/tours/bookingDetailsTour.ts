import { getParsedData } from '../../../common/storage/parsedData';
import { normalizeHeight } from '../../../common/ui/normalize';
import { capitalizeString, getCommaAndSeparatedString } from '../../../kit/text/textUtils';
import { type CoachMarkDetails, CoachMarkPage } from './coachMarkRecords';

type StepTexts = {
  title?: string;
  description?: string;
  recommendedContent?: Readonly<Record<string, string | undefined>>;
};
type TourTexts = Readonly<Record<string, StepTexts | undefined>>;

/** Offers available for the booking. The tour mentions no others. */
export type TourOffers = {
  showAddonsRecommendations?: boolean;
  showCarRecommendations?: boolean;
  showHotelRecommendations?: boolean;
  /** In the order in which they are shown. */
  recommendedAncillaries?: readonly { id?: number | string }[];
  airportTaxiEnabled?: boolean;
  seatsPurchasable?: boolean;
  baggagePurchasable?: boolean;
  insurancePurchasable?: boolean;
  boardingPassPurchasable?: boolean;
  loungePurchasable?: boolean;
};

/** Outline of the button that opens the details, a tab with rounded corners. */
const TAB =
  'M12.737 5.88634C14.3541 2.30324 17.9206 0 21.8517 0H130.018C134.048 0 137.684 2.4185 139.241 6.13485L150.5 33H0.5L12.737 5.88634Z';
export const TAB_SIZE = { width: 150, height: 33 };

/**
 * Returns the steps of the tour by id. Apart from the first one, a step is only shown if the `nextId` of another step
 * refers to it.
 */
export function getBookingDetailsCoachMarkDetails(offers: TourOffers): Record<string, CoachMarkDetails> {
  const texts = getParsedData<TourTexts | null>(
    globalThis.iLn.SelfServeResources.BookingDetailsCoachMarkContent,
    {},
  );
  const page = CoachMarkPage.BOOKING_DETAILS;
  const sells = offers.showHotelRecommendations || offers.showCarRecommendations || offers.airportTaxiEnabled;
  const tail = [sells && 'CROSS_SELL', offers.showAddonsRecommendations && 'RECOMMENDED_ADDONS'].filter(
    (id): id is string => Boolean(id),
  );

  /** Returns the part of a step's text that lists the available offers. */
  const offersText = (id: string, names: readonly [name: string, isOffered?: boolean][]) =>
    getCommaAndSeparatedString(
      names
        .map(([name, isOffered]) => (isOffered && texts?.[id]?.recommendedContent?.[name]) || '')
        .filter(Boolean),
    );
  const step = (id: string, nextId = '', placeholder = '', value = '') => {
    const { title, description } = texts?.[id] ?? {};
    return { title, description: description?.replace(placeholder, () => value), page, nextId };
  };

  const actions =
    offersText('TRIP_CARD_ACTIONS', [
      ['seat', offers.seatsPurchasable],
      ['baggage', offers.baggagePurchasable],
      ['insurance', offers.insurancePurchasable],
      ['boardingPass', offers.boardingPassPurchasable],
      ['lounge', offers.loungePurchasable],
    ]) || texts?.TRIP_CARD_ACTIONS?.recommendedContent?.default;
  const aboutActions = step('TRIP_CARD_ACTIONS', 'VIEW_DETAILS', '{recommendedTripActions}', actions);
  const crossSellText = offersText('CROSS_SELL', [
    ['hotel', offers.showHotelRecommendations],
    ['car', offers.showCarRecommendations],
    ['airportTaxi', offers.airportTaxiEnabled],
  ]);
  const addOns = (offers.recommendedAncillaries ?? [])
    .map(({ id = '' }) => texts?.RECOMMENDED_ADDONS?.recommendedContent?.[id] ?? '')
    .join(', ');

  return {
    SHARE_ICON: {
      defaultSettingsForHighlightedArea: {
        radius: normalizeHeight(18),
        background: 'rgba(255, 255, 255, 0.3)',
      },
      content: {
        ...step('SHARE_ICON', 'TRIP_CARD_ACTIONS'),
        rightAligned: true,
        arrowType: 'DOWNWARD_FROM_LEFT',
      },
    },
    TRIP_CARD_ACTIONS: {
      content: { ...aboutActions, description: capitalizeString(aboutActions.description) },
    },
    VIEW_DETAILS: {
      defaultSettingsForHighlightedArea: { path: TAB },
      content: step('VIEW_DETAILS', 'WHAT_CAN_WE_HELP_YOU_WITH'),
    },
    WHAT_CAN_WE_HELP_YOU_WITH: { content: step('WHAT_CAN_WE_HELP_YOU_WITH', tail[0]) },
    CROSS_SELL: { content: step('CROSS_SELL', tail[1], '{recommendCrossSellOptions}', crossSellText) },
    RECOMMENDED_ADDONS: { content: step('RECOMMENDED_ADDONS', '', '{addonsRecommended}', addOns) },
  };
}

/** Skips steps whose target is not on the page, because such a step would only show a dark screen. */
export function withoutSteps(
  steps: Record<string, CoachMarkDetails>,
  isMissing: (id: string) => boolean,
): Record<string, CoachMarkDetails> {
  const from = (id?: string): string => (id && isMissing(id) ? from(steps[id]?.content.nextId) : (id ?? ''));
  return Object.fromEntries(
    Object.entries(steps).map(([id, { content, ...step }]) => [
      id,
      { ...step, content: { ...content, nextId: from(content.nextId) } },
    ]),
  );
}
