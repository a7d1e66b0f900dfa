import type { Criteria } from '../../store/types';
import { tripTypeName } from '../../webcommon/flightSearch';
import { tripEnds, tripParams } from '../../webcommon/gtm/searchParams';
import { readCookie } from '../../webcommon/personId';
import { addEventScopeProp, addUserScopeProp } from '../logEvent';
import { catchAndLog, gaSession, updateGaSession } from './gaSession';
import {
  getDaysToBooking,
  getOndCode,
  type SearchOutcome,
  setFamilyType,
  setFlightResult,
  setIntDom,
  setRoute,
} from './labels';

type ListedContract = { trips: { isNearByOrigin?: boolean; isNearByDestination?: boolean }[] };

export type ListingAnswer = SearchOutcome & {
  criteria?: Criteria;
  TabList?: { Title: string; MinPrice: number }[] | null;
  contracts?: ListedContract[] | null;
};

export function setEventProps(properties: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(properties)) addEventScopeProp(name, value);
}

/** Sets the properties of the visit that events contain, such as affiliate, currency and culture. */
export function GTMGenralProps(): void {
  try {
    const settings = globalThis.appSettings;
    const session = {
      AffiliateId: settings.affiliateId || '',
      VqSubAffiliate: settings.vqSubAffiliate || '',
      PixelCulture: settings.pixelCulture || 'en-US',
      DisplayCurrency: settings.displayCurrency || 'USD',
    };
    updateGaSession(session);
    addEventScopeProp('product_type', 'FLIGHT');
    addUserScopeProp({
      app_version: globalThis.APP_VERSION,
      vq_affiliate: session.AffiliateId,
      sub_affiliate: session.VqSubAffiliate,
      currency: session.DisplayCurrency,
      culture: session.PixelCulture,
      flow_type: 'FLIGHT',
    });
  } catch {
    // The event is sent with the properties that were set so far.
  }
}

/**
 * Sets the properties of the search. Events sent while the propensity score is loading only contain the properties set
 * before it.
 */
export const GTMSearchDetailsProps = (criteria: Criteria): Promise<void> =>
  catchAndLog('GTMSearchDetailsProps', async () => {
    const { first, goal } = tripEnds(criteria);
    updateGaSession({
      TripType: tripTypeName(criteria.tripType),
      Origin: first.originAirportCode,
      OriginCountry: first.originCountoryCode,
      Destination: goal.destinationAirportCode,
      DestinationCountry: goal.destinationCountoryCode,
    });
    const days = getDaysToBooking(criteria);
    updateGaSession({
      Int_Dom: setIntDom(criteria),
      Family_Type: setFamilyType(criteria),
      Route: setRoute(criteria),
      DaysToBooking: days,
      WeeksToBooking: String(Math.round(days / 7)),
    });

    const PropensityScore = await readCookie('imp_ld_imp_onp');
    Object.assign(gaSession(), {
      PropensityScore,
      ...tripParams(criteria),
      TotalPax: criteria.numTravelers.Total,
    });
    setSearchProps(criteria);
  });

function setSearchProps({ isInternationalSearch }: Criteria): void {
  const session = gaSession();
  setEventProps({
    destination_city: session.DesCity,
    destination_country: session.DesCountry,
    destination_region: session.DesRegion,
    destination_state: session.DesState,
    origin_city: session.OrgCity,
    origin_country: session.OrgCountry,
    origin_region: session.OrgRegion,
    origin_state: session.OrgState,
    ond: `${session.OrgCity ?? ''} - ${session.DesCity ?? ''}`,
    ond_country: `${session.OrgCountry} - ${session.DesCountry}`,
    ond_domestic: getOndCode(session.OrgCountry, session.DesCountry),
    trip_type: session.TripType,
    total_pax: session.TotalPax,
    family_type: session.Family_Type,
    flight_class: session.FlightClass,
    lead_days: session.DaysToBooking,
    lead_weeks: session.WeeksToBooking,
    int_dom: session.Int_Dom,
    adult: session.NoAdults,
    senior: session.NoSeniors,
    child: session.NoChildren,
    lapinfant: session.NoInfantsInLap,
    seatinfant: session.NoInfantsOnSeat,
    is_domestic: isInternationalSearch ? 'false' : 'true',
  });
}

function nearbyLabel(contracts: ListedContract[]): string {
  const allNear = (side: 'isNearByOrigin' | 'isNearByDestination') =>
    contracts.every(({ trips }) => trips[0]?.[side]);
  if (allNear('isNearByOrigin')) return 'Org - Nearby Airport';
  return allNear('isNearByDestination') ? 'Dest - Nearby Airport' : '';
}

export function GTMListingProps(answer: ListingAnswer): void {
  try {
    const recommended = answer.TabList?.find(({ Title }) => Title === 'Recommended');
    if (recommended && recommended.MinPrice > 0) {
      updateGaSession({ RecommendedPrice: Number(recommended.MinPrice).toFixed(2) });
    }
    updateGaSession({ FlightResult: setFlightResult(answer) });
    if (answer.contracts?.length) updateGaSession({ NearbyAirport: nearbyLabel(answer.contracts) });
  } catch {
    // The event is sent with the properties that were set so far.
  }
}
