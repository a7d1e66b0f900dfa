/*
 * Keeps the state of the search form for a flight with a hotel or a car, and turns a valid form
 * into a search. The form starts blank and is filled in once the last stored package has loaded.
 * Effects fit the rooms to the chosen kind and clear dates that have passed. Validation runs on
 * the current state, and a search either marks the form as refused or logs, saves and opens the
 * results.
 */
import { useEffect, useRef } from 'react';
import { ROOM_DIALOG_LIMITS } from '../../common/tables/searchLimits';
import { useToday } from '../../search/calendar/useToday';
import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { datesOf, getLegChangeWithItem } from '../../search/form/legs';
import { withLocalDays } from '../../search/form/localDays';
import { openSearchPage } from '../../search/links/handOff';
import { flightHotelSearch } from '../../search/links/productSearches';
import type { StoredSearch } from '../../search/links/storedSearches';
import { asStored, saveLastSearch } from '../fields/lastSearch';
import { type HotelRoom, newRoom } from '../fields/rooms';
import { type RoomsState, useRooms, withRooms } from '../fields/useRooms';
import { blankForm, type FormOperations, shownErrors, useSearchForm } from '../fields/useSearchForm';
import { flightPackageAddress } from './flightPackageLinks';
import { lastPackage } from './lastPackage';
import {
  type PackageKind,
  validateDates,
  validateFlightHotelOnD,
  validateTravelers,
  withoutPastDates,
} from './packageRules';

export type FlightPackageKind = Exclude<PackageKind, 'HC'>;
type FlightPackageState = RoomsState & {
  serviceClass: number | string;
};

const emptyRoom = (): HotelRoom => ({ ...newRoom('package'), senior: 0 });
const initialForm = (): FlightPackageState => ({ ...withRooms(blankForm(), emptyRoom()), serviceClass: '1' });

/** Flights with a car have one room only. Rooms in a hotel take fewer adults. */
function fitRooms(rooms: HotelRoom[], kind: FlightPackageKind): HotelRoom[] {
  // Returns the same array when nothing has to change. `limitRooms` compares by identity, so a
  // needless copy here would cause a needless update.
  if (kind === 'FC') return rooms.length > 1 ? rooms.slice(0, 1) : rooms;
  const most = ROOM_DIALOG_LIMITS.FH.adults;
  if (rooms.every(({ adults }) => adults <= most)) return rooms;
  return rooms.map((room) => ({ ...room, adults: Math.min(room.adults, most) }));
}

/**
 * Takes the rooms from `read()` and not from a rendered state, so it also works in a callback that
 * runs after later changes.
 */
const limitRooms = ({ read, update }: FormOperations<FlightPackageState>, kind: FlightPackageKind): void => {
  const rooms = fitRooms(read().rooms, kind);
  if (rooms !== read().rooms) update({ rooms });
};

/** Clears dates that pass while the form stays open overnight. */
function useClearPastDates({ read, update }: FormOperations<FlightPackageState>): void {
  const today = useToday();
  useEffect(() => {
    const { segments } = withLocalDays(read());
    // Legs without a date pass, so the form is updated only when a chosen day lies before today.
    if (segments.every(({ date }) => !date || date >= today)) return;
    const ahead = withoutPastDates(segments);
    // Both fields are written from the same legs, which keeps the selected dates in step with the
    // segments.
    update({ segments: ahead, selectedDates: datesOf(ahead) });
  }, [today, read, update]);
}

/**
 * A missing text becomes an empty string, so its rule still counts in the length that `search`
 * tests.
 */
const findErrors = ({ segments, selectedDates, rooms }: FlightPackageState, tripType: FlightPackageKind) =>
  [
    ...validateFlightHotelOnD(segments),
    ...validateDates(selectedDates, tripType),
    ...validateTravelers(rooms, tripType),
  ].map((message = '') => message);

function searchPackage(state: FlightPackageState, tripType: FlightPackageKind): void {
  const { rooms, serviceClass } = state;
  const { segments, selectedDates } = asStored(state);
  logEvent(tripType === 'FC' ? widgetEvents.searchClickedFC : widgetEvents.searchClickedFH);
  const search: StoredSearch = {
    segments,
    selectedDates,
    rooms,
    tripType,
    serviceClass,
    searchType: 'vacationsfh',
  };
  // Saving is not awaited, so the results page opens without waiting for the storage.
  void saveLastSearch(flightHotelSearch.key, 'VACATIONS', search);
  openSearchPage(flightHotelSearch.pathname, flightPackageAddress(tripType, search));
}

/** The two legs are the origin and the destination. */
export function useFlightPackageForm(tripType: FlightPackageKind) {
  const { state, on } = useSearchForm(initialForm, getLegChangeWithItem);
  const rooms = useRooms(on, 'package', emptyRoom);
  useClearPastDates(on);
  // The stored package arrives later, when the user may have switched the kind. The ref gives the
  // callback the current kind without making `tripType` a dependency, which would load and fill in
  // the form again on a switch.
  const kind = useRef(tripType);
  kind.current = tripType;

  useEffect(() => limitRooms(on, tripType), [on, tripType]);
  useEffect(() => {
    void lastPackage(flightHotelSearch.key, ['FH', 'FC']).then((last) => {
      if (!last) return;
      on.fillIn({ ...last.form, serviceClass: last.serviceClass });
      // The effect above runs on a change of kind, not when the form is filled in. A stored search
      // with three rooms must therefore be cut to one here.
      if (kind.current === 'FC') limitRooms(on, 'FC');
    });
  }, [on]);

  const swapLocations = (): void => {
    // Both places are taken from the rendered state before the first update, so the second call
    // still writes the old origin as the destination.
    const [from, to] = state.segments;
    const place = (leg: typeof from, Type?: string) => ({ Code: leg!.origin, Text: leg!.originText, Type });
    on.updateSegments(0, 'FROM', place(to, from?.floctype));
    on.updateSegments(0, 'TO', place(from, to?.tloctype));
  };
  const search = (): void => {
    if (findErrors(state, tripType).length) on.update({ isRefused: true });
    else searchPackage(state, tripType);
  };
  const errors = shownErrors(state, (form) => findErrors(form, tripType));
  return { state, on: { ...on, ...rooms }, swapLocations, search, errors };
}
