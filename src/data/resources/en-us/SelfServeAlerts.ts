import { tripAlertTables } from '../tripAlertTexts';

/** Texts about the status of a booking. */
export const selfServeAlerts = {
  ...tripAlertTables({
    confirmingFlight: "We're confirming your flight with the airline. We'll email you when it's done.",
    confirmingRoom: "We're confirming your room with the hotel. We'll email you when it's done.",
    confirmingRide: "We're confirming your booking. We'll email you when it's done.",
    paymentMissing: "Your payment hasn't gone through yet. Complete it to keep your booking.",
    onHold: 'Your booking is on hold.',
    notConfirmed: "This booking wasn't confirmed. Chat with us and we'll help you.",
    cancelled: 'This booking is canceled.',
    scheduleChange: 'The airline has changed your flight. See what changed and what you can do.',
  }),
  CAStatusConfirmationPending: 'Confirmation pending',
  CAStatusConfirmed: 'Confirmed',
  CAStatusPaymentNotProcessed: 'Payment not processed',
  CAStatusBookingOnHold: 'Booking on hold',
  CAStatusNotConfirmed: 'Not confirmed',
  CAStatusCancelled: 'Canceled',
  UpcomingCCDAlert: 'Your card was declined. Pay with another card to keep your booking.',
  UpcomingCCVAlert: 'We need to verify your card to confirm your booking.',
  UpcomingSchedChangeAlert: 'The airline has changed your flight.',
  CreditCardDeclinedAlert: 'Your card was declined. Pay with another card to keep your booking.',
  CCVAlert: 'We need to verify your card to confirm your booking.',
  ScheduleChangeAlert: 'The airline has changed your flight. Tap to see what changed.',
};
