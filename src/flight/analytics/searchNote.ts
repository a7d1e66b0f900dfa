import type { AirContext } from '../store/airContext';
import type { ContractFlight, ContractTrip, Criteria } from '../store/types';
import { tripTypeName } from '../webcommon/flightSearch';
import { reportedCabinName } from '../webcommon/gtm/searchParams';
import { getPersonGuid, readCookie } from '../webcommon/personId';
import type { PersonNote } from './personNotes';

const NO_PERSON = '00000000-0000-0000-0000-000000000000';

export type Visitor = {
  anonymousId: string | null;
  personGuid: string | null;
  /** No notes are sent about searches of unknown visitors. */
  isKnown: boolean;
};

export async function readVisitor(): Promise<Visitor> {
  const [anonymousId, personGuid] = await Promise.all([readCookie('uid'), getPersonGuid()]);
  const isKnown = Boolean(anonymousId || (personGuid && personGuid !== NO_PERSON));
  return { anonymousId, personGuid, isKnown };
}

/**
 * Returns the affiliate, currency and culture of the visit. The currency defaults to US dollars, the culture to
 * "en-US".
 */
export function visitSettings() {
  const { affiliateId, vqSubAffiliate, displayCurrency, displaySymbol, displayRatio, pixelCulture } =
    globalThis.appSettings;
  return {
    source: {
      AffiliateCode: affiliateId,
      AffiliateSubCode: vqSubAffiliate,
      RequestedSource: globalThis.device,
    },
    currency: {
      ISOCode: displayCurrency || 'USD',
      Ratio: displayRatio || '1',
      Symbol: displaySymbol || '$',
    },
    culture: pixelCulture || 'en-US',
  };
}

export const dayOf = (flightDate?: string): string => flightDate?.split('T')[0] ?? '';

export const toNoteSegments = (criteria: Criteria) =>
  (criteria.flights ?? []).map((flight) => ({
    Date: dayOf(flight.flightDate),
    Destination: flight.destinationAirportCode,
    DestinationName: flight.destinationAirportName,
    Origin: flight.originAirportCode,
    OriginName: flight.originAirportName,
  }));

export function toNoteTravelers({ numTravelers }: Criteria) {
  return {
    Adults: numTravelers.adults,
    Seniors: numTravelers.seniors,
    Youth: 0,
    Child: numTravelers.children,
    Kid: 0,
    InfantsOnLap: numTravelers.lapInfants,
    SeatInfants: numTravelers.seatInfants,
  };
}

const toNoteFlight = (flight: ContractFlight) => ({
  Airline: flight.AirlineCode,
  ArrivalDateTime: flight.arrivalDate,
  ClassOfFlight: flight.ClassOfService,
  DepartureDateTime: flight.departDate,
  Destination: flight.ArrivalAirport,
  FlightDuration: flight.FlightDuration,
  FlightNo: flight.FlightNumber,
  Origin: flight.DepartureAirport,
});

export const toNoteTrip = ({ ListOfFlight }: ContractTrip) => ({ Flights: ListOfFlight.map(toNoteFlight) });

/** Cookies that hold how likely the visitor is to book, now and after signing up for the newsletter. */
const SCORES = {
  NowInteractScore: 'imp_ld_imp_onp',
  NowInteractScore7d: 'imp_ld_imp_onp7d',
  NowInteractNLLandAfterSignup: 'imp_ld_imp_ela100',
  NowInteractNLOrderAfterSignup: 'imp_ld_imp_eor100',
  NowInteractNLOrderAfterLand: 'imp_ld_imp_elo100',
};
type Scores = Record<keyof typeof SCORES, string>;

async function readScores(missing: string): Promise<Scores> {
  const entries = Object.entries(SCORES).map(async ([name, cookie]) => [
    name,
    (await readCookie(cookie)) ?? missing,
  ]);
  return Object.fromEntries(await Promise.all(entries));
}

