/*
 * Checks a hotel and car search and, if it is valid, stores it and opens its results. The same
 * check serves the form for showing errors and the search for deciding whether to go on, so the
 * two cannot disagree on the same state.
 */
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { openSearchPage } from '../../search/links/handOff';
import { hotelCarSearch } from '../../search/links/productSearches';
import type { StoredSearch } from '../../search/links/storedSearches';
import type { CarState } from '../car/useCarForm';
import { asStored, saveLastSearch } from '../fields/lastSearch';
import { validateSearchParams } from '../fields/searchChecks';
import { missingAges } from './packageRules';
import type { PackageStay } from './usePackageStayForm';

/**
 * Returns why a search for a hotel with a car is not valid. `car` is undefined if the traveller enters no separate
 * places and dates for the car.
 */
export function validVacationSearch(stay: PackageStay, car: CarState | undefined): string[] {
  const hotel = validateSearchParams('HOTEL', { segments: asStored(stay).segments });
  // Rooms are numbered from 1 for the messages, so index 0 is passed as 1.
  const ages = stay.rooms.flatMap((room, index) => missingAges(room, index + 1));
  // Without separate car details only the stay can be refused.
  if (!car) return [...hotel.errors, ...ages];
  const { isSameDropoffLocation: isSame } = car;
  const ride = validateSearchParams('CAR', { segments: asStored(car).segments, isSame });
  return [...hotel.errors, ...ages, ...ride.errors];
}

/** Returns false if the search is not valid. */
export function searchHotelCar(stay: PackageStay, car: CarState | undefined): boolean {
  // Logged before the check, so refused attempts count as clicks too. The events below are logged
  // for valid searches only.
  logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
  if (validVacationSearch(stay, car).length) return false;
  logEvent(widgetEvents.vacationWidgetSearchClick);
  logGA4Event({ Category: 'validsearch', Action: 'initiated' });
  const { segments, selectedDates } = asStored(stay);
  // `showCars` records whether separate car details were used, so the form can open the same way
  // next time. Without them carData is an empty object.
  const search: StoredSearch = {
    segments,
    selectedDates,
    rooms: stay.rooms,
    item: stay.item,
    tripType: 'HC',
    showCars: Boolean(car),
    carData: car ? asStored(car) : {},
    searchType: 'vacationshc',
  };
  void saveLastSearch(hotelCarSearch.key, 'VACATIONS', search);
  openSearchPage(hotelCarSearch.pathname, hotelCarSearch.address(search, hotelCarSearch.linkText(search)));
  return true;
}
