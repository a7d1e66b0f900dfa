import { CABINS } from '../../../common/tables/cabins';
import { BRITISH_PORTAL, MEXICAN_PORTAL } from '../../../common/tables/portals';
import { readWallClock } from '../../../common/time/wallClock';
import { digitOfCode, hasCode, hasCodeList } from '../../config/helpers/codes';
import type { Criteria } from '../../store/types';
import type { ContractProps } from './contractProps';

/** Portals without offers by e-mail. */
const NO_SIGN_UP = [MEXICAN_PORTAL, BRITISH_PORTAL];

const isAt = (page: ContractProps, place: number | undefined) =>
  typeof place === 'number' && page.cntIndex === place;
const isAmongResults = (page: ContractProps) =>
  !page.isPayment && !page.isRecommended && !page.selectedTrip && !page.selectedTripOnEachway;

/** Whether each banner is shown directly below the card, depending on the card's position in the list. */
export const bannerPlaces = {
  PromoCodeSignup(page: ContractProps): boolean {
    const { flexiBannerIndex = -1 } = page;
    return (
      isAt(page, flexiBannerIndex >= 0 ? flexiBannerIndex + 2 : 1) &&
      !page.isRecommended &&
      !page.selectedTrip &&
      !page.userDetails &&
      !NO_SIGN_UP.includes(globalThis.PORTAL_ID) &&
      hasCode('listing_signup_promo') &&
      !hasCode('dynamic_monthly_promo')
    );
  },
  AltNearbyBanner(page: ContractProps): boolean {
    const { flexiBannerIndex = -1, flexiTabExist } = page;
    return (
      flexiBannerIndex >= 0 &&
      isAt(page, flexiBannerIndex) &&
      page.selectedTab !== 'flexifare' &&
      (flexiTabExist?.MinPrice ?? 0) > 0 &&
      !page.isEachWaySelected &&
      !page.showAltSelected &&
      hasCode('flexifare_banner')
    );
  },
  AppPromoListingBanner(page: ContractProps): boolean {
    const { DynamicPromoIndex } = globalThis.torvikSetting?.NativeSettings ?? {};
    return (
      isAt(page, Number.parseInt(String(DynamicPromoIndex), 10)) &&
      isAmongResults(page) &&
      (!hasCodeList() || hasCode('listing_dynamic_promo'))
    );
  },
  DovrelBanner: (page: ContractProps): boolean =>
    isAt(page, digitOfCode('pricematch')) && isAmongResults(page),
};

const TRIP_TYPES: Record<number, string> = { 1: 'ONEWAYTRIP', 2: 'ROUNDTRIP' };
const LINK_CABINS: Record<string, string> = { FIRST: 'FIRST_CLASS', PREMIUMECONOMY: 'PREMIUM_ECONOMY' };

function linkCabinName(seatClass: number): string {
  const name = CABINS.find(({ code }) => code === seatClass)?.requestName ?? '';
  return LINK_CABINS[name] ?? name;
}

/** Formats a date as MM/DD/YY, such as "03/05/25". */
function shortDate(flightDate: string): string {
  const [, year = '', month = '', day = ''] = /\d\d(\d\d)-(\d\d)-(\d\d)/.exec(flightDate) ?? [];
  return readWallClock(flightDate) ? `${month}/${day}/${year}` : '';
}

/** Returns the address that opens the same search again. Callers must escape it as a whole. */
export function referralUrl({ flights, tripType, seatClass, numTravelers }: Criteria): string {
  const pairs = flights.flatMap(({ originAirportCode, destinationAirportCode, flightDate }, index) => [
    [`d${index + 1}`, originAirportCode],
    [`r${index + 1}`, destinationAirportCode],
    [`dt${index + 1}`, shortDate(flightDate)],
  ]);
  pairs.push(
    ['tripType', TRIP_TYPES[tripType] ?? 'MULTICITY'],
    ['cl', linkCabinName(seatClass)],
    ['ad', String(numTravelers.adults)],
    ['se', String(numTravelers.seniors)],
    ['ch', String(numTravelers.children)],
    ['infs', String(numTravelers.seatInfants)],
    ['infl', String(numTravelers.lapInfants)],
  );
  return `${globalThis.URL_PREFIX}/air/listing?${pairs.map(([key, value]) => `&${key}=${value}`).join('')}`;
}
