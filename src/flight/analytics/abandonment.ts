import { logFailure } from '../../common/safeLog';
import { SPANISH_PORTAL } from '../../common/tables/portals';
import type { FlightState, FlightThunk } from '../store';
import type { ContractTrip, Criteria } from '../store/types';
import { tripTypeName } from '../webcommon/flightSearch';
import { reportedCabinName } from '../webcommon/gtm/searchParams';
import { createCookie, readCookie } from '../webcommon/personId';
import { type FormChange, readAbandonedContact } from './abandonedContact';
import { type PersonNote, postPersonNotes, reportNote } from './personNotes';
import { getPersona } from './profileClient';
import { callRecentSearchApi } from './recentSearchNotes';
import {
  readVisitor,
  toNoteSegments,
  toNoteTravelers,
  toNoteTrip,
  type Visitor,
  visitSettings,
} from './searchNote';

const LISTING = 'air/listing';
const LISTING_SUFFIXES: Record<string, string> = { 'es-us': '-es', 'fr-ca': '-fr' };

function pageCategories(page: string, locale: string) {
  if (page === LISTING) {
    const suffix = LISTING_SUFFIXES[locale.toLowerCase()] ?? '';
    return { ArgsCategory: `AirListingpage${suffix}`, NoteCategory: 'airlistingpageabandon' };
  }
  return page === 'air/soldout'
    ? { ArgsCategory: 'AirSoldOutPage', NoteCategory: 'airsoldoutpageabandon' }
    : { ArgsCategory: 'AirPaymentpage', NoteCategory: 'airpaymentpageabandon' };
}

async function commonData(
  page: string,
  { criteria, visitor, state }: { criteria: Criteria; visitor: Visitor; state: FlightState },
) {
  const [first, second] = criteria.flights ?? [];
  const { source, currency } = visitSettings();
  const [sessionToken, score, weekScore] = await Promise.all(
    ['X-SessionToken', 'imp_ld_imp_onp', 'imp_ld_imp_onp7d'].map(readCookie),
  );
  return {
    Origin: first?.originAirportCode ?? null,
    Dest: first?.destinationAirportCode ?? null,
    OriginCountryCode: first?.originCountoryCode ?? null,
    DestinationCountryCode: first?.destinationCountoryCode ?? null,
    DepartureDate: first?.flightDate ?? null,
    ReturnDate: second?.flightDate ?? null,
    IPAddress: '',
    AffiliateCode: source.AffiliateCode,
    PageReferrer: page,
    TripType: tripTypeName(criteria.tripType),
    Currency: currency.ISOCode,
    PortalId: globalThis.PORTAL_ID,
    FlowType: 'Air',
    RequestedSource: source.RequestedSource,
    SessionToken: sessionToken,
    AnonymousId: visitor.anonymousId,
    PersonGuid: visitor.personGuid,
    NowInteractScore: score,
    NowInteractScore7d: weekScore,
    EmailPromotionValue: '0',
    CheapestFare: state.airListing.listing.LowestFare,
    NoOfPax: criteria.numTravelers.Total,
    PageUrl: '',
    ServiceClass: reportedCabinName(criteria.seatClass),
    GeoCountryCode: state.airContext.geoCountryCode,
    GeoCityCode: state.airContext.geoCityCode,
  };
}

const isNonstop = (trips: ContractTrip[]) =>
  trips.length > 0 && trips.every(({ ListOfFlight }) => ListOfFlight.length === 1);

