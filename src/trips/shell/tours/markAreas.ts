import type { RefObject } from 'react';
import type { View } from 'react-native';
import { normalizeHeight } from '../../../common/normalize';
import { screenHeight } from '../../../common/platformValues';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { type CoachMarkArea, CoachMarkPage, type CoachMarkPageDetails } from './coachMarkRecords';
import {
  setCoachMarksHighlightedArea,
  setCoachMarksHighlightedAreaForSeatMap,
  setCoachMarksPageDetails,
} from './coachMarksActions';

// Where on the screen the steps of a tour point. Each page keeps references to what is pointed at, with values to add
// to what is measured (`addTop`, `addLeft`, `addWidth`, `addHeight`) or to put in its place.

export type MarkRefs = Readonly<Record<string, RefObject<View | null>>>;
export type AreaSettings = Readonly<Record<string, CoachMarkArea | undefined>>;
type Areas = Record<string, CoachMarkArea>;
type Measured = Pick<CoachMarkArea, 'ox' | 'oy' | 'px' | 'py'> & { width: number; height: number };

/** Room for a step's text, which does not shrink on a small phone. */
const TEXT_HEIGHT = 180;

const tour = () => tripsState().CoachMarksReducer;
const areasOf = (page: CoachMarkPage): Areas =>
  (page === CoachMarkPage.SEAT_MAP
    ? tour()?.coachMarksHighlightedAreaForSeatMap
    : tour()?.coachMarksHighlightedArea) ?? {};
const keepAreas = (page: CoachMarkPage, areas: Areas) =>
  dispatchTrips(
    page === CoachMarkPage.SEAT_MAP
      ? setCoachMarksHighlightedAreaForSeatMap(areas)
      : setCoachMarksHighlightedArea(areas),
  );

/** No text fits below it. */
const liesTooLow = (top: number, height: number) =>
  top + height + Math.max(TEXT_HEIGHT, normalizeHeight(TEXT_HEIGHT)) > screenHeight;

/** The areas of a page after one of them was measured. */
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

/** Puts areas that were measured on a scrolled page where they lie before it is scrolled. */
function beforeScroll(page: CoachMarkPage, areas: Areas): Areas {
  const base = page === CoachMarkPage.BOOKING_DETAILS ? areas.SHARE_ICON?.top : undefined;
  const original = tour()?.shareIconOriginalTop ?? 0;
  if (base === undefined || base >= original) return areas;
  const way = original - base;
  const move = (area: CoachMarkArea) => {
    if (area.pageId !== page || area.avoidUpdateOnScroll) return area;
    const top = (area.top ?? 0) + way;
    return { ...area, top, screenToBeScrolled: liesTooLow(top, area.height ?? 0) };
  };
  return Object.fromEntries(Object.entries(areas).map(([id, area]) => [id, move(area)]));
}

const measure = (view: View, then: (measured: Measured) => void) =>
  view.measure((ox, oy, width, height, px, py) => then({ ox, oy, width, height, px, py }));

/** Measures all that a page points at. One write holds all of it. */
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
      if (index === mounted.length - 1) keepAreas(page, beforeScroll(page, measured));
    });
  });
}

/**
 * For the layout of what a step points at. The whole page is measured with it unless told: only so a scrolled page is
 * taken for what it is.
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
    else keepAreas(page, areas);
  });
}

/** Notes where the content of a page lies, once it lies anywhere. */
export function updateCoachMarkPageDetails(page: CoachMarkPage, details: CoachMarkPageDetails): void {
  const pages = tour()?.coachMarksPageDetails ?? {};
  const { top = -1, height = -1 } = details;
  const isPlaced = top >= 0 && height >= 0;
  dispatchTrips(setCoachMarksPageDetails({ ...pages, [page]: { ...pages[page], ...(isPlaced && details) } }));
}
