import { useEffect, useRef } from 'react';
import { MOST_IN_ROOM } from '../../common/tables/searchLimits';
import { logEvent } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { wholePlaceOnLeg } from '../../search/form/legs';
import { openSearchPage } from '../../search/links/handOff';
import { flightHotelSearch } from '../../search/links/productSearches';
import type { StoredSearch } from '../../search/links/storedSearches';
import { type HotelRoom, newRoom } from '../fields/rooms';
import { asStored, keepSearch } from '../fields/savedSearches';
import { type RoomsState, useRooms, withRooms } from '../fields/useRooms';
import { blankForm, type FormOperations, useSearchForm } from '../fields/useSearchForm';
import { flightPackageAddress } from './flightPackageLinks';
import { lastPackage } from './lastPackage';
import {
  type PackageKind,
  toCome,
  validateDates,
  validateFlightHotelOnD,
  validateTravelers,
} from './packageRules';

export type FlightPackageKind = Exclude<PackageKind, 'HC'>;
type FlightPackageState = RoomsState & {
  /** Code of the cabin. */
  serviceClass: number | string;
};

const emptyRoom = (): HotelRoom => ({ ...newRoom(), senior: 0 });
const firstForm = (): FlightPackageState => ({ ...withRooms(blankForm(), emptyRoom()), serviceClass: '1' });

/** Flights with a car are for one room; a room with a hotel takes fewer adults than one beside a car. */
function fitRooms(rooms: HotelRoom[], kind: FlightPackageKind): HotelRoom[] {
  if (kind === 'FC') return rooms.length > 1 ? rooms.slice(0, 1) : rooms;
  const most = MOST_IN_ROOM.FH.adults;
  if (rooms.every(({ adults }) => adults <= most)) return rooms;
  return rooms.map((room) => ({ ...room, adults: Math.min(room.adults, most) }));
}

const limitRooms = ({ read, update }: FormOperations<FlightPackageState>, kind: FlightPackageKind): void => {
  const rooms = fitRooms(read().rooms, kind);
  if (rooms !== read().rooms) update({ rooms });
};

/** Searches flights with a hotel or a car, or gives the reasons why it cannot. */
function searchPackage(state: FlightPackageState, tripType: FlightPackageKind): string[] {
  const { segments, selectedDates, rooms, serviceClass } = state;
  const errors = [
    ...validateFlightHotelOnD(segments),
    ...validateDates(selectedDates.map(toCome), tripType),
    ...validateTravelers(rooms, tripType),
  ].map((message = '') => message);
  if (errors.length) return errors;
  logEvent(tripType === 'FC' ? widgetEvents.searchClickedFC : widgetEvents.searchClickedFH);
  const search: StoredSearch = {
    segments: asStored(state).segments,
    selectedDates: selectedDates.map(toCome),
    rooms,
    tripType,
    serviceClass,
    searchType: 'vacationsfh',
  };
  void keepSearch(flightHotelSearch.key, 'VACATIONS', search);
  openSearchPage(flightHotelSearch.pathname, flightPackageAddress(tripType, search));
  return [];
}

/** The search of flights with a hotel or a car. The legs are the two ends of the route. */
export function useFlightPackageForm(tripType: FlightPackageKind) {
  const { state, on } = useSearchForm(firstForm, wholePlaceOnLeg);
  const rooms = useRooms(on, { emptyRoom });
  const kind = useRef(tripType);
  kind.current = tripType;

  useEffect(() => limitRooms(on, tripType), [on, tripType]);
  useEffect(() => {
    void lastPackage(flightHotelSearch.key, ['FH', 'FC']).then((last) => {
      if (!last) return;
      on.fillIn({ ...last.form, serviceClass: last.serviceClass });
      if (kind.current === 'FC') limitRooms(on, 'FC');
    });
  }, [on]);

  const swapLocations = (): void => {
    const [from, to] = state.segments;
    const place = (leg: typeof from, Type?: string) => ({ Code: leg!.origin, Text: leg!.originText, Type });
    on.updateSegments(0, 'FROM', place(to, from?.floctype));
    on.updateSegments(0, 'TO', place(from, to?.tloctype));
  };
  const search = (): void => {
    const widgetErrors = searchPackage(state, tripType);
    if (widgetErrors.length) on.update({ widgetErrors });
  };
  return { state, on: { ...on, ...rooms }, swapLocations, search };
}
