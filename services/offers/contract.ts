import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import type { ServiceRequest, ServiceState } from '../router';
import { type Brand, brandName, brandsOf } from './brands';
import type { Fare } from './fares';
import { kindOf } from './kinds';
import { type PriceRecord, priceRecord } from './price';
import { partyOf } from './search';
import { faresOf, type KeptSearch, keptSearch } from './searches';

/** Stored state of a contract. Everything else about the contract is computed. */
export type KeptContract = {
  /** `isVerificationStarted`: the verification of the fare has started. `verified`: the fare is still available. */
  isVerificationStarted?: boolean;
  verified: boolean;
  /** Why the contract is no longer available, as a status of the verification. */
  unavailableStatus?: string;
  brandOrder: number;
  /** The upgraded brand is no longer available. Later requests that still name that brand are ignored. */
  isUpgradeLost?: boolean;
  /** Change of the price per seat since the listing. */
  priceChange: number;
  code: { name: string; amount: number };
  giftCard: { name: string; amount: number };
  paxinfo?: Record<string, unknown>[];
  cubaDestinationDetail?: unknown;
  isUmnrBooking?: boolean;
  /** Billing address for which the add-ons were last requested. */
  billing: { country: string; state: string };
  /** Types of add-ons that were last requested. */
  addOns: string[];
  /** Id of the car that was last verified. */
  car?: string;
  /** Request switches that have already taken effect on this contract. */
  usedSwitches: string[];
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
      priceChange: 0,
      code: nothing,
      giftCard: nothing,
      billing: { country: '', state: '' },
      addOns: [],
      usedSwitches: [],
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

/** Computes brands and prices from the kept data. Call it again after that data has changed. */
export function describe(contract: Named): Contract {
  const { fare, kept, search, kind } = contract;
  const listingPrice = fare.PriceDetails.DisplayPrice;
  const brands = brandsOf(listingPrice, search.cabin).map((brand) => ({
    ...brand,
    price: cents(brand.price + kept.priceChange),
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

/** Returns the contract that a request is about. The calls spell its key and id in many ways. The key decides. */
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

/** Returns the contract's record for the listing and the checkout, with its current brand and price. */
export function contractRecord({ fare, brand, kept, price, search }: Contract) {
  const inForce = { CurrentBrandName: brandName(search.cabin, brand.order), BrandId: String(brand.order) };
  return {
    ...fare,
    PriceDetails: {
      DisplayPrice: brand.price,
      IsAvg: false,
      // Whole units, since one banner of the app cuts off the cents of the savings from points.
      MaxAllowedRedeemAmount: Math.floor(price.agencyFee),
    },
    IsUpgradedToUpperClass: kept.brandOrder > 0,
    trips: fare.trips.map((trip) => ({
      ...trip,
      ListOfFlight: trip.ListOfFlight.map((flight) => ({ ...flight, ...inForce })),
    })),
  };
}
