import { getParsedData } from '../../../common/storage/parsedData';
import { getBooking } from '../booking/getBooking';
import {
  getCCDForBooking,
  getCCVFromConfirmation,
  getPNRStatus,
  getScheduleChangeFromConfirmation,
} from '../booking/statusFlags';
import { FLIGHT_FLOWS } from '../booking/travellers';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import type { AlertActionType, AlertIconType, AlertType } from '../vocabulary/alertKinds';
import { FlowType } from '../vocabulary/bookingKinds';
import { isMajorChange } from './flightChanges';
import { getBookingStatusFromCAStatus } from './statusTexts';

/** Alert strip of a trip: a problem, or a step that is still pending. */
export type TripAlertData = {
  showAlert: boolean;
  alertText?: string;
  /** What a press on the strip opens. */
  action?: AlertActionType;
  alertType?: AlertType;
  /** True if the strip shows an arrow on the booking's page. Whether the strip can be pressed depends on `action`. */
  showAlertAction?: boolean;
  /** True if nothing may be sold or recommended for the booking. */
  blockPurchases?: boolean;
  toolTipText?: string;
  toolTipTitle?: string;
  chatbotFlowType?: string;
  alertIcon?: AlertIconType;
  /** Replaces `alertText` once the booking has been exchanged. */
  exchangedBookingAlertText?: string;
};

type StatusTable = Readonly<Record<string, Partial<TripAlertData> | undefined>>;

const noAlert = (): TripAlertData => ({
  showAlert: false,
  alertText: '',
  action: 'NONE',
  alertType: 'ALERT',
  showAlertAction: false,
  blockPurchases: false,
  toolTipText: '',
  toolTipTitle: '',
  chatbotFlowType: '',
});

/** Returns the table's entry for a status, or its default entry. */
export function getAlertDetails(
  table: StatusTable | null | undefined,
  key: string | number = '',
): Partial<TripAlertData> & { showAlert: boolean } {
  const entry = table?.[key] ?? table?.default;
  return { showAlert: Boolean(entry?.alertText), ...entry };
}

type TableName =
  | 'FlightBookingStatusMessages'
  | 'HotelBookingStatusMessages'
  | 'CarBookingStatusMessages'
  | 'TaxiBookingStatusMessages'
  | 'ScheduleChangeStatusMessages';

const tableOf = (name: TableName) =>
  getParsedData<StatusTable | null>(globalThis.iLn.SelfServeResources[name], {});

const fromTable = (name: TableName, status?: string): TripAlertData => ({
  ...noAlert(),
  ...getAlertDetails(tableOf(name), status),
});

const pressable = (action: AlertActionType, alertText: string, blockPurchases: boolean): TripAlertData => ({
  ...noAlert(),
  showAlert: true,
  alertText,
  action,
  showAlertAction: true,
  blockPurchases,
});

/** A cancelled booking no longer shows the airline's schedule changes. */
const isCancelled = ({ alertType }: TripAlertData) => alertType === 'CANCELLED';

export type UpcomingTripState = {
  flowType?: number;
  scheduleChangeStatusType?: number | null;
  ccdStatus?: boolean;
  ccvStatus?: boolean;
  caStatus?: number;
  customAlertMessage?: { schedChangeMessage?: string };
  hotelPNR?: string;
};

/** Returns the alert strip of a trip in the lists and on the home screen. */
export function getUpcomingTripAlertData({
  flowType,
  scheduleChangeStatusType,
  ccdStatus,
  ccvStatus,
  caStatus,
  customAlertMessage,
  hotelPNR = '',
}: UpcomingTripState): TripAlertData {
  const texts = globalThis.iLn.SelfServeResources;
  const status = getBookingStatusFromCAStatus(caStatus, flowType);

  if (FLIGHT_FLOWS.includes(flowType)) {
    if (ccdStatus) return pressable('CCD', texts.UpcomingCCDAlert, true);
    if (ccvStatus) return pressable('CCV', texts.UpcomingCCVAlert, true);
    const alert = fromTable('FlightBookingStatusMessages', status);
    if (!isCancelled(alert) && isMajorChange(scheduleChangeStatusType))
      return pressable(
        'SCHEDULE_CHANGE',
        customAlertMessage?.schedChangeMessage || texts.UpcomingSchedChangeAlert,
        false,
      );
    return alert;
  }
  if (flowType === FlowType.HOTEL) {
    const isConfirmed = hotelPNR && hotelPNR !== 'UNCONFIRMED' && hotelPNR !== 'UNC';
    return fromTable(
      'HotelBookingStatusMessages',
      isConfirmed && status === 'PaymentCompleted' ? 'Ticketed' : status,
    );
  }
  return flowType === FlowType.CAR || flowType === FlowType.AIRPORT_TRANSFER
    ? fromTable('CarBookingStatusMessages', status)
    : noAlert();
}

function flightAlert(trip: MaybeTrip, guid: string | null | undefined, item?: TripListItem | null) {
  const texts = globalThis.iLn.SelfServeResources;
  if (getCCDForBooking(item, trip, guid)) return pressable('CCD', texts.CreditCardDeclinedAlert, true);
  if (getCCVFromConfirmation(trip, guid)) return pressable('CCV', texts.CCVAlert, true);
  const status = fromTable('FlightBookingStatusMessages', getBooking(trip, guid).bookingStatus);
  if (isCancelled(status)) return status;

  if (globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableScheduleChangeMessaging) {
    const change = getScheduleChangeFromConfirmation(trip);
    if (change?.isScheduleChange && !change.isCompletedIvrChatbot) {
      const entry = tableOf('ScheduleChangeStatusMessages')?.[change.scenario ?? ''];
      return {
        ...noAlert(),
        showAlert: true,
        alertType: entry?.alertType,
        alertText: entry?.alertText,
        action: entry?.action,
        alertIcon: entry?.alertIcon,
        blockPurchases: entry?.blockPurchases,
        showAlertAction: entry?.showAlertAction,
        chatbotFlowType: 'SCHEDULE_CHANGE',
      };
    }
  } else if (item?.ScheduleChangeStatusType) {
    return pressable('SCHEDULE_CHANGE', texts.ScheduleChangeAlert, false);
  }
  return status;
}

/** Returns the alert strip of the open booking. Its `blockPurchases` also decides whether anything may be sold. */
export function getTripAlertDataV2(
  trip: MaybeTrip,
  guid: string | null | undefined,
  flowType: number | null | undefined,
  item?: TripListItem | null,
): TripAlertData {
  if (FLIGHT_FLOWS.includes(flowType)) return flightAlert(trip, guid, item);

  const { bookingStatus } = getBooking(trip, guid);
  if (flowType === FlowType.HOTEL) {
    const confirmation = getPNRStatus(trip, guid) === 'UNCONFIRMED' ? 'UNCONFIRMED' : 'CONFIRMED';
    return fromTable(
      'HotelBookingStatusMessages',
      bookingStatus === 'PaymentCompleted' ? `${bookingStatus}_PNR_${confirmation}` : bookingStatus,
    );
  }
  if (flowType === FlowType.CAR) return fromTable('CarBookingStatusMessages', bookingStatus);
  return flowType === FlowType.AIRPORT_TRANSFER
    ? fromTable('TaxiBookingStatusMessages', bookingStatus)
    : noAlert();
}
