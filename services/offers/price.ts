/*
 * Builds the price of a fare for the whole party, from the price of one seat. `priceRecord` splits
 * that price into base, tax and agency fee, multiplies by the travellers, and subtracts the
 * promotion code and gift card. `taxBreakdown` then takes the finished record and divides the tax
 * of each row into named taxes.
 */
import { currencies } from '../data/currencies';
import { cents, sumOf } from '../money';
import { kinds } from './kinds';
import type { FlightSearch } from './search';
import { paxCounts } from './travellers';

export const agencyFee = (price: number) => cents(price / 10);

const cardTypes = [
  { Name: 'Visa', Value: 'VI' },
  { Name: 'MasterCard', Value: 'CA' },
  { Name: 'American Express', Value: 'AX' },
  { Name: 'Discover', Value: 'DS' },
];

type Priced = {
  search: FlightSearch;
  /** Price per seat in the current brand. `listingPrice` is the one that the listing shows. */
  price: number;
  /**
   * Passed through to the record for comparison only. The totals are computed from `price`.
   */
  listingPrice: number;
  kind: number;
  currency: { code: string; ratio: number };
  code: { name: string; amount: number };
  giftCard: { name: string; amount: number };
};

/** Returns the price of a fare for the whole party. Lap infants are free. */
export function priceRecord({ search, price, listingPrice, kind, currency, code, giftCard }: Priced) {
  // With a hidden fee, the fee stays inside the base price and is reported in `CSfValue` instead
  // of `agencyFee`.
  const isHidden = kind === kinds.noAgencyFee;
  const fee = agencyFee(price);
  const tax = cents(price * 0.15);
  // The parts add up to the seat price. For 200, the fee is 20 and the tax 30, which leaves a base
  // of 150, or 170 if the fee is hidden.
  const basePrice = cents(price - tax - (isHidden ? 0 : fee));
  const priceBreakUp = paxCounts(search).map(({ type, word, count }) => {
    const isFree = type === 'INFANTINLAP';
    return { pax: count, travelerType: word, basePrice: isFree ? 0 : basePrice, tax: isFree ? 0 : tax };
  });
  // Counts the travellers who pay for a seat. Two adults and a lap infant give 2, so a price of
  // 200 becomes a total of 400.
  const seated = paxCounts(search).reduce(
    (total, { type, count }) => (type === 'INFANTINLAP' ? total : total + count),
    0,
  );
  const allFees = cents(fee * seated);
  const totalPrice = cents(price * seated);
  // Subtracting from 0 gives a plain 0 without a code, where negating the amount would give -0.
  const discount = 0 - code.amount;
  const total = cents(totalPrice + discount - giftCard.amount);
  // Fares combined from separate tickets are bought in euros.
  const euro = currencies.find((one) => one.code === 'EUR')!;
  const provider = kind === kinds.brevassa ? euro : currency;
  return {
    priceBreakUp,
    basePrice: sumOf(priceBreakUp, (row) => row.pax * row.basePrice),
    tax: sumOf(priceBreakUp, (row) => row.pax * row.tax),
    agencyFee: isHidden ? 0 : allFees,
    CSfValue: isHidden ? allFees : 0,
    IsHaveFee: !isHidden,
    discount,
    promoDiscount: discount,
    couponlocatorKey: code.name && `CPN-${code.name}`,
    promoCode: code.name,
    giftCardAmount: giftCard.amount,
    giftCardCode: giftCard.name,
    giftCardMessage: '',
    totalPrice,
    totalPriceWithDisount: total,
    flightCost: total,
    numberOfTraveller: seated,
    CardFeeList: cardTypes,
    providerCurrency: provider.code,
    // Rounded, as displayed to the traveller.
    conversionRatio: Number((provider.ratio / currency.ratio).toFixed(4)),
    EnablePromoCode: true,
    EnableGiftCard: true,
    ListingAvgPriceWithoutAncillary: listingPrice,
    FlightDetailsPriceWithoutAncillary: price,
    StrikeFlightDetailsPriceWithoutAncillary: 0,
    totalBundleUpsellFees: 0,
    totalPremiumServiceFee: 0,
    DunvellMemberFee: 0,
  };
}

export type PriceRecord = ReturnType<typeof priceRecord>;

/**
 * A share of 0 marks the tax that takes the remainder, so that entry must stay last.
 */
const taxes = [
  { Code: 'US', Description: 'Transportation tax', share: 0.6 },
  { Code: 'AY', Description: 'Security fee', share: 0.25 },
  { Code: 'XF', Description: 'Airport charge', share: 0 },
];

/** Returns the taxes for each row of the price, by row index. The last tax absorbs the rounding difference. */
export const taxBreakdown = ({ priceBreakUp }: PriceRecord) =>
  Object.fromEntries(
    priceBreakUp.map(({ travelerType, tax }, index) => {
      // For a tax of 30 the rows get 18, 7.50 and the remaining 4.50, so that they add up to the
      // tax.
      let left = tax;
      const TaxBreakups = taxes.map(({ Code, Description, share }) => {
        const Amount = share ? cents(tax * share) : cents(left);
        left -= Amount;
        return { Code, Description, Amount };
      });
      return [String(index), { PaxType: travelerType, TaxBreakups }];
    }),
  );
