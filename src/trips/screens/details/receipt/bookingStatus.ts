import type { ComponentType } from 'react';
import { getStatusMessage } from '../../../domain/alerts/statusTexts';
import { getBooking, getDpParentBooking, getFlowType } from '../../../domain/booking/getBooking';
import {
  getCCDFromConfirmation,
  getCCVFromConfirmation,
  getPNRStatus,
} from '../../../domain/booking/statusFlags';
import { CancelledIcon, ConfirmIcon, UnConfirmedIcon } from '../../../domain/icons/feedbackIcons';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import { AlertType } from '../../../domain/vocabulary/alertKinds';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { TripTypeName } from '../detailsRecords';

type BookingStatus = {
  header: string;
  /** What the number is called. */
  label: string;
  number?: string | number;
  Icon: ComponentType<{ height?: number; width?: number }>;
};

/** How far the reservation is, as the head of a receipt tells it. */
function statusOf(trip: MaybeTrip, guid?: string, tripType?: TripTypeName): BookingStatus {
  const texts = globalThis.iLn.SelfServeResources;
  const confirmed = {
    header: texts.ReservationConfirmed,
    label: texts.ReceiptBookingConfirmationNumber,
    Icon: ConfirmIcon,
  };
  const cancelled = {
    header: texts.ReservationCancelled,
    label: texts.ReceiptBookingNumber,
    Icon: CancelledIcon,
  };
  const open = {
    header: texts.ReservationNotConfirmed,
    label: texts.ReceiptBookingNumber,
    Icon: UnConfirmedIcon,
  };
  if (tripType === 'CANCELLED') return cancelled;
  if (tripType === 'COMPLETED') return { ...confirmed, header: '' };
  if (tripType !== 'UPCOMING') return confirmed;
  // The strip of the booking says so too, whatever its status code.
  const isUnconfirmed = getPNRStatus(trip, guid) === 'UNCONFIRMED';
  if (isUnconfirmed || getCCDFromConfirmation(trip, guid) || getCCVFromConfirmation(trip, guid)) return open;
  const { type } = getStatusMessage(getBooking(trip, guid).transaction?.caStatus);
  if (type === AlertType.SUCCESS) return confirmed;
  return type === AlertType.CANCELLED ? cancelled : open;
}

/** The same with the booking's number; a part of a package goes by the number of the whole. */
export function getBookingStatus(trip: MaybeTrip, guid?: string, tripType?: TripTypeName): BookingStatus {
  const status = statusOf(trip, guid, tripType);
  const packageNumber = getDpParentBooking(trip)?.data?.transaction?.transactionID;
  if (getFlowType(trip, guid) === FlowType.DYNAMIC_PACKAGE && packageNumber)
    return {
      ...status,
      label: globalThis.iLn.SelfServeResources.ReceiptPackageConfirmationNumber,
      number: packageNumber,
    };
  return { ...status, number: getBooking(trip, guid).transaction?.transactionID };
}
