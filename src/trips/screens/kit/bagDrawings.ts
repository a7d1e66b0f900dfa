import { BaggageType } from '../../domain/baggage/baggageKinds';

const bags: Readonly<Record<string, { path: string; testID: string }>> = {
  [BaggageType.PERSONAL_ITEMS]: {
    path: 'M8 7V5A4 4 0 0 1 16 5V7H18A2 2 0 0 1 20 9V20A2 2 0 0 1 18 22H6A2 2 0 0 1 4 20V9A2 2 0 0 1 6 7ZM10 7H14V5A2 2 0 0 0 10 5Z',
    testID: 'personal-bag-included-not-included-icon',
  },
  [BaggageType.CARRYON_BAG]: {
    path: 'M9 6V2H15V6H17A2 2 0 0 1 19 8V19A2 2 0 0 1 17 21V22.5H15V21H9V22.5H7V21A2 2 0 0 1 5 19V8A2 2 0 0 1 7 6ZM10.5 6H13.5V3.5H10.5Z',
    testID: 'carry-bag-included-not-included-icon',
  },
  [BaggageType.CHECKED_BAG]: {
    path: 'M8.5 6V3H15.5V6H20A2 2 0 0 1 22 8V19A2 2 0 0 1 20 21H4A2 2 0 0 1 2 19V8A2 2 0 0 1 4 6ZM10 6H14V4.5H10Z',
    testID: 'checked-bag-included-not-included-icon',
  },
};

/** Returns the outline of a kind of bag, in a square of 24 units. */
export const bagDrawing = (type: string) =>
  bags[type] ?? (type.includes(BaggageType.CHECKED_BAG) ? bags[BaggageType.CHECKED_BAG] : undefined);
