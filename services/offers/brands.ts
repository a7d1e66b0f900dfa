/*
 * Derives the three brands of a fare from its price and cabin. A brand's order, 0 to 2, is its
 * position in the names of a cabin, in the price steps and in the attribute lists, so these must
 * keep the same length and order. Contracts store only that order and look up the rest again.
 */
import { cents } from '../money';

const names: Record<number, [string, string, string]> = {
  1: ['Basic Economy', 'Main Cabin', 'Main Cabin Flexible'],
  2: ['Business Light', 'Business', 'Business Flexible'],
  3: ['First Light', 'First', 'First Flexible'],
  5: ['Premium Light', 'Premium Economy', 'Premium Flexible'],
};
/**
 * Factors on the price of the first brand, which stays unchanged: a seat for 200 costs 200, 232
 * and 268.
 */
const steps = [1, 1.16, 1.34] as const;

type Attribute = { GroupName: string; ServiceType: 'F' | 'C' | 'D'; Description: string };

const attribute = (GroupName: string, ServiceType: 'F' | 'C' | 'D', Description: string): Attribute => ({
  GroupName,
  ServiceType,
  Description,
});
/** What each brand includes ("F"), sells ("C") and does not offer ("D"). */
const attributes: Attribute[][] = [
  [
    attribute('Baggage', 'F', 'PERSONAL ITEM'),
    attribute('Baggage', 'C', 'CARRY ON BAG'),
    attribute('Baggage', 'C', 'CHECKED BAG'),
    attribute('Seat', 'C', 'SEAT CHOICE'),
    attribute('Flexibility', 'D', 'CHANGES'),
    attribute('Flexibility', 'D', 'REFUND'),
  ],
  [
    attribute('Baggage', 'F', 'CARRY ON BAG'),
    attribute('Baggage', 'C', 'CHECKED BAG'),
    attribute('Seat', 'F', 'SEAT CHOICE'),
    attribute('Flexibility', 'C', 'CHANGES'),
    attribute('Flexibility', 'D', 'REFUND'),
  ],
  [
    attribute('Baggage', 'F', 'CARRY ON BAG'),
    attribute('Baggage', 'F', 'CHECKED BAG'),
    attribute('Seat', 'F', 'SEAT CHOICE'),
    attribute('Flexibility', 'F', 'CHANGES'),
    attribute('Flexibility', 'F', 'REFUND'),
  ],
];

export type Brand = { name: string; order: number; price: number; attributes: Attribute[] };

/**
 * A cabin without names of its own uses those of cabin 1, and an order outside 0 to 2 gives an
 * empty name.
 */
export const brandName = (cabin: number, order: number) => (names[cabin] ?? names[1]!)[order] ?? '';

/** Returns the three brands of a fare with their price per seat. The listing shows the first one. */
export const brandsOf = (price: number, cabin: number): Brand[] =>
  steps.map((step, order) => ({
    name: brandName(cabin, order),
    order,
    price: cents(price * step),
    attributes: attributes[order]!,
  }));
