/*
 * Works out what a trip card has to know about its booking and which alert it shows. cardState
 * gathers ids, flags and statuses into one object; cardAlert takes that object together with the
 * trip and asks the alert rules for a text. Nothing is kept between calls: settings, debug options
 * and resources are read anew from globals each time.
 */
import { getParsedData } from '../../../../common/storage/parsedData';
import { isChangeCounted } from '../../../domain/alerts/flightChanges';
import { getUpcomingTripAlertData } from '../../../domain/alerts/tripAlerts';
import { getPortalIdFromBooking } from '../../../domain/booking/bookingPortal';
import { getScheduleChangeStatusTypeFromBooking } from '../../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import type { TripListItem } from '../../../domain/records/tripListItem';
import { debugOptions } from '../../../domain/state/debugOptions';
import { FlowType, TripType } from '../../../domain/vocabulary/bookingKinds';
import { ScheduleChangeScenario } from '../../../domain/vocabulary/scheduleChanges';
import { CAStatus, QueueType } from '../../../domain/vocabulary/statusCodes';
import { isOtherRegion, showsOtherPortals } from '../regions';

export type ListType = 'UPCOMING' | 'COMPLETED' | 'CANCELLED';

/** Only the newer version, `V3`, follows the debug menu. */
export type CardVersion = 'V2' | 'V3';

/**
 * A function and not a constant, so that a setting changed at run time counts from the next render
 * on.
 */
const settings = () => globalThis.torvikSetting?.ServiceModeConfigurationSettings;

export function cardState(trip: TripListItem, type: ListType, version: CardVersion) {
  // V2 gets an empty object, so both options are undefined and the ?? below falls back to the real
  // values. An option set to false is not undefined and switches the alert off.
  const { ccvListing, ccdListing } = version === 'V3' ? debugOptions() : {};
  const scheduleChangeStatusType =
    version === 'V3' ? getScheduleChangeStatusTypeFromBooking(trip) : trip.ScheduleChangeStatusType;
  const portalId = getPortalIdFromBooking(trip);
  // isCCV needs the status and the queue together: status 30 in queue 10 asks for verification,
  // status 50 in queue 9 does not.
  return {
    guid: getTransactionGuidFromTrip(trip),
    type,
    flowType: trip.FlowType,
    queue: trip.Queue,
    portalId,
    scheduleChangeStatusType,
    isScheduleChange: isChangeCounted(scheduleChangeStatusType),
    isCCV: ccvListing ?? (trip.CAStatus === CAStatus.APR && trip.Queue === QueueType.QCCV),
    /**
     * Whether the payment card was declined. Only set by the debug menu: a real decline is reported on the booking's
     * own page, not in the lists.
     */
    isCCD: ccdListing ?? false,
    /** Booked on the agency's site for another country. Only that site can open the trip. */
    isElsewhere: type === TripType.UPCOMING && showsOtherPortals() && isOtherRegion(portalId),
  };
}

export type CardState = ReturnType<typeof cardState>;

type ChangeTexts = { default?: string; scenario3?: string } | null;

/**
 * Picks the text for a changed flight. With the setting on, status 3 takes the scenario3 text;
 * with it off, or for another status, the default one is taken.
 */
function scheduleChangeText(status?: number): string {
  const texts = getParsedData<ChangeTexts>(
    globalThis.iLn.SelfServeResources.TripsListingScheduleChangeStatusMessages,
    {},
  );
  const isScenario3 =
    settings()?.EnableUpcomingTripsListingEndpointV4 && status === ScheduleChangeScenario.SCENARIO_3;
  // If the chosen key is missing, the fixed English sentence is used. A missing scenario3 text
  // does not fall back to the default text.
  return texts?.[isScenario3 ? 'scenario3' : 'default'] ?? 'Itinerary Changed by Airline';
}

/**
 * Lists other than the upcoming one get undefined, whatever the state says. The change text is
 * always prepared, even for a booking without a change; the alert rules decide whether it is used.
 * The PNR goes along only for hotels.
 */
export const cardAlert = (trip: TripListItem, state: CardState) =>
  state.type === TripType.UPCOMING
    ? getUpcomingTripAlertData({
        flowType: state.flowType,
        scheduleChangeStatusType: state.scheduleChangeStatusType,
        caStatus: trip.CAStatus,
        ccdStatus: state.isCCD,
        ccvStatus: state.isCCV,
        customAlertMessage: { schedChangeMessage: scheduleChangeText(state.scheduleChangeStatusType) },
        hotelPNR: state.flowType === FlowType.HOTEL ? trip.PNR : undefined,
      })
    : undefined;
