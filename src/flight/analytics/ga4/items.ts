import { logFailure } from '../../../common/safeLog';
import type { PurchaseData } from '../../webcommon/gtm/purchase';
import { gaSession } from './gaSession';

/** Status of a finished booking as the service sends it, including its spelling. */
export type BookingStatusAnswer = PurchaseData & {
  BookingNumber: number | string;
  totalTax: number;
  price: number;
  usdtotalprice: number;
  courrency: string;
  cabin: string;
  depdate: string;
  pixelculture: string;
} & Partial<
    Record<
      'IsPremiumSupportPackageAdded' | 'IsPlatinumSupportPackageAdded' | 'isPriceDropAssistanceAdded',
      boolean
    > &
      Record<'totalPremiumSupportPrice' | 'totalPlatinumSupportPrice' | 'totalPriceDropAssistPrice', number>
  >;

export type GAItem = {
  item_id?: string;
  item_name: string;
  item_brand?: string;
  item_variant?: string;
  category: string;
  price?: number;
  quantity: number;
  coupon?: string;
  discount?: number;
};

type Amount = number | undefined;
type AddOn = {
  name: string;
  prefix: string;
  isBought(booking: BookingStatusAnswer): boolean | undefined;
  /** `total` is in the display currency and gets converted. `each` is already in US dollars. */
  total?(booking: BookingStatusAnswer): Amount;
  each?(booking: BookingStatusAnswer): Amount;
  quantity?(booking: BookingStatusAnswer): number;
};

const perPassenger = ({ numpass }: BookingStatusAnswer) => numpass;

/** Keyed by the checkout's names of its add-ons, in the order in which a purchase lists them. */
const ADD_ONS: Record<string, AddOn> = {
  Seat: {
    name: 'Seat Selection',
    prefix: 'st-',
    isBought: (booking) => booking.IsSeatAdded,
    total: (booking) => booking.totalseatPrice,
  },
  Baggage: {
    name: 'Baggage',
    prefix: 'bg-',
    isBought: (booking) => booking.IsBaggageAdded,
    total: (booking) => booking.totalBaggagePrice,
  },
  Insurance: {
    name: 'Travel Insurance',
    prefix: 'in-',
    isBought: (booking) => booking.IsInsuranceAdded,
    each: (booking) => booking.usdtotalinsuranceprice! / booking.numpass,
    quantity: perPassenger,
  },
  FlexibleTicket: {
    name: 'Flexible Ticket',
    prefix: 'ft-',
    isBought: (booking) => booking.IsFlexibleTicketAdded,
    total: (booking) => booking.totalFlexibleTicketPrice,
    quantity: perPassenger,
  },
  TravelAssistClassic: {
    name: 'Travel Assist Classic',
    prefix: 'tac-',
    isBought: (booking) => booking.IsTravelAssistClassicAdded,
    total: (booking) => booking.totalTACPrice,
    quantity: ({ adults, child, seniors, infantsseat }) => adults + child + seniors + infantsseat,
  },
  Upgrade: {
    name: 'Upgrade Class',
    prefix: 'uc-',
    isBought: (booking) => booking.IsUpgradableBasicEconomy,
    total: (booking) => booking.totalUpgradablePrice,
  },
  SupportPackagePremium: {
    name: 'Premium Support',
    prefix: 'spr-',
    isBought: (booking) => booking.IsPremiumSupportPackageAdded,
    total: (booking) => booking.totalPremiumSupportPrice,
  },
  SupportPackagePlatinum: {
    name: 'Platinum Support',
    prefix: 'spl-',
    isBought: (booking) => booking.IsPlatinumSupportPackageAdded,
    total: (booking) => booking.totalPlatinumSupportPrice,
  },
  PriceDrop: {
    name: 'Price Drop',
    prefix: 'pd-',
    isBought: (booking) => booking.isPriceDropAssistanceAdded,
    total: (booking) => booking.totalPriceDropAssistPrice,
  },
};

const FARE = { name: 'Flights', prefix: 'fl-' };

/** Returns undefined until a fare has been viewed. */
export function pricePerPassenger(): number | undefined {
  const { Price, TotalPax } = gaSession();
  return Price === undefined || !TotalPax ? undefined : Price / TotalPax;
}

const cityPair = () => `${gaSession().OrgCity ?? ''}-${gaSession().DesCity ?? ''}`;

export const listItem = (): GAItem => ({
  item_name: FARE.name,
  item_variant: gaSession().FlightClass,
  category: cityPair(),
  quantity: 1,
});

export const fareItem = ({ name, prefix } = FARE): GAItem => ({
  ...listItem(),
  item_name: name,
  item_id: prefix + (gaSession().Airline ?? ''),
  price: pricePerPassenger(),
});

export const upgradeItem = (): GAItem => fareItem(ADD_ONS.Upgrade!);

/** Ignores services that are not in `ADD_ONS`. */
export function gaProduct(kinds: readonly string[]): GAItem[] | undefined {
  try {
    const { Airline = '', FlightClass, Origin = '', Destination = '' } = gaSession();
    return kinds.flatMap((kind) => {
      const addOn = Object.hasOwn(ADD_ONS, kind) ? ADD_ONS[kind] : undefined;
      if (!addOn) return [];
      return {
        item_id: addOn.prefix + Airline,
        item_name: addOn.name,
        item_brand: Airline,
        item_variant: FlightClass,
        category: `${Origin}-${Destination}`,
        quantity: 1,
      };
    });
  } catch (error) {
    logFailure('Failed to list the add-ons for a GA4 event', error);
    return undefined;
  }
}

function cents(amount: Amount): number {
  if (!Number.isFinite(amount)) throw new TypeError('A bought add-on has no price');
  return Number(amount!.toFixed(2));
}

/**
 * Returns what was bought in US dollars, the fare first. Returns undefined if an amount or its exchange rate is
 * missing, because a partial list would distort the sales figures.
 */
export function GetTransactionProductDetails(
  booking: BookingStatusAnswer,
  ratio: number | undefined,
): GAItem[] | undefined {
  const { OrgCity, DesCity } = gaSession();
  const category = `${OrgCity || booking.origin}-${DesCity || booking.dest}`;
  const line = ({ name, prefix }: typeof FARE, price: Amount, quantity: number): GAItem => ({
    item_id: prefix + booking.airline,
    item_name: name,
    price: cents(price),
    item_brand: booking.airline,
    item_variant: booking.cabin,
    quantity,
    category,
  });
  const converted = (amount: Amount) => amount && (ratio ? amount / ratio : undefined);
  try {
    const bought = Object.values(ADD_ONS).filter((addOn) => addOn.isBought(booking));
    return [
      line(FARE, booking.usdtotalprice / booking.numpass, booking.numpass),
      ...bought.map((addOn) =>
        line(
          addOn,
          addOn.each ? addOn.each(booking) : converted(addOn.total?.(booking)),
          addOn.quantity?.(booking) ?? 1,
        ),
      ),
    ];
  } catch {
    return undefined;
  }
}
