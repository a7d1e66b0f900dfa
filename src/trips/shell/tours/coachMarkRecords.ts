import { named } from '../../../common/records/named';

/** Pages with a tour. The values are part of stored keys and of event names. */
export const CoachMarkPage = { BOOKING_DETAILS: 'booking_details', SEAT_MAP: 'seat_map' } as const;
export type CoachMarkPage = (typeof CoachMarkPage)[keyof typeof CoachMarkPage];

export const BookingDetailsCoachMarkIds = named(
  'SHARE_ICON',
  'TRIP_CARD_ACTIONS',
  'VIEW_DETAILS',
  'WHAT_CAN_WE_HELP_YOU_WITH',
  'RECOMMENDED_ADDONS',
  'BOOK_HOTEL',
  'RENT_CAR',
  'CROSS_SELL',
);

export const SeatMapCoachMarkIds = named(
  'NO_CONTENT',
  'SELECT_SEAT',
  'ADD_SEAT_TO_CART',
  'SEAT_PASSENGER_BLOCK',
  'VIEW_ALL_SEATS',
);

export const CoachMarkArrowType = named(
  'UPWARD_ARROW',
  'DOWNWARD_ARROW',
  'SWIPE_LEFT_RIGHT',
  'DOWNWARD_FROM_LEFT',
);
export type CoachMarkArrowType = keyof typeof CoachMarkArrowType;

export const CoachMarksAnimatedContentType = named('VIEW_ALL_SEATS');

type Place = Record<string, number | string>;

/** Position of a step's target on the screen, and the settings of its page for this target. */
export type CoachMarkArea = {
  ox?: number;
  oy?: number;
  px?: number;
  py?: number;
  width?: number | string;
  height?: number;
  top?: number;
  left?: number;
  pageId?: CoachMarkPage;
  screenToBeScrolled?: boolean;
  showAboveHighlightedArea?: boolean;
  avoidUpdateOnScroll?: boolean;
  [setting: string]: unknown;
};

/** One step of a tour. */
export type CoachMarkDetails = {
  /** Defaults for the highlighted area. Measured values override them. */
  defaultSettingsForHighlightedArea?: { radius?: number; background?: string; path?: string };
  content: {
    title?: string;
    description?: string;
    page: CoachMarkPage;
    /** Missing or empty in the last step. */
    nextId?: string;
    rightAligned?: boolean;
    arrowType?: CoachMarkArrowType;
    contentPosition?: Place;
    arrowPosition?: Place;
    coachMarkAnimatedContentType?: keyof typeof CoachMarksAnimatedContentType;
  };
};

/** Position of a page's content on the screen. */
export type CoachMarkPageDetails = { top?: number; height?: number; addTop?: number };