async function checkoutData(state: FlightState, criteria: Criteria, time: string, change: FormChange) {
  const { selectedTrip } = state.airListing.listing;
  const { contractDetail } = state.airPayment.upsellDetails;
  const { flightPrice } = state.airPayment.priceDetails;
  const { source, currency } = visitSettings();
  const contact = await readAbandonedContact(state, change);
  const trips = selectedTrip?.trips ?? [];
  const isUpgradePage = change.page === 'air/payment' || change.page === 'air/review';
  const { basePrice: BaseFare, tax: Tax } = flightPrice;

  return {
    Email: contact.Email,
    InboundAirline: '',
    OutboundAirline: '',
    Price: flightPrice.FlightDetailsPriceWithoutAncillary,
    PassengerName: `${contact.FirstName} ${contact.LastName}`,
    DateOfBirth: contact.BirthDate,
    Gender: contact.Gender,
    City: contact.City,
    State: typeof contact.State === 'string' ? contact.State : '',
    Country: contact.Country,
    Zip: contact.PostalCode,
    IsNLSubscribed: state.airListing.promoCode.isNewsletterSignUp,
    BaseFare,
    BillingPhone: contact.BillingPhone,
    CampaignName: change.page === 'air/book' ? 'payment_abandon_lead' : null,
    CallFlag: 0,
    Trips: trips.map(toNoteTrip),
    SearchID: '',
    SearchDateTime: time,
    ContractDetail: { trips: ((isUpgradePage && contractDetail?.trips) || []).map(toNoteTrip) },
    Segments: toNoteSegments(criteria),
    Travelers: toNoteTravelers(criteria),
    PreferredAirLine: criteria.PreferredAirlines || '',
    IsFlexibleDate: selectedTrip?.IsAlternateDate ?? false,
    IsNearbyAirports: selectedTrip?.IsNearByAirport ?? false,
    IsDirectFlight: isNonstop(trips),
    FareDetails: {
      ActualCurrencyInfo: { ISOCode: 'USD', Ratio: 1, Symbol: '$' },
      DisplayCurrencyInfo: currency,
      BaseFare,
      Tax,
    },
    PaxDetails: {
      FirstName: contact.FirstName,
      LastName: contact.LastName,
      IsNLSubscribed: contact.IsDealAlert,
    },
    UserAgent: globalThis.navigator.userAgent,
    TrafficSource: {
      ...source,
      PlatformName: source.RequestedSource,
      FlowType: 'Air',
      PageReferrer: change.page,
    },
    ClientID: '',
    Consent: contact.IsDealAlert,
    CountryIsdCode: contact.CountryIsdCode,
  };
}

/** Looks up the profile id of a visitor who came from an advertising campaign, and saves it in the traveller cookie. */
async function identifyAudience({ anonymousId, personGuid }: Visitor): Promise<void> {
  try {
    const [audienceId, traveler] = await Promise.all(['audid', 'ZUVedoravad'].map(readCookie));
    if (!audienceId || personGuid || !traveler) return;
    const query = `signupSource=WebAPI-AudienceIdMapper&audienceId=${encodeURIComponent(audienceId)}`;
    const answer = await getPersona(query, { headers: { 'X-aid': anonymousId } });
    if (!answer?.data) return;
    const profileId = String(answer.data).replace(/[^a-z\d-]/gi, '');
    await createCookie('ZUVedoravad', `${traveler.split('&')[0]}&ProfileUserId=${profileId}`, 30);
  } catch {
    // The note is sent without the profile id. The next note tries again.
  }
}

/**
 * Sends the profile service a note about the search or checkout that the visitor would abandon by leaving this page.
 * `value` and `kind` describe the latest change in a form.
 */
export const callNoteAPI =
  (
    page: string,
    value?: unknown,
    kind?: string | null,
    form?: FormChange['form'] | null,
    ownCriteria?: Criteria | null,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (!globalThis.torvikSetting.ProfileSettings.EnablePersonNoteApiCall) return;
      const { listing } = getState().airListing;
      const criteria = ownCriteria ?? listing.criteria!;
      const time = new Date().toISOString();
      const visitor = await readVisitor();
      if (listing.searchError || !visitor.isKnown) return;
      await identifyAudience(visitor);
      if (page === LISTING) void dispatch(callRecentSearchApi(listing));

      const state = getState();
      const locale = globalThis.PORTAL_ID === SPANISH_PORTAL ? 'es-US' : visitSettings().culture;
      const { ArgsCategory, NoteCategory } = pageCategories(page, locale);
      const details =
        page === LISTING
          ? { BaseFare: '0', BillingPhone: '' }
          : await checkoutData(state, criteria, time, {
              page,
              value,
              kind: kind ?? undefined,
              form: form ?? undefined,
            });
      const note: PersonNote = {
        NoteArgs: [
          {
            Data: { ...(await commonData(page, { criteria, visitor, state })), ...details },
            SaveOn: time,
            ArgsLabel: 'emailexpressabandon',
            ArgsCategory,
            Locale: locale,
            MetaData: { ContentType: 'application/json' },
          },
        ],
        PersonGuid: visitor.personGuid,
        NegativeId: '',
        Service: 'default',
        RecordMigrated: false,
        NoteCategory,
        Id: visitor.anonymousId,
      };
      void postPersonNotes(note);
    } catch (error) {
      reportNote('personnote_abandon_exception', { err: error instanceof Error ? error.stack : undefined });
      logFailure('error in note api call : ', error);
    }
  };

export type CallBackForm = { CallPhone: string; CountryCode: string; ReasonForCall: string };
