/**
 * Three sets of string constants in which each key equals its value: kinds of recommendation, and
 * entry sources for cars and hotels.
 */
export const RecommendationType = { CAR: 'CAR', HOTEL: 'HOTEL', ADDONS: 'ADDONS', NONE: 'NONE' } as const;

export const CarRecommendationEntrySource = {
  CAR_ITEM: 'CAR_ITEM',
  EXPLORE_MORE_CARS: 'EXPLORE_MORE_CARS',
  MODIFY_CAR_DROPOFF: 'MODIFY_CAR_DROPOFF',
  DEEPLINK: 'DEEPLINK',
} as const;

export const HotelRecommendationEntrySource = {
  HOTEL_ITEM: 'HOTEL_ITEM',
  EXPLORE_MORE_HOTELS: 'EXPLORE_MORE_HOTELS',
  DEEPLINK: 'DEEPLINK',
} as const;
