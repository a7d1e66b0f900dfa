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
  /** Name of the number, such as "booking number". */
  label: string;
  number?: string | number;
  Icon: ComponentType<{ height?: number; width?: number }>;
};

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
  // Matches the alert strip of the booking, which reports these problems whatever the status code is.
  const isUnconfirmed = getPNRStatus(trip, guid) === 'UNCONFIRMED';
  if (isUnconfirmed || getCCDFromConfirmation(trip, guid) || getCCVFromConfirmation(trip, guid)) return open;
  const { type } = getStatusMessage(getBooking(trip, guid).transaction?.caStatus);
  if (type === AlertType.SUCCESS) return confirmed;
  return type === AlertType.CANCELLED ? cancelled : open;
}

/** Returns the status together with the booking number. A part of a package uses the number of the whole package. */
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
