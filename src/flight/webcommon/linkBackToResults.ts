import type { Criteria } from '../store/types';
import { saveInLocalStorage, saveInSessionStorage } from './helpers/browserStorage';

/** "2025-06-15T…" as "20250615": the day as it is written, in no time zone. */
export const dayDigits = (text: string): string => text.slice(0, 'yyyy-mm-dd'.length).replaceAll('-', '');

/** The search as the link service reads it, without the words that end a link. */
export function searchOfLink({ tripType, numTravelers, seatClass, flights }: Criteria): string {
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

/** The link that leads back to a search when the session has ended. */
export const createListingDeeplink = (criteria?: Criteria | null): string =>
  criteria ? `${searchOfLink(criteria)}&pos=us&ulang=en` : '';

/** The same, kept by a browser too; the phone's copy is its caller's to keep. */
export function saveListingDeeplink(criteria?: Criteria | null): string {
  const link = createListingDeeplink(criteria);
  if (link) {
    saveInLocalStorage('listing_deeplink', link);
    saveInSessionStorage('listing_deeplink', link);
  }
  return link;
}
