import { describeFailure } from '../../../common/safeLog';
import { MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import { YOUNGEST_MINOR_ALONE } from '../../../common/tables/searchLimits';
import { readDate } from '../../../common/time/dates';
import { apiClients } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectContract, selectPayment, selectPaymentMethods } from '../../store/payment/paymentSelectors';
import type { Traveler } from '../../store/payment/records';
import type { Contract, ContractFlight, ContractTrip } from '../../store/types';
import { birthdayAt, parseDate } from './birthDates';

const TIMEOUT_MS = 40_000;
const TRIP_TYPES = ['NONE', 'ONEWAYTRIP', 'ROUNDTRIP', 'OPENJAW', 'MULTICITY', 'ALL', 'ONEWAYANDROUNDTRIP'];
const PORTALS: Readonly<Record<number, string>> = { [MAIN_PORTAL]: 'ZTR', [SECOND_BRAND_PORTAL]: 'KQ' };

type Party = readonly Pick<Traveler, 'Type' | 'BirthDate'>[];

export type UmnrCheckInput = {
  travelerList: Party;
  contractDetail: Pick<Contract, 'ContractLocatorKey' | 'trips'>;
  cid: number | string | null;
  tripType: number;
  brevassaChildEngine: unknown;
  EnableUMNRService: boolean;
};

/**
 * Whether a party of minors may book the fare. The index of the youngest one if they may, -1 if they may not or the
 * check failed, null if the question does not arise.
 */
export type UmnrAnswer = number | null;

function isAllTravelerBelow18Check(party: Party, departure: Date): boolean {
  return party.every(({ BirthDate }) => {
    const born = parseDate(BirthDate);
    return Boolean(
      born && birthdayAt(born, 18) > departure && birthdayAt(born, YOUNGEST_MINOR_ALONE) < departure,
    );
  });
}

/** Returns the index of the youngest traveller, or of the first one if several were born on that day. */
const younstestTraveler = (party: Party): number =>
  party.reduce((youngest, { BirthDate }, index) => {
    const isYounger = parseDate(BirthDate)! > parseDate(party[youngest]!.BirthDate)!;
    return isYounger ? index : youngest;
  }, 0);

function connectingCity({ DepartureAirport, ArrivalAirport }: ContractFlight, index: number, count: number) {
  if (count === 1) return '';
  if (index === 0) return ArrivalAirport;
  return index === count - 1 ? DepartureAirport : `${DepartureAirport},${ArrivalAirport}`;
}

function flightType({ stops, ListOfFlight }: ContractTrip): string {
  if (stops !== 0) return 'Connecting';
  return ListOfFlight[0]?.IsTechnicalStop ? 'NonStop' : 'Direct';
}

const tripDetail = (trip: ContractTrip, index: number) => ({
  Bound: index === 0 ? 'OUTBOUND' : 'INBOUND',
  FlightType: flightType(trip),
  Itineraries: trip.ListOfFlight.map((flight, at, all) => ({
    FlightNumber: flight.FlightNumber,
    AirlineCode: flight.AirlineCode,
    OperatedBy: flight.OperatedBy || flight.OperatedByText,
    ConnectingCity: connectingCity(flight, at, all.length),
    BoardCountry: flight.DepartureCountryCode,
    OffCountry: flight.ArrivalCountryCode,
    BrandName: flight.CurrentBrandName,
  })),
});

type Ruling = { answer: number; hasFailed: boolean };
type RulesAnswer = { Data?: { IsContractBookable?: boolean } };

async function checkUMNRByAPI(input: UmnrCheckInput, youngest: number): Promise<Ruling> {
  const { contractDetail, travelerList } = input;
  const { trips, ContractLocatorKey } = contractDetail;
  const request = {
    xmlid: input.cid,
    contractLocatorKey: ContractLocatorKey,
    TripType: TRIP_TYPES[input.tripType],
    PassengerFareType: travelerList[0]!.Type === 'ADULT' ? 'ADT' : 'CHD',
    IsAirportChange: trips.some(({ ListOfFlight }) => ListOfFlight.some((flight) => flight.IsAirportChange)),
    Platform: 'Mobile',
    Portal: PORTALS[globalThis.PORTAL_ID],
    Trips: trips.map(tripDetail),
    brevassaChildEngine: input.brevassaChildEngine,
    orderId: youngest,
    dob: travelerList[youngest]!.BirthDate,
  };
  try {
    const settings = { showLoader: true, timeout: TIMEOUT_MS, shape: 'data' } as const;
    const { data } = await apiClients.paxApi().post<RulesAnswer>('/getumnrresponse', request, settings);
    const isBookable = data.Data?.IsContractBookable ?? false;
    globalThis.aiLogger?.log({ Message: `UMNR Api Response: Success, ContractBookable:${isBookable}` });
    return { answer: isBookable ? youngest : -1, hasFailed: false };
  } catch (error) {
    // The request must not be logged, because it contains a child's birth date.
    const failure = JSON.stringify(describeFailure(error));
    globalThis.aiLogger?.log({ Message: `UMNR rules call failed: PARAMS:  error: ${failure}` });
    return { answer: -1, hasFailed: true };
  }
}

const rulings = new Map<string, Promise<Ruling>>();

/**
 * Checks the rules for minors travelling alone, once per fare and youngest birth date. `isPressed` repeats a failed
 * check.
 */
export async function checkUmnr(input: UmnrCheckInput, isPressed = false): Promise<UmnrAnswer> {
  const { travelerList, contractDetail, EnableUMNRService, cid } = input;
  const departure = readDate(contractDetail.trips[0]?.ListOfFlight[0]?.departDate);
  if (!EnableUMNRService || !isAllTravelerBelow18Check(travelerList, departure)) return null;
  const youngest = younstestTraveler(travelerList);
  const key = `${contractDetail.ContractLocatorKey}-${cid}-${travelerList[youngest]!.BirthDate}`;
  const known = rulings.get(key);
  if (known && !(isPressed && (await known).hasFailed)) return (await known).answer;
  const ruling = checkUMNRByAPI(input, youngest);
  rulings.set(key, ruling);
  return (await ruling).answer;
}

export const checkUmnrApi =
  (travelerList: Party, isPressed = false): FlightThunk<Promise<UmnrAnswer>> =>
  async (_dispatch, getState) => {
    const state = getState();
    const contractDetail = selectContract(state);
    if (!contractDetail) return null;
    const { cid, criteria, brevassaChildEngine } = selectPayment(state);
    const settings = selectPaymentMethods(state).paymentMethodSettings?.UMNRSettings;
    const EnableUMNRService = settings?.EnableUMNRService ?? false;
    const tripType = criteria?.tripType ?? 0;
    const input = { travelerList, contractDetail, cid, tripType, brevassaChildEngine, EnableUMNRService };
    return checkUmnr(input, isPressed);
  };
