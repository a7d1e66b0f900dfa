/*
 * Computes what a booking can still buy and what it has bought: add-ons, extras, bags and lounges.
 * Each offer function reads the trip and its activity afresh and changes neither, so a recorded
 * purchase shows up in the next answer. List prices are constants that are multiplied by the ratio
 * of the portal's currency, while amounts already paid are taken as they were recorded. Offers
 * depend on whether the trip is upcoming, and lap infants are left out of prices and options.
 */
import { currencyOf } from '../data/currencies';
import { cents, sumOf } from '../money';
import { seatFlights } from '../offers/seatMap';
import { addOnKinds, CHECK_IN, INSURANCE, INSURANCE_UPGRADE, TRIP_ADD } from './addOns';
import { kindOf } from './bookings';
import { waysOf } from './flights';
import { isSeated } from './people';
import type { Texts } from './texts';
import type { BoughtBags, TripBooking } from './tripBooking';

// What can be bought for a booking. Computed for each request from the booking and its earlier purchases.

const ratioOf = ({ portal }: TripBooking) => currencyOf(portal).ratio;
const seatedOf = ({ people }: TripBooking) => people.filter(isSeated);
const isUpcoming = (trip: TripBooking) => kindOf(trip) === 'Upcoming';

/** Low-cost airlines offer no check-in through the agency and no lounges. */
const isCheapAirline = ({ flight }: TripBooking) => Boolean(flight?.fare.IsLCCContract);

// Add-ons

function isOnSale(trip: TripBooking, code: number): boolean {
  // The order of these checks matters. Insurance is decided before the flight is looked at, so an
  // upcoming hotel or car booking can buy it, while the other codes need a flight. The upgrade
  // also needs insurance among the services already bought.
  if (!isUpcoming(trip) || trip.taxi) return false;
  const hasInsurance = trip.activity.services.some((one) => one.code === INSURANCE);
  if (code === INSURANCE) return true;
  if (!trip.flight) return false;
  if (code === INSURANCE_UPGRADE) return hasInsurance;
  return code !== CHECK_IN || !isCheapAirline(trip);
}

/** Returns the add-ons of a booking: those bought, at the price paid, and those on sale. */
export function addOnsOf(trip: TripBooking) {
  const { services, products } = trip.activity;
  // Bought products have no code of their own in this list, so they are added up into one line
  // with the code TRIP_ADD. Without products there is no such line.
  const extras = products.length ? [{ code: TRIP_ADD, amount: sumOf(products, ({ amount }) => amount) }] : [];
  const bought = [...services, ...extras];
  return addOnKinds.flatMap(({ code, type, price, propensity = 0 }) => {
    const paid = bought.find((one) => one.code === code);
    // A bought add-on stays in the list even if the trip is past or the add-on has no price. One
    // without a price is never put on sale here.
    if (!paid && (price === undefined || !isOnSale(trip, code))) return [];
    // The paid amount wins even when it is 0. Otherwise the price counts once for each seated
    // traveller: 24 for two adults and a lap infant at a ratio of 1 gives 48.
    const TotalAmount = paid?.amount ?? cents((price ?? 0) * seatedOf(trip).length * ratioOf(trip));
    const service = { ServiceTypeCode: code, ServiceType: type, TotalAmount };
    return [{ ...service, Selected: Boolean(paid), Propensity: propensity, BookingPriceDetails: service }];
  });
}
export type AddOn = ReturnType<typeof addOnsOf>[number];

/**
 * Codes of all add-ons that can be sold after a flight was booked. The app receives them with the trip's details and
 * must send them back to request the offers.
 */
export const optionalServiceList = addOnKinds
  .filter(({ price }) => price !== undefined)
  .map(({ code }) => code);

// Extras

const extraPrices = { ESIM: 12, SmartDelay: 19 } as const;
/**
 * Factor for an extra bought as part of the bundle. At a ratio of 1 an ESIM falls from 12 to 9.6
 * and SmartDelay from 19 to 15.2, together 24.8.
 */
const BUNDLE_SHARE = 0.8;

/**
 * Offers the extras that the booking does not have yet, matched by category. A trip that is past
 * or has no flight still gets a bundle with its id, but with no products in it. The totals are
 * sums over the listed products, so they agree with the lines.
 */
export function extrasOffer(trip: TripBooking, texts: Texts) {
  const ratio = ratioOf(trip);
  const categories = Object.keys(extraPrices) as (keyof typeof extraPrices)[];
  const left = categories.filter((one) => !trip.activity.products.some(({ category }) => category === one));
  const Products = (isUpcoming(trip) && trip.flight ? left : []).map((ProductCategory) => {
    const Total = cents(extraPrices[ProductCategory] * ratio);
    const TotalBundlePrice = cents(Total * BUNDLE_SHARE);
    const text = texts.extras[ProductCategory];
    return {
      ProductId: `P-${ProductCategory}-${trip.number}`,
      ProductCategory,
      ProductName: text.name,
      Pricing: { Total },
      BundledPricing: { Total: TotalBundlePrice },
      TotalPrice: Total,
      TotalBundlePrice,
      ShortDescription: text.short,
      Description: text.long,
    };
  });
  return {
    BundleId: `B-${trip.number}`,
    TermsUrl: 'https://www.zentaro.example/info/extras-terms',
    TotalPrice: sumOf(Products, ({ TotalPrice }) => TotalPrice),
    TotalBundlePrice: sumOf(Products, ({ TotalBundlePrice }) => TotalBundlePrice),
    Products,
  };
}
export type ExtrasOffer = ReturnType<typeof extrasOffer>;

