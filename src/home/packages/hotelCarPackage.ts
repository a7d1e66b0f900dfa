import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { openSearchPage } from '../../search/links/handOff';
import { hotelCarSearch } from '../../search/links/productSearches';
import type { StoredSearch, StoredSegment } from '../../search/links/storedSearches';
import type { CarState } from '../car/useCarForm';
import { asStored, keepSearch } from '../fields/savedSearches';
import { validateSearchParams } from '../fields/searchChecks';
import { missingAges, toCome } from './packageRules';
import type { PackageStay } from './usePackageStayForm';

/** A day that has passed is shown as empty, so it is asked for as such. */
const withDaysToCome = (segments: StoredSegment[]) =>
  segments.map((segment) => ({ ...segment, date: toCome(segment.date) }));

function validVacationSearch(stay: PackageStay, car: CarState | undefined): string[] {
  const hotel = validateSearchParams('HOTEL', { segments: withDaysToCome(asStored(stay).segments) });
  const ages = stay.rooms.flatMap((room, index) => missingAges(room, index + 1));
  if (!car) return [...hotel.errors, ...ages];
  const { isSameDropoffLocation: isSame } = car;
  const ride = validateSearchParams('CAR', { segments: asStored(car).segments, isSame });
  return [...hotel.errors, ...ages, ...ride.errors];
}

/** Searches a hotel with a car, or gives the reasons why it cannot. `car` is left out when the site is to choose it. */
export function searchHotelCar(stay: PackageStay, car: CarState | undefined): string[] {
  logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
  const errors = validVacationSearch(stay, car);
  if (errors.length) return errors;
  logEvent(widgetEvents.vacationWidgetSearchClick);
  logGA4Event({ Category: 'validsearch', Action: 'initiated' });
  const search: StoredSearch = {
    segments: asStored(stay).segments,
    selectedDates: stay.selectedDates.map(toCome),
    rooms: stay.rooms,
    item: stay.item,
    tripType: 'HC',
    showCars: Boolean(car),
    carData: car ? asStored(car) : {},
    searchType: 'vacationshc',
  };
  void keepSearch(hotelCarSearch.key, 'VACATIONS', search);
  openSearchPage(hotelCarSearch.pathname, hotelCarSearch.address(search, hotelCarSearch.linkText(search)));
  return [];
}
