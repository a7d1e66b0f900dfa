/*
 * Turns a stored flight package search into the address of its results: flights with a car are
 * written here, other kinds by flightHotelSearch.
 */
import { wholeNumber } from '../../common/text/wholeNumber';
import { flightHotelSearch, packageSite, text, writeDay } from '../../search/links/productSearches';
import type { StoredRoom, StoredSearch } from '../../search/links/storedSearches';
import type { PackageKind } from './packageRules';

/**
 * The number of children and their ages share one parameter: 2 children aged 4 and 7 give
 * child=2_4_7, no children give child=0.
 */
const writeParty = ({ adults, senior, child, childAge }: StoredRoom) =>
  `&adults=${text(adults)}&seniors=${wholeNumber(senior)}&il=0&is=0` +
  `&child=${child ? [child, ...(childAge ?? [])].join('_') : 0}`;

export function createFlightCarDeeplink({ segments = [], rooms, serviceClass }: StoredSearch): string {
  const [from, to] = segments;
  // The destination is the origin of the second leg. It also serves as the pick-up and drop-off
  // place of the car.
  const place = text(to?.origin);
  return (
    `/remotesearch?origin=${text(from?.origin)}&floctype=${text(from?.floctype)}&tloctype=${text(to?.tloctype)}` +
    `&dest=${place}&pickLoc=${place}&dropLoc=${place}&fromDt=${writeDay(from)}&toDt=${writeDay(to)}` +
    `&class=${wholeNumber(serviceClass)}${(rooms ?? []).map(writeParty).join('')}&pkgtype=4`
  );
}

export const flightPackageAddress = (kind: PackageKind, search: StoredSearch): string =>
  kind === 'FC'
    ? packageSite() + createFlightCarDeeplink(search)
    : flightHotelSearch.address(search, flightHotelSearch.linkText(search));
