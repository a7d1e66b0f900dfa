import mapValues from 'lodash/mapValues';
import pick from 'lodash/pick';
import { hasShape } from '../../../common/answerShape';
import { withoutNulls } from '../../../common/withoutNulls';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { FARE_TEXTS, isWholeFare } from '../../fare/isWholeFare';
import type {
  FareBrand,
  PellmoraData,
  ProfileCard,
  Traveler,
  TravelerType,
  UpsellInfo,
} from '../../store/payment/records';
import { unnamed } from '../../store/payment/travelerData';
import type { Criteria } from '../../store/types';
import { getSearchKey } from '../../webcommon/searchKey';
import { isPayable } from '../price/money';
import { isPrice } from '../price/serverPrice';
import type { PaymentResponse } from './paymentAnswer';

export type PaymentAnswer = { Data?: PaymentResponse | null; RedirectURL?: string | null };

export type ProfileAnswer = {
  Data?: {
    profileCardsList?: ProfileCard[] | null;
    /** By the places of the party. */
    travelerList?: (Traveler | null)[] | null;
    savedTravelerList?: Traveler[] | null;
  } | null;
};

/** The kinds of travellers as a search counts them, in the order of every party. */
const kinds: readonly [counted: keyof Criteria['numTravelers'], type: TravelerType][] = [
  ['adults', 'ADULT'],
  ['seniors', 'SENIOR'],
  ['children', 'CHILD'],
  ['kids', 'KID'],
  ['seatInfants', 'INFANTONSEAT'],
  ['lapInfants', 'INFANTINLAP'],
];

/** Where the service tells nothing of a traveller, the search still tells the kind: the name is to be typed. */
function withEverybody({ PaxData, Criteria: criteria }: PaymentResponse): PaymentResponse['PaxData'] {
  const known: (Traveler | null)[] = PaxData.travelers;
  if (known.every(Boolean)) return PaxData;
  const missing = kinds.flatMap(([counted, type]) => {
    const count = Number(criteria?.numTravelers?.[counted] ?? 0);
    return Array<TravelerType>(count)
      .fill(type)
      .slice(known.filter((one) => one?.Type === type).length);
  });
  const travelers = known.map((one, Order) => one ?? unnamed({ Type: missing.shift() ?? 'ADULT', Order }));
  return { ...PaxData, travelers, isTravelerValidated: false };
}

/** Who travels, and when, the fare tells as well as the search that found it. It is sold without its search, too. */
function withSearch({
  Criteria: sent,
  ContractDetail,
  ...data
}: PaymentResponse): PaymentResponse['Criteria'] {
  if (!sent?.flights?.every(Boolean)) return undefined;
  const { travelers } = withEverybody({ Criteria: sent, ...data });
  const count = (...types: TravelerType[]) => travelers.filter(({ Type }) => types.includes(Type)).length;
  const party: Criteria['numTravelers'] = {
    adults: count('ADULT'),
    seniors: count('SENIOR'),
    children: count('CHILD', 'KID'),
    seatInfants: count('INFANTONSEAT'),
    lapInfants: count('INFANTINLAP'),
    Total: travelers.length,
  };
  const dayOf = (way: number) => ContractDetail?.trips[way]?.ListOfFlight[0]?.departDate ?? '';
  return {
    ...sent,
    numTravelers: { ...party, ...sent.numTravelers },
    flights: sent.flights.map((flight, way) => ({ ...flight, flightDate: flight.flightDate ?? dayOf(way) })),
  };
}

/** Beside those of the fare: names, codes and what the brands offer. */
const TEXTS = [
  ...FARE_TEXTS,
  'promoCode',
  'travelerType',
  'FirstName',
  'MiddleName',
  'LastName',
  'DefaultCabin',
  'fareFamily',
  'Description',
];

/** While the airline is asked, the service may know neither the price nor who travels. */
export const isBeingVerified = (reply: PaymentAnswer | null | undefined): boolean =>
  reply?.Data?.VerificationStatus === 'INPROGRESS';

/** Without these nobody can book. */
const isWhole = (data: PaymentResponse | null | undefined): data is PaymentResponse =>
  hasShape(data, { VerificationStatus: 'string', PriceDetails: 'object', PaxData: 'object' }) &&
  isPrice(data?.PriceDetails) &&
  hasShape(data?.PaxData, { travelers: 'array' }) &&
  (!data?.ContractDetail || isWholeFare(data.ContractDetail));

/** What the service lists is as good without an entry that tells nothing, where the others mean the same by themselves. */
const withoutGaps = <Owner extends object>(owner: Owner, ...lists: (keyof Owner)[]): Owner => ({
  ...owner,
  ...mapValues(pick(owner, lists), (list: unknown) =>
    Array.isArray(list) ? list.filter((item) => item !== null) : undefined,
  ),
});

/** What a member has saved. An answer about a fare holds the same lists. */
export function readProfile(reply: ProfileAnswer | null | undefined): ProfileAnswer['Data'] {
  const { Data } = withoutNulls(reply, TEXTS) ?? {};
  return Data && withoutGaps(Data, 'profileCardsList', 'savedTravelerList');
}

const isBrand = (brand: FareBrand | null) =>
  Boolean(brand?.fareFamily) && [brand?.BrandOrder, brand?.DisplayPrice].every(Number.isFinite);
const listed = <Item>(list?: Item[] | null) => (Array.isArray(list) ? list : undefined);
const whole = <Item>(list?: Item[] | null) => (listed(list)?.every(Boolean) ? list : undefined);

/** A better brand is offered by its name and price, beside the name of the present one. */
const readOffer = (offer: UpsellInfo): UpsellInfo => ({
  ...offer,
  FareFamilies: offer.DefaultCabin ? listed(offer.FareFamilies)?.filter(isBrand) : undefined,
  ClientUpsellDetails: whole(offer.ClientUpsellDetails),
  UpsellFlightDetails: whole(offer.UpsellFlightDetails),
});

/** Each keeps its place: the first one is help for missed connections. One without a price is not on sale. */
const readProduct = (one: PellmoraData | null): PellmoraData =>
  isPayable(one?.PriceData?.Amount) ? one! : { ...one!, IsSelected: false, PriceData: { Amount: 0 } };

/** What the service tells of a fare; nothing when it leaves out what is needed to book it. */
export async function readPayment(
  reply: PaymentAnswer | null | undefined,
): Promise<PaymentResponse | undefined> {
  const { Data, RedirectURL } = withoutNulls(reply, TEXTS) ?? {};
  if (!isWhole(Data)) return undefined;
  const address = RedirectURL ?? '';
  return {
    ...withoutGaps(Data, 'Airlines', 'ProfileCardsList'),
    Criteria: withSearch(Data),
    AdditionalProducts: listed(Data.AdditionalProducts)?.map(readProduct),
    // The same name on a flight is a number that goes back.
    Engine: Data.Engine?.toString(),
    DynamicUpsellInfo: Data.DynamicUpsellInfo && readOffer(Data.DynamicUpsellInfo),
    PriceDetails: withoutGaps(Data.PriceDetails, 'CardFeeList'),
    PaxData: withoutGaps(withEverybody(Data), 'savedTravelerList', 'paxDates'),
    search: address.replace('/?', ''),
    searchKey: getSearchKey(address),
    isRedeemSubscribed: Boolean(await getDataFromSessionStorage('IsIRApplied')),
  };
}
