import type { GA4Logger } from './hostGlobals';

type FacebookAnswer = { status?: string; authResponse?: { accessToken: string } | null };

type FacebookClient = {
  getLoginStatus(callback: (answer: FacebookAnswer) => void, fresh: boolean): void;
  login(callback: (answer: FacebookAnswer) => void, options: { scope: string }): void;
};

type GoogleClient = {
  auth: { authorize(request: object, callback: (result?: { id_token?: string }) => void): void };
};

/**
 * Globals that a web page around the app may define. On the phone they are undefined, except `grecaptcha`, which the
 * payment page sets.
 */
declare global {
  var skeleton: string | undefined;
  /** The lender's script object, if the page has loaded it. */
  var affirm: { ui?: { ready?(then: () => void): void; refresh?(): void } } | undefined;
  var continentCode: string | undefined;
  var isGDPR: boolean | undefined;
  var loginCallBack: ((session: unknown) => void) | undefined;
  var logoutCallBack: (() => void) | undefined;
  var grecaptcha: { execute?(siteKey: string, options: { action: string }): PromiseLike<string> } | undefined;
  var FB: FacebookClient | undefined;
  var gapi: GoogleClient | undefined;
  var GTMFlight:
    | { Param: Record<string, unknown>; populateAirSearch(): void; populateAirBook(): void }
    | undefined;
  var VQ_GA4LOGGER: ((provider: string) => GA4Logger) | undefined;
  /** Set by a web page that fills the search widget itself. */
  var isGCMS: boolean | undefined;
  var flightWidgetInitialState: unknown;
  var gcms_PageConfig: { widgetOtherParam?: string } | undefined;
  /** Two-letter code of the visitor's country. */
  var countryCode: string | undefined;
  var serverDateTime: string | number | Date | undefined;
  var dynamicPhoneNumber: string | undefined;
}
