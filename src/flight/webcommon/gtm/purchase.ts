/*
 * Builds the analytics record of a purchase: copied fields, amounts as text with two decimals, and
 * a list of the products bought. Amounts are divided either by the display ratio from the page's
 * settings or by the number of travelers. A missing amount that the record needs throws, so no
 * partial record is returned. The earnings figure is computed separately from the price details,
 * and the record takes it as an argument.
 */
import pick from 'lodash/pick';

// Field names as the tag manager and the booking service spell them.
const COPIED_FIELDS = [
  ...['origin', 'dest', 'depdate', 'retdate', 'adults', 'child', 'seniors', 'infantslap', 'infantsseat'],
  ...['numpass', 'price', 'flightguid', 'flightbookingnumber', 'dotracking', 'pagetype', 'packagetype'],
  ...['pixelculture', 'ip', 'userid', 'totalprice', 'usdtotalprice', 'totalbaseprice', 'usdtotalbaseprice'],
  ...['totalinsuranceprice', 'usdtotalinsuranceprice', 'transactionid', 'cabin', 'airline', 'flowtype'],
  ...['courrency', 'affiliateClickID', 'vqSubAffiliate', 'totalTax'],
];

/**
 * All are optional here, yet `purchaseRecord` throws without `usdtotalprice`, `totalPriceWithTax`
 * or `totalTax`. The other amounts are required only when the flag of their product is set.
 */
type Amounts = Partial<
  Record<
    | 'usdtotalprice'
    | 'usdtotalinsuranceprice'
    | 'totalPriceWithTax'
    | 'totalTax'
    | 'totalseatPrice'
    | 'totalBaggagePrice'
    | 'totalFlexibleTicketPrice'
    | 'totalTACPrice'
    | 'totalUpgradablePrice',
    number
  >
>;
type AddedProducts = Partial<
  Record<
    | 'IsSeatAdded'
    | 'IsBaggageAdded'
    | 'IsInsuranceAdded'
    | 'IsFlexibleTicketAdded'
    | 'IsTravelAssistClassicAdded'
    | 'IsUpgradableBasicEconomy',
    boolean
  >
>;
type Travelers = Record<'numpass' | 'adults' | 'child' | 'seniors' | 'infantsseat', number>;

export type PurchaseData = Amounts &
  AddedProducts &
  Travelers & { airline: string; origin: string; dest: string; troas?: number };
export type Purchase = { Data: PurchaseData; priceDetails?: Record<string, number | undefined> | null };

/**
 * An amount of 250 with divisor 2 gives "125.00". Zero is a valid amount and gives "0.00".
 */
function price(amount: number | undefined, divisor = 1): string {
  // If an amount is missing, no record of the purchase is published.
  if (amount == null) throw new TypeError('A price of the purchase is missing');
  return (amount / divisor).toFixed(2);
}

/** Returns the products of a purchase: the flights, followed by the extras. */
export function GetTransactionProductDetails(data: PurchaseData, ratio: number) {
  const { numpass } = data;
  // Infants on a lap are not counted: 2 adults, 1 child and 1 lap infant give 3.
  const seated = data.adults + data.child + data.seniors + data.infantsseat;
  // By default the amount is divided by the display ratio. Flights and insurance pass `numpass`
  // instead, because their amounts are already in USD and are reported per traveler: 600 for 3
  // travelers gives "200.00" with quantity 3.
  const product = (name: string, code: string, quantity: number, amount?: number, divisor = ratio) => ({
    name,
    id: `${code}-${data.airline}`,
    sku: `${code.toUpperCase()}-${data.airline}`,
    price: price(amount, divisor),
    quantity,
    category: `${data.origin}-${data.dest}`,
  });
  const items = [product('Flights', 'fl', numpass, data.usdtotalprice, numpass)];
  if (data.IsSeatAdded) items.push(product('Seat Selection', 'st', 1, data.totalseatPrice));
  if (data.IsBaggageAdded) items.push(product('Baggage', 'bg', 1, data.totalBaggagePrice));
  if (data.IsInsuranceAdded) {
    items.push(product('Travel Insurance', 'in', numpass, data.usdtotalinsuranceprice, numpass));
  }
  if (data.IsFlexibleTicketAdded) {
    items.push(product('Flexible Ticket', 'ft', numpass, data.totalFlexibleTicketPrice));
  }
  if (data.IsTravelAssistClassicAdded) {
    items.push(product('Travel Assist Classic', 'tac', seated, data.totalTACPrice));
  }
  if (data.IsUpgradableBasicEconomy) items.push(product('Upgrade Class', 'uc', 1, data.totalUpgradablePrice));
  return items;
}

const EARNINGS = [
  ...['esaFee', 'CSfValue', 'totalTravelAssistClassicPrice', 'totalTravelAssistPrice'],
  ...['totalPremiumPackagePrice', 'totalPlatinumPackagePrice', 'totalPriceDropAssistancePrice'],
  ...['totalAirHelpPlusPrice', 'totalBaggageProtectionPrice', 'baggageServiceFee'],
];

/** Returns what the agency earned with a purchase, to measure the return on advertising. Missing amounts count as 0. */
export function getTROAS(purchase?: Purchase | null): number {
  const details = purchase?.priceDetails;
  if (!details) return 0;
  // Besides missing amounts, `||` also turns NaN into 0, which would otherwise spoil the whole
  // sum.
  const amount = (name: string) => details[name] || 0;
  const fees = EARNINGS.reduce((sum, name) => sum + amount(name), 0);
  // With fees of 30, insurance of 100 and a price of 500, the result is 30 + (99 - 10) = 119. It
  // can be negative when the price outweighs the rest.
  return fees + (0.99 * amount('totalInsurancePrice') - 0.02 * amount('totalPriceWithDisount'));
}

export function purchaseRecord({ Data }: Purchase, troas: number | undefined) {
  // A missing, zero or unreadable ratio becomes 1, so that no amount is divided by 0 or NaN.
  const ratio = Number(globalThis.appSettings?.displayRatio) || 1;
  // The total with tax appears twice: 200 at a ratio of 1.25 gives "200.00" as displayed and
  // "160.00" in USD. Listed fields that the data lacks are left out by `pick`.
  return {
    ...pick(Data, COPIED_FIELDS),
    totalPriceWithTax: price(Data.totalPriceWithTax),
    usdtotalPriceWithTax: price(Data.totalPriceWithTax, ratio),
    usdtotalTax: price(Data.totalTax, ratio),
    airProductDetails: GetTransactionProductDetails(Data, ratio),
    troas,
  };
}