// Bags

const bagPrices: Record<BoughtBags['type'], number[]> = { Checked: [45, 60, 85], CarryOn: [30] };
/** Lowest brand whose fare includes the first bag of this type. */
const includingBrand: Record<BoughtBags['type'], number> = { Checked: 2, CarryOn: 1 };
/**
 * Fee per bag before conversion. It is reported beside the options and is not part of their
 * prices.
 */
const BAG_FEE = 5;

/**
 * Returns the bags on sale for each flight. For travellers who already have bags, an option contains only those still
 * missing to reach its number.
 */
export function bagsAnswer(trip: TripBooking) {
  const { flight, activity, people } = trip;
  const ratio = ratioOf(trip);
  const flights = flight && isUpcoming(trip) ? seatFlights(flight) : [];
  // SegmentID is the position of the flight in `flights` and must match the segment stored with
  // bought bags. The function is called only while mapping over `flights`, which is empty without
  // a flight, hence `flight!`.
  const optionsOf = (SegmentID: number, PaxOrderId: number, type: BoughtBags['type']) => {
    const has =
      activity.bags.find((bag) => bag.segment === SegmentID && bag.pax === PaxOrderId && bag.type === type)
        ?.count ?? 0;
    const isIncluded = flight!.brand.order >= includingBrand[type];
    // A brand that includes the first bag drops the first price, and Id then counts from the next
    // one. With brand order 2 the checked bags cost 60 and 85, with Ids 0 and 1.
    const selections = bagPrices[type].slice(isIncluded ? 1 : 0).map((price, Id) => ({
      SegmentID,
      PaxOrderId,
      BaggageType: type,
      Id,
      TotalPrice: cents(price * ratio),
    }));
    return selections.map((_, index) => {
      const IsBaggagePurchased = index < has;
      // Options up to the number already bought list all their bags, larger ones only the bags to
      // add. With one checked bag bought from 45, 60 and 85, option 1 is marked as purchased at
      // 45, option 2 costs 60 and option 3 costs 60 + 85 = 145.
      const BookBaggageSelections = selections.slice(IsBaggagePurchased ? 0 : has, index + 1);
      const Price = sumOf(BookBaggageSelections, ({ TotalPrice }) => TotalPrice);
      return { Title: String(index + 1), Price, IsBaggagePurchased, BookBaggageSelections };
    });
  };
  // Lap infants appear among the passengers too, but with empty option lists, so the passenger
  // list has the same people as the booking.
  return {
    transactionGUID: trip.guid,
    IsBaggageAvailable: flights.length > 0,
    PassengerList: people.map(({ Order, FirstName, LastName, Type }) => ({
      PaxOrder: Order,
      FirstName,
      LastName,
      PaxType: Type,
    })),
    BaggageSegments: flights.map((one, segment) => ({
      Origin: one.DepartureAirport,
      Destination: one.ArrivalAirport,
      AOSChargePerBag: cents(BAG_FEE * ratio),
      PassengerBaggage: people.map((pax) => ({
        PaxOrder: pax.Order,
        BaggageOptionData: {
          CheckedBaggageOptions: isSeated(pax) ? optionsOf(segment, pax.Order, 'Checked') : [],
          CarryOnBaggageOptions: isSeated(pax) ? optionsOf(segment, pax.Order, 'CarryOn') : [],
        },
      })),
    })),
  };
}
export type BagsAnswer = ReturnType<typeof bagsAnswer>;

// Lounges

const lounges = [
  { name: 'The Club', base: 35, tax: 5, ssrCode: 'LGCL' },
  { name: 'Horizon Lounge', base: 52, tax: 6.5, ssrCode: 'LGHL' },
];
const LOUNGE_FEE = 5;

export function loungeRecord(trip: TripBooking, texts: Texts) {
  const ratio = ratioOf(trip);
  // Flattens the ways into single flights. Each flight takes along the boundType of its way, which
  // would be lost otherwise.
  const flights = waysOf(trip, texts).flatMap((way) =>
    way.flights.map((flight) => ({ ...flight, boundType: way.boundType })),
  );
  // A low-cost airline leaves the passenger list empty. A past trip on another airline keeps its
  // list, so bought lounges can still be shown although isLoungeAvailable is false.
  const has = !isCheapAirline(trip);
  return {
    isLoungeAvailable: has && isUpcoming(trip),
    isLoungePurchased: trip.activity.lounges.length > 0,
    serviceFee: cents(LOUNGE_FEE * ratio),
    passengerInfo: (has ? seatedOf(trip) : []).map(({ Order }) => ({
      paxId: Order,
      loungeDetails: flights.map(({ orderID, flightNumber, boundType, sourceCity }) => {
        const offered = lounges.map(({ name, base, tax, ssrCode }) => ({
          text: `${name} ${sourceCity}`,
          totalFare: cents((base + tax) * ratio),
          baseFare: cents(base * ratio),
          tax: cents(tax * ratio),
          ssrCode,
        }));
        // A bought lounge belongs to one traveller on one flight: its segment must equal the
        // flight's orderID. The lounges on offer stay listed beside it.
        const bought = trip.activity.lounges.find((one) => one.segment === orderID && one.pax === Order);
        return {
          flightNumber,
          flightBoundType: boundType,
          availableLounge: offered,
          purchasedLounge: bought?.text ?? '',
        };
      }),
    })),
  };
}
export type LoungeRecord = ReturnType<typeof loungeRecord>;
