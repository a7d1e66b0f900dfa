import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getInsuranceState } from '../../domain/ancillaries/ancillaryStates';
import { likeliestFirst, rank } from '../../domain/ancillaries/recommendedFirst';
import { getModifiedAncillaryList, type ShownAncillary } from '../../domain/ancillaries/shownAncillaries';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import { getPurchasesAndRecommendatiosAllowed } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { checkIfPurchasedTripAddExtrasToShow } from '../../domain/tripAdd/tripAddOffer';
import { AdditionalServiceType } from '../../domain/vocabulary/additionalServices';
import { AncillaryId } from '../../domain/vocabulary/ancillaryNames';
import { FlowType } from '../../domain/vocabulary/bookingKinds';
import { InsuranceState } from '../../domain/vocabulary/tripOptions';
import { bookingGuidAtHome, openedBookingGuid, whileAtHome } from '../frame/bookingInFront';
import { withPaidServices } from '../purchase/paidInOffers';
import { updateShowPurchasedTripAddExtras } from '../tripAdd/tripAddActions';
import {
  type AncillariesAnswer,
  getUpcomingAncillariesData,
  setPropensityValues,
  setUpcomingPropensityValues,
  updateInsuranceState,
  updatePurchasedAncillaries,
  updateRecommendedAncillaries,
} from './ancillaryActions';

type Result = Partial<HttpResult<AncillariesAnswer>>;

const readOffers = ({ statusCode, response }: Result, guid: string): AncillariesAnswer | undefined =>
  statusCode === 200 && response?.OptionalServices
    ? { ...response, OptionalServices: withPaidServices(response.OptionalServices, guid) }
    : undefined;

function logOffers(
  flowType: number | null | undefined,
  shownAddOns: ShownAncillary[],
  insurance: InsuranceState,
) {
  const isOffered = insurance === InsuranceState.NOT_PURCHASED;
  const has = (code: number) => shownAddOns.some(({ id }) => id === code);
  if (flowType === FlowType.AIR) {
    if (isOffered) logEvent(EventNames.INSURANCE_BASIC_AVAILABLE);
    else if (insurance === InsuranceState.BASIC) logEvent(EventNames.INSURANCE_UPGRADE_AVAILABLE);
    if (has(AdditionalServiceType.Blue_Ribbon_Bag)) logEvent(EventNames.BLUE_RIBBON_BAG_AVAILABLE);
    if (has(AdditionalServiceType.Travel_Assist_Classic))
      logEvent(EventNames.TRAVEL_ASSIST_CLASSIC_AVAILABLE);
  }
  if (flowType === FlowType.HOTEL && isOffered) logEvent(EventNames.HOTEL_INSURANCE_SHOWN_FOR_PURCHASE);
  if (flowType === FlowType.CAR && isOffered) logEvent(EventNames.CAR_INSURANCE_SHOWN_FOR_PURCHASE);
}

/** Stores the add-ons that the open booking has and is offered, as found in the service's response. */
export function setAncillary(flowType?: number | null, result: Result = {}): void {
  const isSellingAllowed = getPurchasesAndRecommendatiosAllowed(tripsState());
  const answer = readOffers(result, openedBookingGuid());
  if (!answer) return;
  dispatchTrips(setPropensityValues(rank(answer, true)));

  const services: OptionalService[] = answer.OptionalServices ?? [];
  const bought = getModifiedAncillaryList(
    services.filter(({ Selected }) => Selected),
    flowType,
  );
  const recommended = isSellingAllowed
    ? getModifiedAncillaryList(likeliestFirst(services), flowType, true)
    : [];
  dispatchTrips(updatePurchasedAncillaries(bought));
  dispatchTrips(updateRecommendedAncillaries(recommended));
  dispatchTrips(updateShowPurchasedTripAddExtras(checkIfPurchasedTripAddExtrasToShow(services)));

  const shownAddOns = recommended.map(({ id, cost }) => ({ id, title: AncillaryId[id ?? ''], cost }));
  const eventValues = shownAddOns as unknown as Record<string, unknown>;
  logEvent(EventNames.ADDONS_SHOWN, eventValues, eventValues);
  const insurance = getInsuranceState(bought, recommended);
  dispatchTrips(updateInsuranceState(insurance));
  logOffers(flowType, recommended, insurance);
}

function setUpcomingAncillary(result: Result = {}): void {
  const answer = readOffers(result, bookingGuidAtHome());
  if (answer) dispatchTrips(setUpcomingPropensityValues(rank(answer, false)));
}

/** Requests the add-ons of the booking on the home screen. */
export const callUpcomingAncillary = (
  transactionID?: number | string,
  optionalServiceList: readonly unknown[] = [],
  flowType: number | null = -1,
  getPropensity: object = {},
): void =>
  dispatchTrips(
    getUpcomingAncillariesData(
      { transactionID, optionalServiceList, flowType, getPropensity },
      whileAtHome(setUpcomingAncillary),
    ),
  );
