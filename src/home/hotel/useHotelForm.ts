import { useEffect } from 'react';
import { getLocationIdFromAirportCode } from '../../search/client/airportLookups';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { datesOf, type WidgetSegment } from '../../search/form/legs';
import { openSearchPage } from '../../search/links/handOff';
import { hotelSearch } from '../../search/links/productSearches';
import type { StoredSearch, StoredSegment } from '../../search/links/storedSearches';
import { asStored, getStayDates, newestSearch, recentSearchOf, saveLastSearch } from '../fields/lastSearch';
import { type HotelRoom, newRoom } from '../fields/rooms';
import { validateHotelTravelers, validateSearchParams } from '../fields/searchChecks';
import { type RoomsState, useRooms, withRooms } from '../fields/useRooms';
import { blankForm, type FormOperations, shownErrors, useSearchForm } from '../fields/useSearchForm';
import { useUpdatePastDates } from '../fields/useUpdatePastDates';
import { createBooingDotComDeeplink } from './partnerHotelLinks';
import { reportHotelSearch } from './reportHotelSearch';

const initialForm = (): RoomsState => withRooms(blankForm(), newRoom('hotel'));

type HotelForm = FormOperations<RoomsState>;

function fill(
  { read, fillIn }: HotelForm,
  place: Partial<WidgetSegment>,
  [checkIn, checkOut]: StoredSegment['date'][],
  rooms?: HotelRoom[],
): void {
  const [stay, end] = read().segments;
  const segments = [
    { ...stay!, ...place, date: checkIn || null },
    { ...end!, date: checkOut || null },
  ];
  fillIn({ segments, selectedDates: datesOf(segments), ...(rooms?.length && { rooms }) });
}

/** Fills in the search that the host provides. */
async function bindWidgetFromGcms(on: HotelForm): Promise<void> {
  const { locationCode, checkIn, checkOut, rooms } = globalThis.hotelWidgetInitialState ?? {};
  const place = await getLocationIdFromAirportCode(locationCode);
  const origin = place?.id ? String(place.id) : '';
  fill(on, { origin, originText: place?.name ?? '' }, [checkIn, checkOut], rooms);
}

/** Fills in the last search from the traveller's profile. */
async function bindWidgetFromRecentSearch(on: HotelForm): Promise<void> {
  const last = await recentSearchOf('HOTELS');
  if (!last?.segments) return;
  const [stay, end] = last.segments;
  const place = { origin: stay?.origin ?? '', originText: last.location ?? '' };
  fill(on, place, [stay?.date, end?.date], last.rooms);
}

/** Fills in the last search saved on this device. */
async function checkLocalStorage(on: HotelForm): Promise<void> {
  const last = await newestSearch(hotelSearch.key);
  if (last?.segments) fill(on, last.segments[0]!, getStayDates(last.segments), last.rooms);
}

function addressOf(search: StoredSearch, rooms: HotelRoom[], isNewSuggest?: boolean): string {
  const [stay, ...rest] = search.segments ?? [];
  if (globalThis.FEATURES.hotelWhiteLableRedirection)
    return createBooingDotComDeeplink([stay!, ...rest], rooms);
  const origin = String((isNewSuggest && stay?.LocationID) || stay?.origin);
  const submitted = { ...search, segments: [{ ...stay, origin }, ...rest] };
  return (
    hotelSearch.address(submitted, hotelSearch.linkText(submitted)) + (isNewSuggest ? '&tavoloc=true' : '')
  );
}

const findErrors = (state: RoomsState): string[] => [
  ...validateSearchParams('HOTEL', { segments: asStored(state).segments }).errors,
  ...validateHotelTravelers(state.rooms).error,
];

/** `isNewSuggest` searches by the location IDs of the newer place suggestions. */
export function useHotelForm(isNewSuggest?: boolean) {
  const { state, on } = useSearchForm(initialForm);
  const rooms = useRooms(on, 'hotel');
  useUpdatePastDates(on, 1);

  useEffect(() => {
    if (globalThis.hotelWidgetInitialState) {
      void bindWidgetFromGcms(on);
      return;
    }
    void bindWidgetFromRecentSearch(on);
    void checkLocalStorage(on);
  }, [on]);

  const search = (): void => {
    logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
    if (findErrors(state).length) {
      on.update({ isRefused: true });
      return;
    }
    const submitted = { ...asStored(state), searchType: 'hotels' };
    reportHotelSearch(submitted.segments[0]!);
    logEvent(widgetEvents.hotelWidgetSearchClick);
    logGA4Event({ Category: 'validsearch', Action: 'initiated' });
    void saveLastSearch(hotelSearch.key, 'HOTELS', submitted);
    openSearchPage(hotelSearch.pathname, addressOf(submitted, state.rooms, isNewSuggest));
  };
  return { state, on: { ...on, ...rooms }, search, errors: shownErrors(state, findErrors) };
}
