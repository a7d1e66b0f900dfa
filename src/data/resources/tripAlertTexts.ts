type Entry = {
  alertText: string;
  alertType: 'ALERT' | 'WARNING' | 'CANCELLED';
  alertIcon?: 'TIMER';
  action?: 'CHAT_FLOW' | 'SCHEDULE_CHANGE';
  showAlertAction?: boolean;
  blockPurchases?: boolean;
};

const table = (entry: Entry, ...keys: (string | number)[]) =>
  Object.fromEntries(keys.map((key) => [key, entry]));

export type TripAlertWording = {
  confirmingFlight: string;
  confirmingRoom: string;
  confirmingRide: string;
  paymentMissing: string;
  onHold: string;
  notConfirmed: string;
  cancelled: string;
  scheduleChange: string;
};

/**
 * Returns the text and behaviour of a trip card's alert for each booking status, as JSON tables, which is the format in
 * which the services can override them.
 */
export function tripAlertTables(words: TripAlertWording) {
  const waiting = (alertText: string): Entry => ({ alertText, alertType: 'WARNING', alertIcon: 'TIMER' });
  const stopped = (alertText: string): Entry => ({
    alertText,
    alertType: 'ALERT',
    action: 'CHAT_FLOW',
    showAlertAction: true,
    blockPurchases: true,
  });
  const cancelled: Entry = { alertText: words.cancelled, alertType: 'CANCELLED', blockPurchases: true };

  const ride = {
    ...table(waiting(words.confirmingRide), 'BookingStatusPending', 'PaymentReceived'),
    ...table(stopped(words.notConfirmed), 'UnConfirmedWithoutPayment'),
    ...table(cancelled, 'CancelApplyForRefund', 'Void'),
  };
  return {
    FlightBookingStatusMessages: JSON.stringify({
      ...table(
        waiting(words.confirmingFlight),
        'BookingStatusPending',
        'PaymentReceived',
        'ManualPaymentReceived',
      ),
      ...table(stopped(words.paymentMissing), 'BookedWithPaymentPending', 'ManualBookedWithPaymentPending'),
      ...table({ ...waiting(words.onHold), blockPurchases: true }, 'OnHold'),
      ...table(stopped(words.notConfirmed), 'TimeLimitExpired', 'ManualTimeLimitExpired'),
      ...table(
        cancelled,
        'CancelApplyForRefund',
        'ManualCancelApplyForRefund',
        'HoldForCredit',
        'Void',
        'ManualVoid',
        'CancelAndRebooked',
        'AppliedforRefund',
      ),
    }),
    HotelBookingStatusMessages: JSON.stringify({
      ...table(
        waiting(words.confirmingRoom),
        'PaymentReceived',
        'PaymentCompleted',
        'PaymentCompleted_PNR_UNCONFIRMED',
      ),
      ...table(stopped(words.notConfirmed), 'UnConfirmedWithoutPayment'),
      ...table(cancelled, 'CancelApplyForRefund', 'Void'),
    }),
    CarBookingStatusMessages: JSON.stringify(ride),
    TaxiBookingStatusMessages: JSON.stringify(ride),
    ScheduleChangeStatusMessages: JSON.stringify(
      table(
        {
          alertText: words.scheduleChange,
          alertType: 'WARNING',
          action: 'SCHEDULE_CHANGE',
          showAlertAction: true,
        },
        ...Array.from({ length: 15 }, (_, index) => index + 2),
      ),
    ),
  };
}
