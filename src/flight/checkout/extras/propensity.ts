import { getAffiliateGroup } from '../../../common/affiliateGroup';
import { toInteger, wholeNumber } from '../../../common/text/wholeNumber';
import { formatDate } from '../../../common/time/dates';
import type { FlightState } from '../../store';
import { selectContract, selectPayment } from '../../store/payment/paymentSelectors';
import { selectUser } from '../../store/session';

/** Data about the trip and the traveller that the add-on service uses to order its offers. */

/** Converts a duration such as "02:35" to minutes. */
export function getduration(text: string | null | undefined): number {
  const [hours, minutes] = (text ?? '').split(':');
  return wholeNumber(hours) * 60 + wholeNumber(minutes);
}

const tripTypes = ['NONE', 'ONEWAYTRIP', 'ROUNDTRIP', 'OPENJAW', 'MULTICITY', 'ALL', 'ONEWAYANDROUNDTRIP'];
export const getTripType = (number: number): string => tripTypes[number] ?? '';

const classes: Partial<Record<number, string>> = { 2: 'BUSINESS', 3: 'FIRST', 5: 'PREMIUMECONOMY' };
export const getClassOfService = (seatClass: number): string => classes[seatClass] ?? 'ECONOMY';

const tiers = ['Platinum', 'Gold', 'Silver', 'Bronze'];
/** Returns 1 for the highest membership tier and 0 for none. */
export const getTier = (name: string | null | undefined): number => tiers.indexOf(name ?? '') + 1;

const utcNow = (): string => {
  const now = new Date();
  return formatDate(new Date(now.getTime() + now.getTimezoneOffset() * 60_000), 'yyyy-m-d H:M:s');
};

const toFlag = (isTrue: unknown) => (isTrue ? 1 : 0);
const OPEN_JAW = 3;
const MULTI_CITY = 4;

export function propensityRecord(
  state: FlightState,
  { uid, personGuid }: { uid: string | null; personGuid: string | null },
) {
  const { airlines, criteria, engine, cid, locatorkey } = selectPayment(state);
  const contract = selectContract(state);
  const [outbound, inbound] = contract?.trips ?? [];
  const travelers = criteria?.numTravelers;
  const first = outbound?.ListOfFlight[0];
  const isSplit = criteria?.tripType === OPEN_JAW || criteria?.tripType === MULTI_CITY;
  const homebound = (isSplit && outbound?.ListOfFlight[1]) || inbound?.ListOfFlight.at(-1);
  return {
    AffiliateGroup: getAffiliateGroup(),
    Airline: [...new Set(airlines)].join('|'),
    AlternateDate_Booked: toFlag(contract?.IsAlternateDate),
    AnonymousId: uid,
    Application: globalThis.appSettings.ApplicationId ?? 0,
    BookingEngine_Booked: toInteger(engine),
    DepartureDateTime: first?.departDate ?? '',
    DisplayPrice_Booked: contract?.PriceDetails?.DisplayPrice ?? 0,
    OutBoundStops: outbound?.stops ?? 0,
    InboundStops: inbound?.stops ?? 0,
    OutBoundDuration: getduration(outbound?.Duration),
    InboundDuration: getduration(inbound?.Duration),
    FromAirport: first?.DepartureAirport ?? '',
    IsChildTravelling: toFlag(
      wholeNumber(travelers?.lapInfants) +
        wholeNumber(travelers?.children) +
        wholeNumber(travelers?.seatInfants) >
        0,
    ),
    IsBrevassa: toFlag(contract?.IsBrevassa),
    IsSeniorTravelling: toFlag(wholeNumber(travelers?.seniors) > 0),
    MemberShipTier: getTier(selectUser(state)?.loyaltyData?.CurrentTierStatus),
    NearbyAirport_Booked: toFlag(contract?.IsNearByAirport),
    PersonGuid: personGuid,
    Portal: globalThis.PORTAL_ID,
    ReturnDateTime: homebound?.departDate ?? '',
    SearchClassOfService: getClassOfService(criteria?.seatClass ?? 1),
    SearchDateTime: utcNow(),
    SearchTypeOfTrip: getTripType(criteria?.tripType ?? -1),
    ToAirport: outbound?.ListOfFlight.at(-1)?.ArrivalAirport ?? '',
    TotalPax: travelers?.Total ?? 1,
    ContractId: cid ?? '',
    SearchGuid: locatorkey ?? '',
  };
}
