import mapKeys from 'lodash/mapKeys';
import omitBy from 'lodash/omitBy';
import pick from 'lodash/pick';
import pickBy from 'lodash/pickBy';
import { SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import { hotelComponentTexts as all } from '../../../data/resources/componentTexts';

const inReview = [
  'ADD_HOTEL_TO_TRIP',
  'MI_TO_AIRPORT',
  'HOTELSAVING_CUSTOMERS',
  'SEE_MORE_HOTELS',
  'PER_NIGHT',
  'BOOKNOW_PAYLATER',
  'SELECTROOM',
  'PHOTOS',
  'ABOUTHOTEL',
  'POLICIES',
  'AMENETIES',
  'HOTEL',
  'APARTMENT',
  'MOTEL',
  'VILLA',
  'RESORT',
  'GUESTHOME',
  'APARTHOTEL',
  'HOSTELBACKPACKERACCOMODATION',
  'RATED_8',
  'BREAKFAST_INCLUDED',
  'NEAR_THE_AIRPORT',
  'SHOW_ROOM_DETAILS',
  'IMPORTANT_NOTES',
  'MORE_ROOMS',
  'SHOW_LESS',
  'SELECT_YOUR_ROOM_TYPE',
  'CHECK_IN_DATE',
  'CHECK_OUT_DATE',
  'FREE_CANCELLATION_HOTEL_POLICY',
  'SHOW',
  'MORE',
  'HOTEL_POLICIES',
  'EARLY_CHECK_IN',
  'LATE_CHECK_IN',
  'VIEW_ALL_PHOTOS',
  'TOTAL',
  'NIGHTS',
  'ABOUT',
  'STAR_PROPERTY',
  'POINT_OF_INTERESTS',
  'SEE_DETAILS',
  'HIDE_DETAILS',
  'CHECK_IN',
  'CHECK_OUT',
  'STAR_HOTEL',
  'GUEST_ROOMS',
  'YOU_SELECTED',
  'ROOM',
  'REVIEW_BOOKINGDETAILS_POLICIES',
  'PLEASE_CONFRIM_STAYDATE_TIME',
  'CANCELLATION_WILL_BE',
  'SUPPLIER_CANCELLATION_POLICY',
  'HOTEL_CANCELLATION_POLICY',
  'BOOKING_ARE_NOTTRANSFERABLE',
  'ONE_BOOKING_CONFRIMED',
  'READ_AND_ACCEPT',
  'T_AND_S',
  'PRIVACY_POLICY',
  'HOTEL_SUPPLIER',
] as const;

/**
 * Key prefixes of texts that are not labels of the component themselves. The functions below build labels from them.
 */
const IN_REVIEW = 'IN_REVIEW_';
const RULE = 'RULE_';
const isPart = (_: string, key: string) => key.startsWith(IN_REVIEW) || key.startsWith(RULE);

export const brandName = (): string => (globalThis.PORTAL_ID === SECOND_BRAND_PORTAL ? 'Halvora' : 'Zentaro');

const withBrand = (text: string, brand: string) => text.replace('%s', () => brand);

const policies = (brand: string) =>
  Object.values(pickBy(all(), (_, key) => key.startsWith(RULE)))
    .map((rule) => `<li>${withBrand(rule, `<b>${brand}</b>`)}</li>`)
    .join('');

/** Returns the texts for the hotel list and the room selection. */
export function offerTexts() {
  const brand = brandName();
  const { READ_AND_ACCEPT, RULES_CANCELATION_POLICY } = all();
  return {
    ...(omitBy(all(), isPart) as ReturnType<typeof all>),
    READ_AND_ACCEPT: withBrand(READ_AND_ACCEPT, brand),
    INCL_TAXES_FEES: '',
    RULES_CANCELATION_POLICY: withBrand(RULES_CANCELATION_POLICY, brand),
    HOLTEL_CANCELATION_POLICY_LIST: policies(brand),
  };
}

/** Some texts are worded differently in the review of the chosen room. */
export const reviewTexts = (brand: string) => ({
  ...pick(offerTexts(), inReview),
  ...mapKeys(
    pickBy(all(), (_, key) => key.startsWith(IN_REVIEW)),
    (_, key) => key.slice(IN_REVIEW.length),
  ),
  READ_AND_ACCEPT: withBrand(all().IN_REVIEW_READ_AND_ACCEPT, brand),
});
