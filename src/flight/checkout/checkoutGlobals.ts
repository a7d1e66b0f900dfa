export {};

/** What the checkout shares with the host and with its own web pages on the global object. */
declare global {
  /** Told to the traveller by the site's page that follows a failed load. */
  var SVC_MSG: string | undefined;
  var paymentSdk: { addAttribute: unknown; logEvent: unknown } | undefined;
  /** What the service said of the last booking that it refused; the book page shows it once the loader is off. */
  /** Mirrors the store's `bookError`. */
  var BookResponseError: string | null | undefined;
  var PaxMissingError: boolean | undefined;
  /** Keeps the travellers from the service, to try what a booking without them does. */
  var forcefailpax: boolean | undefined;
  var additionalBrowserData: Record<string, unknown> | undefined;
  var compactPayment: unknown;
  var xmlMetaContractVariation: string | undefined;
  /** When a fare was chosen, and when its booking was sent; each is reported once. */
  var startPaymentTime: number | undefined;
  var startBookTime: number | undefined;
  var endSearchTime: number | undefined;
  var payment_page_time: number | undefined;
  var payment_page_time_ms: number | undefined;
  var book_page_time: number | undefined;
  var book_page_time_ms: number | undefined;
  // Sessions of the fraud checks, set by their hidden pages.
  var ACCERTIFY_TID: string | undefined;
  var RiskifiedCardOrderId: string | undefined;
  /** The bot manager's script. */
  var bmak: { get_telemetry?(): string } | undefined;
  /** Names the link that brought the visitor. */
  var bttnio: ((question: 'getReferrerToken') => string | null | undefined) | undefined;
  // Shared between the checkout's pages, and with the host's sign-in.
  /** The review page shows fewer add-ons. */
  var IsCleanCheckoutActive: boolean | undefined;
  /** The review page has the entry of codes apart from the price. */
  var seperatePromo: boolean | undefined;
  /** The summary of the travel protection was opened; reported once. */
  var insur_summary: boolean | undefined;
  /** The traveller has been congratulated on a code. */
  var redeemPopShown: boolean | undefined;
  /** A code that asked for a sign-in is tried again while both are true. */
  var applyPromoAfterLogin: boolean | undefined;
  var autoFillApp10OrLoyal10: boolean | undefined;
  /** After a return from a sign-in the entry of codes is to be seen. */
  var scrollToPromo: boolean | undefined;
  var openLoginScreen: (() => void) | undefined;
  var APP_AIRBOOKINGRESPONSE: unknown;
  var ChatBotSDK:
    | { EndToEndEvent?(name: string, value: string): void; event?(name: unknown, value?: unknown): void }
    | undefined;
  /** The card bank's challenge. */
  var Cardinal:
    | {
        configure(options: object): void;
        setup(step: 'init', options: { jwt?: string }): void;
        on(notice: string, answer: (data: { sessionId: string }) => void): void;
      }
    | undefined;
}
