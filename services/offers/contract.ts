import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import type { ServiceRequest, ServiceState } from '../router';
import { type Brand, brandName, brandsOf } from './brands';
import type { Fare } from './fares';
import { kindOf } from './kinds';
import { type PriceRecord, priceRecord } from './price';
import { partyOf } from './search';
import { faresOf, type KeptSearch, keptSearch } from './searches';

/** What the traveller did with a contract. Everything else about it is computed. */
export type KeptContract = {
  /** Whether the fare was asked for at the airline, and is still there. */
  isAsked?: boolean;
  verified: boolean;
  /** Why it cannot be had any more, in the words of the verification. */
  gone?: string;
  brandOrder: number;
  /** Its upgrade was lost. Requests that still name that brand mean nothing by it. */
  isUpgradeLost?: boolean;
  /** How much dearer a seat became. */
  shift: number;
  code: { name: string; amount: number };
  giftCard: { name: string; amount: number };
  paxinfo?: Record<string, unknown>[];
  cubaDestinationDetail?: unknown;
  isUmnrBooking?: boolean;
  /** Where the add-ons were last asked for. */
  billing: { country: string; state: string };
  /** The types of add-ons that were last asked for. */
  addOns: string[];
  /** The car that was verified last. */
  car?: string;
  /** Switches of requests that have already had their effect on it. */
  spent: string[];
};

const nothing = { name: '', amount: 0 };

export type Contract = {
  key: string;
  sid: number;
  XmlId: number;
  kind: number;
  keptSearch: KeptSearch;
  search: KeptSearch['search'];
  fare: Fare;
  kept: KeptContract;
  party: ReturnType<typeof partyOf>;
  brands: Brand[];
  brand: Brand;
  price: PriceRecord;
};

/** The contract with the locator key, as it stands now. */
export function findContract(
  key: string,
  request: Pick<ServiceRequest, 'headers'>,
  state: ServiceState,
): Contract | undefined {
  const [, sidText = '', id] = /^K(\d+)(\d{3})$/.exec(key) ?? [];
  const search = id ? keptSearch(sidText, request, state) : undefined;
  const sid = Number(sidText);
  const XmlId = Number(id);
  const fare = search && faresOf(search, sid).find((one) => one.XmlId === XmlId);
  if (!search || !fare) return undefined;

  const contracts = state.map<KeptContract>('contracts');
  let kept = contracts.get(key);
  if (!kept) {
    kept = {
      verified: false,
      brandOrder: 0,
      shift: 0,
      code: nothing,
      giftCard: nothing,
      billing: { country: '', state: '' },
      addOns: [],
      spent: [],
    };
    contracts.set(key, kept);
  }
  return describe({
    key,
    sid,
    XmlId,
    kind: kindOf(XmlId),
    keptSearch: search,
    search: search.search,
    fare,
    kept,
  });
}

type Named = Omit<Contract, 'party' | 'brands' | 'brand' | 'price'>;

/** Works out brands and prices from what is kept. To be asked again once that has changed. */
export function describe(contract: Named): Contract {
  const { fare, kept, search, kind } = contract;
  const listingPrice = fare.PriceDetails.DisplayPrice;
  const brands = brandsOf(listingPrice, search.cabin).map((brand) => ({
    ...brand,
    price: cents(brand.price + kept.shift),
  }));
  const brand = brands[kept.brandOrder] ?? brands[0]!;
  const price = priceRecord({
    search,
    price: brand.price,
    listingPrice,
    kind,
    currency: currencyOf(contract.keptSearch.portal),
    code: kept.code,
    giftCard: kept.giftCard,
  });
  return { ...contract, party: partyOf(search), brands, brand, price };
}

const keyNames = ['contractLocatorKey', 'ContractLocatorKey', 'LocatorKey', 'locatorkey', 'contractId'];
const idNames = ['xmlid', 'xmlId', 'XmlId', 'XmlID', 'Xmlid', 'xid', 'cid'];

const read = (body: Record<string, unknown>, names: string[]) =>
  names.map((name) => body[name]).find((value) => value !== undefined && value !== null && value !== '');

/** The contract that a request is about. The calls spell its key and its id in many ways; the key decides. */
export function contractOf(
  request: Pick<ServiceRequest, 'headers' | 'complain'> & { body: object },
  state: ServiceState,
): Contract | undefined {
  const body = request.body as Record<string, unknown>;
  const contract = findContract(String(read(body, keyNames) ?? ''), request, state);
  const id = read(body, idNames);
  if (contract && id !== undefined && Number(id) !== contract.XmlId) {
    request.complain(`contract ${contract.key} has the id ${contract.XmlId}, not ${id}`);
  }
  return contract;
}

/** The contract's record as the listing and the checkout show it, in the brand and at the price in force. */
export function contractRecord({ fare, brand, kept, price, search }: Contract) {
  const inForce = { CurrentBrandName: brandName(search.cabin, brand.order), BrandId: String(brand.order) };
  return {
    ...fare,
    PriceDetails: {
      DisplayPrice: brand.price,
      IsAvg: false,
      // Whole units: the app tells what points save without cents.
      MaxAllowedRedeemAmount: Math.floor(price.agencyFee),
    },
    IsUpgradedToUpperClass: kept.brandOrder > 0,
    trips: fare.trips.map((trip) => ({
      ...trip,
      ListOfFlight: trip.ListOfFlight.map((flight) => ({ ...flight, ...inForce })),
    })),
  };
}
