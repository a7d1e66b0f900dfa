/*
 * Converts a deal record of the service to the form that lists and maps of deals use. Most fields
 * are copied or renamed; the picture addresses, the split price and the listing link are derived
 * from the city codes, the fare and the record's own link. The record is not changed and no state
 * is kept, so the result depends only on the arguments and the configured content address.
 */
import { widgetAddress } from '../../data/widgetAddresses';

type Bucket = 'Red' | 'Yellow' | 'Green';

/** Fields copied unchanged from the service's record. */
const copiedFields = [
  'totalFare',
  'serviceFee',
  'discount',
  'flightClass',
  'totalNumberOfStops',
  'tripDuration',
  'originAirportCode',
  'originCityCode',
  'originCityName',
  'destAirportCode',
  'destCityCode',
  'destCityName',
  'destStateCode',
  'destStateName',
  'destCountryCode',
  'destCountryName',
] as const;

/**
 * `totalFare` is left out because both deal types declare it as a required number.
 */
type CopiedFields = { [Field in Exclude<(typeof copiedFields)[number], 'totalFare'>]?: string | number };
type DealMoney = { currencyCode: string; currencySymbol: string; tripType: string };

export type DealRow = CopiedFields &
  DealMoney & {
    totalFare: number;
    originLat: number;
    originLong: number;
    destLat: number;
    destLong: number;
    departureDate: string;
    returnDate: string;
    listingDeepLink: string | null;
    superDeal?: { bucket: Bucket; yellowRangeLower: number; yellowRangeHigher: number } | null;
  };

export type NormalizedDeal = CopiedFields &
  DealMoney & {
    totalFare: number;
    fromDate: string;
    toDate: string;
    imageUrl: string;
    imageUrlLg: string;
    /**
     * An empty object stands for no super deal, so its fields can be read without a null check.
     */
    superDealInfo: { indicatorType?: Bucket; rangeLower?: number; rangeHigher?: number };
    /** Longitude, then latitude. */
    originCoordinates: [number, number];
    destCoordinates: [number, number];
    destCityPrice: string;
    decimalPrice: string;
    dealIndex: number;
    listingDeepLink: string;
  };

/**
 * Returns the link to the results with the deal's outbound and return route. Other parameters of the link stay
 * unchanged.
 */
function listingLink({ listingDeepLink, originCityCode, destCityCode }: DealRow): string {
  // The captured group puts everything after the first "?" in `query`, including further question
  // marks. Without a "?" it is undefined, which gives an empty parameter list.
  const [path, query] = (listingDeepLink ?? '').split(/\?(.*)/s);
  const search = new URLSearchParams(query);
  // The return route is the outbound one reversed: NYC to LON gives `d1` and `r2` NYC, `d2` and
  // `r1` LON.
  const codes = { d1: originCityCode, d2: destCityCode, r1: destCityCode, r2: originCityCode };
  // `set` replaces an existing value, where `append` would leave two values for one name.
  for (const [name, code] of Object.entries(codes)) search.set(name, String(code));
  return `${path}?${search}`;
}

export function normalizeDeal(row: DealRow, index: number, withoutSuperDeal = false): NormalizedDeal {
  const { totalFare, superDeal, destCityCode } = row;
  // Number texts have no trailing zeros: 120.50 becomes "120.5", split into "120" and "5". That is
  // why the decimals are padded to two digits below.
  const [whole, decimals = ''] = String(totalFare).split('.');
  const picture = `${widgetAddress('content')}/gcms/portals/2/images/destinations/${destCityCode}`;
  const copied = Object.fromEntries(copiedFields.map((field) => [field, row[field]]));
  return {
    ...(copied as CopiedFields & { totalFare: number }),
    fromDate: row.departureDate,
    toDate: row.returnDate,
    currencyCode: row.currencyCode,
    currencySymbol: row.currencySymbol,
    tripType: row.tripType,
    imageUrl: `${picture}-rx.jpg`,
    imageUrlLg: `${picture}-r2x.jpg`,
    superDealInfo:
      superDeal && !withoutSuperDeal
        ? {
            indicatorType: superDeal.bucket,
            rangeLower: superDeal.yellowRangeLower,
            rangeHigher: superDeal.yellowRangeHigher,
          }
        : {},
    originCoordinates: [row.originLong, row.originLat],
    destCoordinates: [row.destLong, row.destLat],
    destCityPrice: `${destCityCode} ${row.currencySymbol || '$'}${whole}.`,
    decimalPrice: decimals.padEnd(2, '0'),
    dealIndex: index,
    listingDeepLink: listingLink(row),
  };
}
