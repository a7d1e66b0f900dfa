import { getParsedData } from '../../../common/storage/parsedData';
import { type CoachMarkDetails, CoachMarkPage } from './coachMarkRecords';

type StepTexts = { title?: string; description?: string };
type TourTexts = {
  SELECT_SEAT?: StepTexts;
  ADD_SEAT_TO_CART?: Record<string, StepTexts>;
  SEAT_PASSENGER_BLOCK?: Record<string, StepTexts>;
  VIEW_ALL_SEATS?: StepTexts;
};

type SeatMapCounts = { totalPassengers: number; totalSegments: number; totalColumns: number };

/** Maximum number of seat columns that a phone can show at once. */
const NARROW_CABIN = 6;
const variant = (name: string, count: number) => `${count > 1 ? 'MORE_THAN_' : ''}${name}`;

export function getSeatMapCoachMarkDetails(counts: SeatMapCounts): Record<string, CoachMarkDetails> {
  const texts = getParsedData<TourTexts>(globalThis.iLn.SelfServeResources.SeatMapCoachMarkContent, {});
  const page = CoachMarkPage.SEAT_MAP;
  return {
    SELECT_SEAT: {
      defaultSettingsForHighlightedArea: { radius: 4 },
      content: {
        ...texts.SELECT_SEAT,
        page,
        arrowType: 'UPWARD_ARROW',
        contentPosition: { width: '80%' },
        nextId: 'ADD_SEAT_TO_CART',
      },
    },
    ADD_SEAT_TO_CART: {
      content: {
        ...texts.ADD_SEAT_TO_CART?.[variant('ONE_LEG', counts.totalSegments)],
        page,
        contentPosition: { left: '35%', width: '65%' },
        arrowPosition: { left: '60%', alignItems: 'flex-start' },
        nextId: 'SEAT_PASSENGER_BLOCK',
      },
    },
    SEAT_PASSENGER_BLOCK: {
      defaultSettingsForHighlightedArea: { radius: 1 },
      content: {
        ...texts.SEAT_PASSENGER_BLOCK?.[variant('ONE_PAX', counts.totalPassengers)],
        page,
        contentPosition: { left: '20%', width: '80%' },
        nextId: counts.totalColumns > NARROW_CABIN ? 'VIEW_ALL_SEATS' : '',
      },
    },
    VIEW_ALL_SEATS: {
      content: {
        ...texts.VIEW_ALL_SEATS,
        page,
        coachMarkAnimatedContentType: 'VIEW_ALL_SEATS',
        contentPosition: { left: '10%', width: '80%' },
        arrowType: 'SWIPE_LEFT_RIGHT',
        nextId: '',
      },
    },
  };
}
