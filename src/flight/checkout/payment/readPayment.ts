import mapValues from 'lodash/mapValues';
import pick from 'lodash/pick';
import { hasShape } from '../../../common/http/answerShape';
import { withoutNulls } from '../../../common/http/withoutNulls';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { FARE_TEXTS, isCompleteFare } from '../../fare/isCompleteFare';
import type {
  FareBrand,
  PellmoraData,
  ProfileCard,
  Traveler,
  TravelerType,
  UpsellInfo,
} from '../../store/payment/records';
import { blankTraveler } from '../../store/payment/travelerData';
import type { Criteria } from '../../store/types';
import { getSearchKey } from '../../webcommon/searchKey';
import { isPayable } from '../price/money';
import { isPrice } from '../price/serverPrice';
import type { PaymentResponse } from './paymentResponse';

export type PaymentReply = { Data?: PaymentResponse | null; RedirectURL?: string | null };

export type ProfileReply = {
  Data?: {
    profileCardsList?: ProfileCard[] | null;
    /** One entry per place in the party, null where the traveller is unknown. */
    travelerList?: (Traveler | null)[] | null;
    savedTravelerList?: Traveler[] | null;
  } | null;
};

/** Traveller types as a search counts them, in the order of every party. */
const kinds: readonly [counted: keyof Criteria['numTravelers'], type: TravelerType][] = [
  ['adults', 'ADULT'],
  ['seniors', 'SENIOR'],
  ['children', 'CHILD'],
  ['kids', 'KID'],
  ['seatInfants', 'INFANTONSEAT'],
  ['lapInfants', 'INFANTINLAP'],
];

/** Replaces travellers missing in the response with unnamed ones. Their types come from the search. */
function completePaxData({ PaxData, Criteria: criteria }: PaymentResponse): PaymentResponse['PaxData'] {
  const receivedTravelers: (Traveler | null)[] = PaxData.travelers;
  if (receivedTravelers.every(Boolean)) return PaxData;
  const missing = kinds.flatMap(([counted, type]) => {
    const count = Number(criteria?.numTravelers?.[counted] ?? 0);
    return Array<TravelerType>(count)
      .fill(type)
      .slice(receivedTravelers.filter((one) => one?.Type === type).length);
  });
  const travelers = receivedTravelers.map(
    (one, Order) => one ?? blankTraveler({ Type: missing.shift() ?? 'ADULT', Order }),
  );
  return { ...PaxData, travelers, isTravelerValidated: false };
}

/**
 * Returns the search criteria, completed with the travellers and dates of the fare. A fare can also be booked without
 * criteria.
 */
function completeCriteria({
  Criteria: sent,
  ContractDetail,
  ...data
}: PaymentResponse): PaymentResponse['Criteria'] {
  if (!sent?.flights?.every(Boolean)) return undefined;
  const { travelers } = completePaxData({ Criteria: sent, ...data });
  const count = (...types: TravelerType[]) => travelers.filter(({ Type }) => types.includes(Type)).length;
  const party: Criteria['numTravelers'] = {
    adults: count('ADULT'),
    seniors: count('SENIOR'),
    children: count('CHILD', 'KID'),
    seatInfants: count('INFANTONSEAT'),
    lapInfants: count('INFANTINLAP'),
    Total: travelers.length,
  };
  const dayOf = (index: number) => ContractDetail?.trips[index]?.ListOfFlight[0]?.departDate ?? '';
  return {
    ...sent,
    numTravelers: { ...party, ...sent.numTravelers },
    flights: sent.flights.map((flight, index) => ({
      ...flight,
      flightDate: flight.flightDate ?? dayOf(index),
    })),
  };
}

/** Fields that must be text even if the service sends a number, in addition to those of a fare. */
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

/** True while the airline is being asked. Until then the service may know neither the price nor the travellers. */
export const isBeingVerified = (reply: PaymentReply | null | undefined): boolean =>
  reply?.Data?.VerificationStatus === 'INPROGRESS';

/** True if the data has everything that a booking needs. */
const isCompletePayment = (data: PaymentResponse | null | undefined): data is PaymentResponse =>
  hasShape(data, { VerificationStatus: 'string', PriceDetails: 'object', PaxData: 'object' }) &&
  isPrice(data?.PriceDetails) &&
  hasShape(data?.PaxData, { travelers: 'array' }) &&
  (!data?.ContractDetail || isCompleteFare(data.ContractDetail));

/** Removes null entries from the named lists. Only for lists in which the position of an entry has no meaning. */
const withoutGaps = <Owner extends object>(owner: Owner, ...lists: (keyof Owner)[]): Owner => ({
  ...owner,
  ...mapValues(pick(owner, lists), (list: unknown) =>
    Array.isArray(list) ? list.filter((item) => item !== null) : undefined,
  ),
});

export function readProfile(reply: ProfileReply | null | undefined): ProfileReply['Data'] {
  const { Data } = withoutNulls(reply, TEXTS) ?? {};
  return Data && withoutGaps(Data, 'profileCardsList', 'savedTravelerList');
}

const isBrand = (brand: FareBrand | null) =>
  Boolean(brand?.fareFamily) && [brand?.BrandOrder, brand?.DisplayPrice].every(Number.isFinite);
const asArray = <Item>(list?: Item[] | null) => (Array.isArray(list) ? list : undefined);
const completeArray = <Item>(list?: Item[] | null) => (asArray(list)?.every(Boolean) ? list : undefined);

/** Each better brand needs a name and a price, and the current brand needs a name to compare with. */
const readOffer = (offer: UpsellInfo): UpsellInfo => ({
  ...offer,
  FareFamilies: offer.DefaultCabin ? asArray(offer.FareFamilies)?.filter(isBrand) : undefined,
  ClientUpsellDetails: completeArray(offer.ClientUpsellDetails),
  UpsellFlightDetails: completeArray(offer.UpsellFlightDetails),
});

/**
 * Keeps products without a price as unselected ones, because their order matters: the first entry is the protection for
 * missed connections.
 */
const readProduct = (one: PellmoraData | null): PellmoraData =>
  isPayable(one?.PriceData?.Amount) ? one! : { ...one!, IsSelected: false, PriceData: { Amount: 0 } };

/** Resolves to undefined if something that a booking needs is missing. */
export async function readPayment(
  reply: PaymentReply | null | undefined,
): Promise<PaymentResponse | undefined> {
  const { Data, RedirectURL } = withoutNulls(reply, TEXTS) ?? {};
  if (!isCompletePayment(Data)) return undefined;
  const address = RedirectURL ?? '';
  return {
    ...withoutGaps(Data, 'Airlines', 'ProfileCardsList'),
    Criteria: completeCriteria(Data),
    AdditionalProducts: asArray(Data.AdditionalProducts)?.map(readProduct),
    // Not in `TEXTS`, because the `Engine` of a flight must stay a number when it is sent back.
    Engine: Data.Engine?.toString(),
    DynamicUpsellInfo: Data.DynamicUpsellInfo && readOffer(Data.DynamicUpsellInfo),
    PriceDetails: withoutGaps(Data.PriceDetails, 'CardFeeList'),
    PaxData: withoutGaps(completePaxData(Data), 'savedTravelerList', 'paxDates'),
    search: address.replace('/?', ''),
    searchKey: getSearchKey(address),
    isRedeemSubscribed: Boolean(await getDataFromSessionStorage('IsIRApplied')),
  };
}
