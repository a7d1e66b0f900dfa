import type { HttpResult } from '../../common/http/apiRequest';
import { quietly } from '../../common/reportEvent';
import { isProductionBuild, logFailure } from '../../common/safeLog';
import { type EventSources, tripsAppIfAny } from '../tripsApp';
import { type GARecord, gaEventName, getEventNameGAMapping } from './gaEvents';

type Values = Record<string, unknown>;

const FLIGHT = 1;

const sendsGAEvents = () =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableGAEventsLogging);

/** Sets an attribute in the event SDK. Attributes that an event does not set keep the value from the previous event. */
const addAttribute = (name: string, value: unknown) =>
  globalThis.ombrixManger?.addAttribute?.(name, value || '');

const isResult = (value: unknown): value is HttpResult =>
  typeof value === 'object' && value !== null && 'statusCode' in value && 'response' in value;

/** In release builds, removes the responses of services, which may contain names, cards and passports. */
function withoutResponses(params: Values): Values {
  if (!isProductionBuild()) return params;
  const withoutBody = ([key, value]: [string, unknown]) => {
    if (!isResult(value)) return [key, value];
    const { response, ...outcome } = value;
    return [key, outcome];
  };
  return Object.fromEntries(Object.entries(params).map(withoutBody));
}

function attributesText(attributes: Values, sources: EventSources, guid: string): string {
  const booking = sources.frontBooking ?? {};
  const isDLocalBooking = booking.FlowType === FLIGHT && Boolean(tripsAppIfAny()?.isDLocalBooking(guid));
  return JSON.stringify({
    ...attributes,
    TripType: booking.TripType,
    Stops: booking.Stops,
    FlowType: booking.FlowType,
    IsDomestic: booking.IsDomestic,
    BookingType: booking.BookingType,
    AirlineCode: booking.AirlineCode,
    EngineID: booking.EngineID,
    redirectedFromBookingNext: sources.redirectedFromBookingNext || undefined,
    bookingTypeOpenedFromUpcomingTrip: sources.bookingType || undefined,
    fromDeeplink: (sources.fromDeeplink && sources.deepLinkType) || undefined,
    isDLocalBooking,
    sitTogetherExperiment: sources.sitTogetherExperiment,
    addonsEnhancementEnabled: sources.addonsEnhancementExperiment,
    nudgeMessageHomeScreenUpcomingExperiment:
      sources.ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment,
    nudgeMessageBookingDetailsExperiment: sources.ancillaryNudgeMessagingBookingDetailsExperiment,
  });
}

function report(name: string, params: Values, attributes: Values): void {
  const app = tripsAppIfAny();
  const sources = app?.eventSources() ?? {};
  const booking = sources.frontBooking ?? {};
  const guid = (params.guid as string) || booking.TransactionGuid || booking.TransactionGUID || '';

  addAttribute('guid', guid);
  addAttribute('flightTripType', guid && app?.getFlightTripType(booking.TripType));
  for (const key of ['carRecommendationEntry', 'hotelRecommendationEntry', 'chatInputScenario'])
    addAttribute(key, guid && attributes[key]);
  if (guid)
    for (const key of ['paymentTypeSelected', 'ccdFlowOpenedFrom']) addAttribute(key, attributes[key]);
  addAttribute('self_serve_attributes', attributesText(attributes, sources, guid));

  globalThis.ombrixManger?.logEvent?.(`self_serve_${name}`, withoutResponses(params));

  const mapping = getEventNameGAMapping(name, { portal: booking.PortalId });
  if (mapping && sendsGAEvents())
    globalThis.NativeUtility?.logSelfServeGAEvent?.(
      gaEventName(mapping, mapping.IsFlowTypeRequired ? booking.FlowType : undefined),
    );
}

/**
 * Logs an event of the Trips app, with attributes of the open booking. The flight app's `logEvent` takes a record
 * instead.
 */
export function logEvent(name: string, params: Values = {}, attributes: Values = {}): void {
  try {
    report(name, params, attributes);
  } catch (error) {
    // A failure to log an event must not interrupt the caller.
    logFailure(`The event ${name} was not logged`, error);
  }
}

/** Logs an event to page analytics only. A flow type of 0 is ignored. */
export function logGAEvent(event: GARecord, flowType?: number): void {
  if (sendsGAEvents())
    quietly(() => globalThis.NativeUtility?.logSelfServeGAEvent?.(gaEventName(event, flowType || undefined)));
}
