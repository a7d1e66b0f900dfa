export {};

/** Globals that the checkout shares with the host and with its own web pages. */
declare global {
  /** Code of the message that the web site shows after a failed load. */
  var SVC_MSG: string | undefined;
  var paymentSdk: { addAttribute: unknown; logEvent: unknown } | undefined;
  /** Copy of the store's `bookError`, for code outside the flight app. */
  var BookResponseError: string | null | undefined;
  var PaxMissingError: boolean | undefined;
  /** Test switch that keeps the travellers from being sent to the service, to try a booking without them. */
  var forcefailpax: boolean | undefined;
  var additionalBrowserData: Record<string, unknown> | undefined;
  var compactPayment: unknown;
  var xmlMetaContractVariation: string | undefined;
  /**
   * When a fare was chosen, and when the app began to wait for the result of a booking. Each is cleared once the
   * elapsed time has been reported.
   */
  var startPaymentTime: number | undefined;
  var startBookTime: number | undefined;
  var endSearchTime: number | undefined;
  var payment_page_time: number | undefined;
  var payment_page_time_ms: number | undefined;
  var book_page_time: number | undefined;
  var book_page_time_ms: number | undefined;
  // Session ids of the fraud checks, set by their hidden pages.
  var ACCERTIFY_TID: string | undefined;
  var RiskifiedCardOrderId: string | undefined;
  /** Script of the bot protection. */
  var bmak: { get_telemetry?(): string } | undefined;
  /** Returns the token of the link that brought the visitor. */
  var bttnio: ((question: 'getReferrerToken') => string | null | undefined) | undefined;
  // Shared between the checkout's pages, and with the host's sign-in:
  /** The checkout offers fewer add-ons. Set by the review page and read by later pages. */
  var IsCleanCheckoutActive: boolean | undefined;
  /** The review page shows the promo code field separately from the price. */
  var seperatePromo: boolean | undefined;
  /** The summary of the travel protection was opened, which is reported only once. */
  var insur_summary: boolean | undefined;
  /** The traveller has already been congratulated on a promo code. */
  var redeemPopShown: boolean | undefined;
  /** While both are true, a promo code that required a sign-in is tried again. */
  var applyPromoAfterLogin: boolean | undefined;
  var autoFillApp10OrLoyal10: boolean | undefined;
  /** After the return from a sign-in, the promo code field must be visible. */
  var scrollToPromo: boolean | undefined;
  var openLoginScreen: (() => void) | undefined;
  var APP_AIRBOOKINGRESPONSE: unknown;
  var ChatBotSDK:
    | { EndToEndEvent?(name: string, value: string): void; event?(name: unknown, value?: unknown): void }
    | undefined;
  /** Client for the identity check of the card's bank. */
  var Cardinal:
    | {
        configure(options: object): void;
        setup(step: 'init', options: { jwt?: string }): void;
        on(notice: string, answer: (data: { sessionId: string }) => void): void;
      }
    | undefined;
}
