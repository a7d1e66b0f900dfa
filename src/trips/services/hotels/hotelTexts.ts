import dropRightWhile from 'lodash/dropRightWhile';
import dropWhile from 'lodash/dropWhile';
import { isLetter } from '../../../common/text/letters';

/** Returns a text such as "3 nights", or an empty string if the number is unknown. */
export function nightsText(nights?: number): string {
  const { Night, Nights } = globalThis.iLn.SelfServeResources;
  return nights ? `${nights} ${nights === 1 ? Night : Nights}` : '';
}

export const getStars = (rating?: string): string => rating?.split('.')[0] ?? '';

export function getRefundableDetail(
  code: unknown,
  texts: Partial<typeof globalThis.iLn.SelfServeResources> = globalThis.iLn.SelfServeResources,
): string {
  const { HotelRefundable = '', HotelNonRefundable = '', HotelPartialRefundable = '' } = texts;
  if (code === 2 || code === 4) return HotelRefundable;
  if (code === 1) return HotelNonRefundable;
  return code === 3 ? HotelPartialRefundable : '';
}

type RatingText = `Rating${'Fair' | 'Pleasant' | 'Good' | 'VeryGood' | 'Wonderful' | 'Exceptional'}`;

/** Texts by range of scores, which have one decimal. Scores below the first range have no text. */
const ranges: readonly [from: number, to: number, text: RatingText][] = [
  [4.1, 4.9, 'RatingFair'],
  [5, 6, 'RatingPleasant'],
  [6.1, 7, 'RatingGood'],
  [7.1, 8, 'RatingVeryGood'],
  [8.1, 9, 'RatingWonderful'],
  [9.1, 10, 'RatingExceptional'],
];

export function getReviewRatingDescription(score: number): string {
  const [, , text] = ranges.find(([from, to]) => score >= from && score <= to) ?? [];
  return text ? globalThis.iLn.SelfServeResources[text] : '';
}

const isBetweenWords = (sign: string) => !isLetter(sign);

/**
 * Returns the street and town without numbers, such as "Main Street, Springfield" for "12 Main Street, Springfield,
 * IL".
 */
export function getLocality(address?: string | null): string | undefined {
  if (!address) return undefined;
  const named = address.split(',').slice(0, 2).join(',');
  // "12b" is kept, because it is more than a number.
  const text = named.replace(/\d+([^\d_]+)/g, (numbered, after: string) => {
    const rest = dropWhile([...after], isBetweenWords).join('');
    return rest === after ? numbered : rest;
  });
  return dropRightWhile([...text], (sign) => isBetweenWords(sign) && sign !== '_').join('');
}

export const modifyImageURL = (address: string): string => address.replace('http://', 'https://');
