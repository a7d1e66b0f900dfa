/** What a hotel's card makes of the values that the service gives. */

export const getStars = (rating?: string): string => rating?.split('.')[0] ?? '';

type RefundTexts = Partial<
  Record<'HotelRefundable' | 'HotelNonRefundable' | 'HotelPartialRefundable', string>
>;

export function getRefundableDetail(
  code: unknown,
  {
    HotelRefundable = 'Refundable',
    HotelNonRefundable = 'Non Refundable',
    HotelPartialRefundable = 'Partially Refundable',
  }: RefundTexts = {},
): string {
  if (code === 2 || code === 4) return HotelRefundable;
  if (code === 1) return HotelNonRefundable;
  return code === 3 ? HotelPartialRefundable : '';
}

export const ratingDescription = {
  reviewRating: '',
  fair: 'Fair',
  pleasant: 'Pleasant',
  good: 'Good',
  veryGood: 'Very Good',
  wonderful: 'Wonderful',
  exceptional: 'Exceptional',
  anyRating: 'Any Rating',
} as const;

/** Scores have one decimal; one between two ranges has no word. */
const ranges: readonly [from: number, to: number, word: string][] = [
  [4.1, 4.9, ratingDescription.fair],
  [5, 6, ratingDescription.pleasant],
  [6.1, 7, ratingDescription.good],
  [7.1, 8, ratingDescription.veryGood],
  [8.1, 9, ratingDescription.wonderful],
  [9.1, 10, ratingDescription.exceptional],
];

export const getReviewRatingDescription = (score: number): string =>
  ranges.find(([from, to]) => score >= from && score <= to)?.[2] ?? ratingDescription.reviewRating;

/** Street and town without numbers: "12 Main Street, Springfield, IL" gives "Main Street, Springfield". */
export function getLocality(address?: string | null): string | undefined {
  if (!address) return undefined;
  return address
    .split(',')
    .slice(0, 2)
    .join(',')
    .replace(/\d+[^\p{L}\p{M}\d_]+/gu, '')
    .replace(/[^\p{L}\p{M}_]+$/u, '');
}

export const modifyImageURL = (address: string): string => address.replace('http://', 'https://');