type SearchNote = {
  visitor: Visitor;
  context: Pick<AirContext, 'geoCountryCode' | 'geoCityCode'>;
  criteria: Criteria;
  noteCategory: string;
  label: string;
  category: string;
  /** Defaults to the culture of the visit. */
  locale?: string;
  cheapestFare: number | string | undefined;
  contractDetail: Record<string, unknown>;
  pageReferrer: string;
  deepLink?: string;
  /** Value for each score that the visitor does not have. */
  missingScore: string;
  /** Additional fields of the search. */
  request?: Record<string, unknown>;
};

/**
 * Builds the note about a whole search. The profile service lists it among the recent searches or passes it on to an
 * agent.
 */
export async function buildSearchNote(search: SearchNote): Promise<PersonNote> {
  const { visitor, context, criteria, noteCategory } = search;
  const time = new Date().toISOString();
  const [sessionToken, scores] = await Promise.all([
    readCookie('X-SessionToken'),
    readScores(search.missingScore),
  ]);
  const { source, currency, culture } = visitSettings();
  const { NowInteractScore, NowInteractScore7d, ...signUpScores } = scores;

  const SearchDetail = {
    SearchDateTime: time,
    TripType: tripTypeName(criteria.tripType),
    Segments: toNoteSegments(criteria).map((segment, at) => ({
      ...segment,
      OriginCountryCode: criteria.flights[at]?.originCountoryCode,
      DestinationCountryCode: criteria.flights[at]?.destinationCountoryCode,
    })),
    Travelers: toNoteTravelers(criteria),
    ServiceClass: reportedCabinName(criteria.seatClass),
    PreferredAirLine: criteria.PreferredAirlines ?? '',
    IsFlexibleDate: true,
    IsNearbyAirports: true,
    IsDirectFlight: false,
    RefineSearchFilter: {},
    CheapestFare: search.cheapestFare,
    EmailPromotionValue: '0',
    NoOfPax: String(criteria.numTravelers.Total),
    NowInteractScore,
    NowInteractScore7d,
    PropensityScore: NowInteractScore,
    PropensityScore7d: NowInteractScore7d,
    PortalId: String(globalThis.PORTAL_ID),
    BillingPhone: '',
    CallFlag: null,
    RequestedSource: source.RequestedSource,
    ...signUpScores,
    ...search.request,
  };

  return {
    NoteArgs: [
      {
        Data: {
          SearchDetail,
          ContractDetail: search.contractDetail,
          FareDetails: { ActualCurrencyInfo: currency, DisplayCurrencyInfo: currency, BaseFare: 0, Tax: 0 },
          PaxDetails: { FirstName: '', LastName: '', IsNLSubscribed: '', Email: '' },
          DeviceDetails: {
            DeviceId: visitor.personGuid || visitor.anonymousId,
            UserAgent: globalThis.navigator.userAgent,
          },
          TrafficSource: {
            ...source,
            PlatformName: globalThis.platform,
            FlowType: 'Air',
            PageReferrer: search.pageReferrer,
          },
          RefreshDateTime: time,
          PriceExDateTime: '',
          ServerName: '',
          PriceExpireDuration: '',
          SessionToken: String(sessionToken),
          LangCode: culture,
          BookingGuid: NO_PERSON,
          ...(search.deepLink !== undefined && { DeepLinkUrl: search.deepLink }),
          GeoCountryCode: context.geoCountryCode,
          GeoCityCode: context.geoCityCode,
        },
        PersonalInfo: { Email: '', Dob: '' },
        SaveOn: time,
        ArgsLabel: search.label,
        ArgsCategory: search.category,
        Locale: search.locale ?? culture,
        MetaData: { ContentType: 'application/json' },
      },
    ],
    PersonGuid: visitor.personGuid || NO_PERSON,
    NoteCategory: noteCategory,
    Id: visitor.anonymousId ?? '',
    RecordMigrated: false,
  };
}
