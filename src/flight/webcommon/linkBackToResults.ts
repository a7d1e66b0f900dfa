import type { Criteria } from '../store/types';
import { saveInLocalStorage, saveInSessionStorage } from './helpers/browserStorage';

/** Converts "2025-06-15T…" to "20250615". The day is taken as written, whatever the time zone. */
export const dayDigits = (text: string): string => text.slice(0, 'yyyy-mm-dd'.length).replaceAll('-', '');

/** Returns the search as a query for the link service. Callers append the parameters for the site and the language. */
export function toLinkQuery({ tripType, numTravelers, seatClass, flights }: Criteria): string {
  if (!flights?.length) return '';
  const ages = (numTravelers.childAge ?? []).map((age, index) => (Number(age) ? `c${index}-${age}` : ''));
  const segments = flights.map(
    ({ originAirportCode, destinationAirportCode, flightDate }) =>
      originAirportCode + destinationAirportCode + dayDigits(flightDate),
  );
  return [
    't=f',
    `tripType=${tripType}`,
    `ad=${numTravelers.adults}`,
    `se=${numTravelers.seniors}`,
    `ch=${numTravelers.children}`,
    `infs=${numTravelers.seatInfants}`,
    `infl=${numTravelers.lapInfants}`,
    `childAge=${ages.join('')}`,
    `class=${seatClass}`,
    `segments=${segments.join('-')}`,
  ].join('&');
}

/** Returns the link that leads back to a search after the session has ended. */
export const createListingDeeplink = (criteria?: Criteria | null): string =>
  criteria ? `${toLinkQuery(criteria)}&pos=us&ulang=en` : '';

/** Like `createListingDeeplink`, but also saves the link in the browser. On the phone, the caller has to save it. */
export function saveListingDeeplink(criteria?: Criteria | null): string {
  const link = createListingDeeplink(criteria);
  if (link) {
    saveInLocalStorage('listing_deeplink', link);
    saveInSessionStorage('listing_deeplink', link);
  }
  return link;
}
