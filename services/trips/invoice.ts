/*
 * Computes what a booking costs, from the flight, hotel, car or taxi to taxes, add-ons, bags,
 * seats and lounges. The amounts are first gathered in separate lists, and the total is then
 * summed from those same lists, so a new kind of charge must be put into one of them to be
 * counted. Amounts are in the currency of the booking's portal. Another display currency only adds
 * a rate and changes no amount.
 */
import { currencies, currencyOf } from '../data/currencies';
import { cents, sumOf } from '../money';
import { paxCounts } from '../offers/travellers';
import { addOnKind } from './addOns';
import type { Payment, TripBooking } from './tripBooking';

/**
 * Maps the method stored with a payment to the name that the invoice sends. Methods not listed
 * here count as cards.
 */
const methods: Record<string, string> = {
  NewCard: 'CREDITCARD',
  savecard: 'CREDITCARD',
  affirmpay: 'AFFIRM',
  paybright: 'PayBright',
  paypal: 'BrainTreePayPal',
  venmo: 'BrainTree',
  applepay: 'APPLEPAY',
  paze: 'Paze',
};
export const CARD = 'CREDITCARD';

export function paymentLines(trip: TripBooking) {
  // Index 0 is the payment for the booking itself, and later ones are for services added
  // afterwards. Booking 1234 gets the IDs 12340, 12341 and so on, which stay apart from those of
  // booking 1235 for up to ten payments.
  const line = ({ method, card, billing }: Payment, index: number) => {
    const paymentMethod = methods[method] ?? CARD;
    const isCard = paymentMethod === CARD;
    return {
      paymentID: trip.number * 10 + index,
      paidFor: index ? 'ADDITIONALSERVICES' : 'MAINBOOKING',
      paymentMethod,
      processor: trip.row.charged ? 'DLOCAL' : 'VQ',
      cardNumber: isCard ? `XXXXXXXXXXXX${card.cardNumber}` : '',
      cardType: isCard ? card.cardType : '',
      billingPhone: billing.billingPhone,
      street1: billing.address1,
      street2: '',
      city: billing.city,
      state: billing.state,
      zip: billing.postalCode,
      country: billing.country,
    };
  };
  return [trip.payment, ...trip.activity.payments].map(line);
}

type Line = { type: string; quantity: number; amount: number };
/** `product` is the part of a package that the tax belongs to. */
type Tax = { code?: string; product?: 'flight' | 'hotel' | 'car'; amount: number };

function productLines({ flight, hotel, car, taxi, portal }: TripBooking) {
  const lines: Line[] = [];
  const taxes: Tax[] = [];
  if (flight) {
    const { price, search } = flight;
    // The breakdown has no type names of its own here, so they are matched by index. paxCounts
    // must list the types in the same order as `priceBreakUp`.
    const types = paxCounts(search).map(({ type }) => type.toLowerCase());
    lines.push(
      ...price.priceBreakUp.map(({ pax, basePrice }, index) => ({
        type: types[index]!,
        quantity: pax,
        amount: cents(pax * basePrice),
      })),
    );
    // The agency fee is part of the flight's tax line and is not shown separately.
    taxes.push({ product: 'flight', amount: cents(price.tax + price.agencyFee) });
  }
  if (hotel) {
    // `amount` already covers the whole stay and all rooms as far as the total is concerned: the
    // quantity is not multiplied in.
    lines.push({ type: 'room', quantity: hotel.rooms, amount: hotel.amount });
    taxes.push({ product: 'hotel', amount: hotel.tax });
  }
  if (car) {
    lines.push({ type: 'rental', quantity: 1, amount: car.amount });
    taxes.push({ product: 'car', amount: car.tax });
  }
  // The taxi price is the one product price that is converted with the portal's ratio here. It has
  // no tax line.
  if (taxi) lines.push({ type: '', quantity: 1, amount: cents(taxi.price * currencyOf(portal).ratio) });
  return { lines, taxes };
}

const isSold = ({ amount }: { amount: number }) => amount > 0;

/** The total is exactly the sum of all lines, taxes and services plus `discount`, which is never positive. */
export function invoiceOf(trip: TripBooking) {
  const { activity, flight, car, portal, row } = trip;
  const { code, ratio } = currencyOf(portal);
  const { lines, taxes } = productLines(trip);
  // Has to be added before the total is summed below.
  if (trip.provincialTax) taxes.push({ code: 'GST_HST', amount: trip.provincialTax });
  // A discount of -20, a gift card of 10 and 5 in points give -35. Without a flight, points and
  // gift cards do not lower the total.
  const discount = flight ? cents(flight.price.discount - flight.price.giftCardAmount - trip.points) : 0;
  const service = (name: string, amount: number) => ({ name, code: name, amount: cents(amount) });
  const soldAdditionalServices = [
    ...activity.services.map((one) => service(addOnKind(one.code)?.invoice ?? '', one.amount)),
    ...activity.products.map((one) => service('tripaddextras', one.amount)),
  ];
  const bags = (type: string) =>
    sumOf(
      activity.bags.filter((bag) => bag.type === type),
      ({ amount }) => amount,
    );
  // The bag fee must be counted once. With a fee of 10, a checked bag for 30 and a carry-on for
  // 20, the lines are 40 and 20. With the carry-on alone, its line is 30.
  const hasChecked = activity.bags.some(({ type }) => type === 'Checked');
  const soldAncillaries = [
    {
      code: 'trip|PAIDSEAT',
      amount: cents(sumOf(activity.seats, ({ amount }) => amount) + activity.fees.seats),
    },
    { code: 'trip|Checked', amount: cents(bags('Checked') + (hasChecked ? activity.fees.bags : 0)) },
    { code: 'trip|CarryOn', amount: cents(bags('CarryOn') + (hasChecked ? 0 : activity.fees.bags)) },
    {
      code: 'trip|LOUNGE',
      amount: cents(sumOf(activity.lounges, ({ amount }) => amount) + activity.fees.lounges),
    },
  ].filter(isSold);
  const parts = [lines, taxes, soldAdditionalServices, soldAncillaries];
  // Undefined if the booking has no quoted currency or an unknown one. The display then falls back
  // to the booking's currency at a rate of 1.
  const quoted = currencies.find((one) => one.code === row.quoted);
  return {
    totalPrice: cents(sumOf(parts.flat(), ({ amount }) => amount) + discount),
    holdPrice: car && !flight ? car.held : 0,
    currency: code,
    currencyCodeAtBooking: code,
    currencyRatio: 1,
    transactionCulture: {
      displayCurrency: quoted?.code ?? code,
      displayCurrencyRate: quoted ? quoted.ratio / ratio : 1,
    },
    ...(row.charged ? { dLocalCurrencyInfo: { chargeCurrency: row.charged } } : {}),
    paymentDetails: { listOfPayments: paymentLines(trip) },
    bundles:
      soldAdditionalServices.some((one) => one.code === 'flexibleticket') && row.everythingBought
        ? ['flexibleticket']
        : [],
    priceLines: lines,
    taxes,
    discount,
    soldAdditionalServices,
    soldAncillaries,
  };
}
export type Invoice = ReturnType<typeof invoiceOf>;
