import type { RefObject } from 'react';
import type { View } from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { type CoachMarkArea, CoachMarkPage, type CoachMarkPageDetails } from './coachMarkRecords';
import {
  setCoachMarksHighlightedArea,
  setCoachMarksHighlightedAreaForSeatMap,
  setCoachMarksPageDetails,
} from './coachMarksActions';

// Measures the targets on the screen to which the steps of a tour point. Each page keeps references to its targets, and
// settings that are added to the measured values (`addTop`, `addLeft`, `addWidth`, `addHeight`) or replace them.

export type MarkRefs = Readonly<Record<string, RefObject<View | null>>>;
export type AreaSettings = Readonly<Record<string, CoachMarkArea | undefined>>;
type Areas = Record<string, CoachMarkArea>;
type Measured = Pick<CoachMarkArea, 'ox' | 'oy' | 'px' | 'py'> & { width: number; height: number };

/** Space for a step's text, which does not shrink on small phones. */
const TEXT_HEIGHT = 180;

const tour = () => tripsState().CoachMarksReducer;
const areasOf = (page: CoachMarkPage): Areas =>
  (page === CoachMarkPage.SEAT_MAP
    ? tour()?.coachMarksHighlightedAreaForSeatMap
    : tour()?.coachMarksHighlightedArea) ?? {};
const saveAreas = (page: CoachMarkPage, areas: Areas) =>
  dispatchTrips(
    page === CoachMarkPage.SEAT_MAP
      ? setCoachMarksHighlightedAreaForSeatMap(areas)
      : setCoachMarksHighlightedArea(areas),
  );

const liesTooLow = (top: number, height: number) =>
  top + height + Math.max(TEXT_HEIGHT, normalizeHeight(TEXT_HEIGHT)) > screenHeight;

/** Returns the areas of a page with one new measurement. */
export function updateCoachMarkHighlightedArea(
  page: CoachMarkPage,
  id: string,
  measured: Measured,
  settings: CoachMarkArea = {},
  areas: Areas = areasOf(page),
): Areas {
  const add = (name: string) => Number(settings[name] ?? 0);
  const top = (measured.py ?? 0) + add('addTop');
  const height = measured.height + add('addHeight');
  const area: CoachMarkArea = {
    ...areas[id],
    ...measured,
    pageId: page,
    top,
    left: (measured.px ?? 0) + add('addLeft'),
    width: measured.width + add('addWidth'),
    height,
    ...settings,
    screenToBeScrolled: liesTooLow(top, height),
  };
  return { ...areas, [id]: area };
}

/** Converts areas that were measured on a scrolled page to their positions on the unscrolled page. */
function withoutScrollOffset(page: CoachMarkPage, areas: Areas): Areas {
  const base = page === CoachMarkPage.BOOKING_DETAILS ? areas.SHARE_ICON?.top : undefined;
  const original = tour()?.shareIconOriginalTop ?? 0;
  if (base === undefined || base >= original) return areas;
  const distance = original - base;
  const move = (area: CoachMarkArea) => {
    if (area.pageId !== page || area.avoidUpdateOnScroll) return area;
    const top = (area.top ?? 0) + distance;
    return { ...area, top, screenToBeScrolled: liesTooLow(top, area.height ?? 0) };
  };
  return Object.fromEntries(Object.entries(areas).map(([id, area]) => [id, move(area)]));
}

const measure = (view: View, then: (measured: Measured) => void) =>
  view.measure((ox, oy, width, height, px, py) => then({ ox, oy, width, height, px, py }));

/** Measures all targets of a page and stores them in a single update. */
export function updateCoachMarkPositionsForPage(
  refs: MarkRefs,
  page: CoachMarkPage,
  settings: AreaSettings,
  areas?: Areas | null,
): void {
  let measured = { ...areas };
  const mounted = Object.entries(refs).filter(([, { current }]) => current);
  mounted.forEach(([id, { current }], index) => {
    measure(current!, (place) => {
      measured = updateCoachMarkHighlightedArea(page, id, place, settings[id], measured);
      if (index === mounted.length - 1) saveAreas(page, withoutScrollOffset(page, measured));
    });
  });
}

/**
 * Measures a target after its layout. By default, all other targets of the page are measured, too, because the position
 * of the share icon shows how far the page is scrolled.
 */
export function addCoachMarkOnLayout(
  refs: MarkRefs,
  page: CoachMarkPage,
  id: string,
  settings: AreaSettings,
  updatesAll = true,
): void {
  const view = refs[id]?.current;
  if (!view) return;
  measure(view, (place) => {
    const areas = updateCoachMarkHighlightedArea(page, id, place, settings[id]);
    if (updatesAll) updateCoachMarkPositionsForPage(refs, page, settings, areas);
    else saveAreas(page, areas);
  });
}

/** Stores the position of a page's content, if the content has been laid out. */
export function updateCoachMarkPageDetails(page: CoachMarkPage, details: CoachMarkPageDetails): void {
  const pages = tour()?.coachMarksPageDetails ?? {};
  const { top = -1, height = -1 } = details;
  const isPlaced = top >= 0 && height >= 0;
  dispatchTrips(setCoachMarksPageDetails({ ...pages, [page]: { ...pages[page], ...(isPlaced && details) } }));
}
