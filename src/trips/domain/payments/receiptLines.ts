import { parameterizedString } from '../../../common/text/placeholders';
import { getBooking } from '../booking/getBooking';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { Invoice, SoldService } from '../records/invoice';
import { PurchasedAncillaries, SoldAdditionalServices } from '../vocabulary/ancillaryNames';
import { getPaxTypeStr } from '../vocabulary/passengerTypes';
import type { TransactionLinkType, TransactionType } from '../vocabulary/payments';

/** A line of the receipt's payment summary. The amount is in the booking's own currency. */
export type ReceiptLine = {
  id: string;
  text?: string;
  amount: number;
  type: TransactionType;
  /** False if the amount must not be converted to the currency shown. */
  convertWhenCurrencyChanged?: boolean;
  /** Replaces the symbol of the currency shown. */
  currency?: string;
  payload?: { linkType: TransactionLinkType; url?: string };
};

/** Returns the name of something that the airline sold, from a code such as "seat|PAIDSEAT". */
export function getAncillaryName(code?: string | null): string {
  const [group, name = ''] = (code ?? '').split('|');
  if (group === 'umnrservicefee')
    return parameterizedString(globalThis.iLn.SelfServeResources.MinorServiceFee, name);
  return PurchasedAncillaries[name] ?? '';
}

export function getTaxHeading(code?: string): string | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  if (code === 'GST_HST') return texts.GSTHSTTax;
  if (code === 'QST') return texts.QSTTax;
  return code === 'PST' ? texts.PSTTax : undefined;
}

/** Returns the label for taxes. In a package, each part has its own. */
function taxText(product = ''): string {
  const texts = globalThis.iLn.SelfServeResources;
  const names: Readonly<Record<string, string>> = {
    flight: texts.ReceiptFlightTaxes,
    hotel: texts.ReceiptHotelTaxes,
    car: texts.ReceiptCarTaxes,
  };
  return names[product] ?? texts.ReceiptTaxesAndFees;
}

/** Returns a text such as "2 × Adult". French and Spanish put the number after the word, which then needs no plural. */
function fareText(line: NonNullable<Invoice['priceLines']>[number]): string {
  const type = line.type ?? '';
  const { ReceiptRoom, ReceiptRental, ReceiptFare, ReceiptCounted } = globalThis.iLn.SelfServeResources;
  const productNames: Readonly<Record<string, string>> = { room: ReceiptRoom, rental: ReceiptRental };
  const name = productNames[type] ?? (getPaxTypeStr(type.toUpperCase()) || ReceiptFare);
  return parameterizedString(ReceiptCounted, line.quantity ?? 1, name);
}

const soldText = ({ code, name }: SoldService): string | undefined =>
  SoldAdditionalServices[code ?? ''] || getAncillaryName(code) || name;

/** Returns the amount paid, without the part due at the rental desk. Rounded to remove floating-point errors. */
export const paidTotal = ({ totalPrice = 0, holdPrice = 0 }: Invoice = {}): number =>
  Number((totalPrice - holdPrice).toFixed(8));

/** Returns the receipt's payment summary in groups: the fare with its taxes, the extras, and the total. */
export function getAllTransactions(trip?: MaybeTrip, guid?: string | null): ReceiptLine[][] {
  const { invoice } = getBooking(trip, guid);
  if (!invoice) return [];
  const { priceLines, taxes, discount = 0, holdPrice = 0 } = invoice;
  const sold = [...(invoice.soldAdditionalServices ?? []), ...(invoice.soldAncillaries ?? [])];
  const texts = globalThis.iLn.SelfServeResources;

  const fare = (priceLines ?? []).map(
    (line, index): ReceiptLine => ({
      id: `fare-${index}`,
      text: fareText(line),
      amount: line.amount ?? 0,
      type: 'NORMAL',
    }),
  );
  const isPackage = new Set((taxes ?? []).flatMap(({ product }) => product ?? [])).size > 1;
  const taxLines = (taxes ?? []).map(({ code, product, amount = 0 }, index): ReceiptLine => {
    const line = { id: `tax-${index}`, amount };
    const heading = getTaxHeading(code);
    if (heading) return { ...line, text: heading, type: 'NORMAL' };
    const text = taxText(isPackage ? product : undefined);
    // In a package, only the taxes on the rental car link to the note, which is about rental cars.
    return isPackage && product !== 'car'
      ? { ...line, text, type: 'NORMAL' }
      : { ...line, text, type: 'LINK', payload: { linkType: 'TAXES_AND_SURCHARGES_DISCLAIMER' } };
  });
  const discounts: ReceiptLine[] = discount
    ? [{ id: 'discount', text: texts.ReceiptDiscount, amount: discount, type: 'NORMAL' }]
    : [];
  const atDesk: ReceiptLine[] = holdPrice
    ? [{ id: 'desk', text: texts.ReceiptPaidAtDesk, amount: -holdPrice, type: 'NORMAL' }]
    : [];
  const extras = sold.map(
    (service, index): ReceiptLine => ({
      id: `extra-${index}`,
      text: soldText(service),
      amount: service.amount ?? 0,
      type: 'NORMAL',
    }),
  );
  const total: ReceiptLine = {
    id: 'total',
    text: texts.ReceiptTotalPrice,
    amount: paidTotal(invoice),
    type: 'TITLE',
  };
  return [[...fare, ...taxLines, ...discounts, ...atDesk], extras, [total]].filter(
    (group) => group.length > 0,
  );
}
