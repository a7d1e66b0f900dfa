import { useEffect, useState } from 'react';
import { askVariation } from '../../common/askExperiment';
import { getLocationIdFromAirportCode } from '../../search/client/airportLookups';
import { markHistory, unmarkHistory } from '../../search/client/historyMarks';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import {
  blankLeg,
  datesOf,
  getLegChangeWithItem,
  type LegValues,
  type WidgetPlace,
  type WidgetSegment,
} from '../../search/form/legs';
import { carSearch } from '../../search/links/productSearches';
import { newestSearch, recentSearchOf } from '../fields/lastSearch';
import { blankForm, type FormOperations, type FormState, useSearchForm } from '../fields/useSearchForm';
import { useUpdatePastDates } from '../fields/useUpdatePastDates';

export type CarState = FormState & {
  isSameDropoffLocation: boolean;
  /** The list of hours is open. */
  showPicker: boolean;
};

type CarForm = FormOperations<CarState>;
export type CarOperations = ReturnType<typeof useCarForm>['on'];

const DEFAULT_TIME = '1000A';
const CALENDAR_MARK = 'dvCal';

const emptyLeg = (): WidgetSegment => ({ ...blankLeg(), time: DEFAULT_TIME });

const initialForm = (): CarState => ({
  ...blankForm(),
  segments: [emptyLeg(), emptyLeg()],
  isSameDropoffLocation: true,
  showPicker: false,
});

// Initial fill

/** Fills in the search that the host provides. */
async function bindWidgetFromGcms({ fillIn }: CarForm): Promise<void> {
  const initialSearch = globalThis.carWidgetInitialState ?? {};
  const [from, to] = await Promise.all(
    [initialSearch.pickUpLocationCode, initialSearch.dropOffLocationCode].map(getLocationIdFromAirportCode),
  );
  const leg = (place: typeof from, date?: number | null, time?: string, type?: string): WidgetSegment => ({
    ...emptyLeg(),
    date: date || null,
    time: time || DEFAULT_TIME,
    origin: place?.id ? String(place.id) : '',
    originText: place?.name ?? '',
    item: { LocationID: place?.id || '', Type: type || 'Airport', Source: 'HOTEL_LOCATIONS' },
  });
  const segments = [
    leg(from, initialSearch.pickUp, initialSearch.pickUpTime, initialSearch.pickUpLocationType),
    leg(to, initialSearch.dropOff, initialSearch.dropOffTime, initialSearch.dropOffLocationType),
  ];
  fillIn({ segments, selectedDates: datesOf(segments), isSameDropoffLocation: !segments[1]!.origin });
}

function fill({ fillIn }: CarForm, legs: WidgetSegment[], isSameDropoffLocation: boolean): void {
  const segments = legs.map((leg) => ({ ...emptyLeg(), ...leg }));
  fillIn({ segments, selectedDates: datesOf(segments), isSameDropoffLocation });
}

/** Fills in the last search from the traveller's profile. */
async function bindWidgetFromRecentSearch(on: CarForm): Promise<void> {
  const last = await recentSearchOf('CARS');
  const [pickUp, dropOff] = last?.segments ?? [];
  if (pickUp && dropOff) fill(on, [pickUp, dropOff], pickUp.origin === dropOff.origin);
}

/** Fills in the last search saved on this device, even if its dates have passed. */
async function checkLocalStorage(on: CarForm): Promise<void> {
  const last = await newestSearch(carSearch.key);
  if (last?.segments) fill(on, last.segments, last.isSameDropoffLocation ?? true);
}

// Places, days and hours

/**
 * Looks up the location ID of a popular destination, which comes with an airport code only. Car searches need the ID.
 */
async function findLocationId({ read, changeLeg }: CarForm, place: WidgetPlace): Promise<void> {
  const found = await getLocationIdFromAirportCode(place.Code);
  const item = { ...place, LocationID: found?.id, Source: 'HOTEL_LOCATIONS' };
  // The traveller may have chosen another place in the meantime.
  for (const [leg, segment] of read().segments.entries())
    if (found?.id && segment.item === place) changeLeg(leg, { item });
}

/** Manages the lookups of location IDs. */
function createIdLookups(on: CarForm) {
  const lookUps = new Map<WidgetPlace, Promise<void>>();
  const find = (place?: WidgetPlace) => {
    if (!place?.Code || place.LocationID || lookUps.has(place)) return;
    lookUps.set(
      place,
      findLocationId(on, place).finally(() => lookUps.delete(place)),
    );
  };
  return {
    find,
    /** Resolves once all lookups have ended. Lookups that failed before are repeated. */
    found() {
      for (const { item } of on.read().segments) find(item as WidgetPlace | undefined);
      return lookUps.size ? Promise.allSettled(lookUps.values()) : undefined;
    },
  };
}

const carOperations = (on: CarForm, idLookups: ReturnType<typeof createIdLookups>) => ({
  ...on,
  updateSegments<Kind extends keyof LegValues>(index: number, kind: Kind, value: LegValues[Kind]): void {
    on.updateSegments(index, kind, value);
    if (kind === 'FROM' || kind === 'TO') idLookups.find(value as WidgetPlace);
  },
  placesFound: idLookups.found,
  toggleSameDropoffLocation(): void {
    on.update({ isSameDropoffLocation: !on.read().isSameDropoffLocation });
    logGA4Event({ Category: 'location', Action: 'selected' });
  },
  displayCalendar(calIndex: number, segIndex: number): void {
    on.showCalendar(calIndex, segIndex)();
    setTimeout(() => markHistory(CALENDAR_MARK), 100);
    globalThis.AnalyticsService?.SetProfileAttribute?.('cal_field_clicked', 'true');
    logEvent({
      ...widgetEvents.carCalEnhancementDateFieldClick,
      Action: 'cal-enhancement-date-field-click-home',
    });
    logGA4Event({ Category: calIndex === 0 ? 'pickupdate' : 'dropoffdate', Action: 'clicked' });
    void askVariation('depart-return-selection-together', 'control');
  },
  hideCalendar(): void {
    on.hideCalendar();
    unmarkHistory(CALENDAR_MARK);
  },
  displayTimePicker: (calIndex: number, segIndex: number) =>
    on.update({ showPicker: true, calIndex, selIndex: segIndex + calIndex, segIndex }),
  selectTimeHandler(time: string): void {
    const { calIndex } = on.read();
    logGA4Event({ Category: calIndex === 0 ? 'pickuptime' : 'dropofftime', Action: 'clicked' });
    on.changeLeg(calIndex, { time });
    on.update({ showPicker: false, calIndex: -1 });
  },
  hideTimePicker: () => on.update({ showPicker: false, calIndex: -1 }),
});

export function useCarForm() {
  const { state, on } = useSearchForm(initialForm, getLegChangeWithItem);
  const [car] = useState(() => carOperations(on, createIdLookups(on)));
  useUpdatePastDates(on, 0);
  useEffect(() => {
    if (globalThis.carWidgetInitialState) {
      void bindWidgetFromGcms(on);
      return;
    }
    void bindWidgetFromRecentSearch(on);
    void checkLocalStorage(on);
  }, [on]);
  return { state, on: car };
}
