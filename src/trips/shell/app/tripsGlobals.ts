import type { HostLink } from '../routing/routingActions';
import type { TripsUser } from '../user/userActions';

/** Functions and values that the Trips app publishes for its host. */
declare global {
  /** Must be called with the traveller after each sign-in, and without an argument after a sign-out. */
  var setUserDetails: ((user?: TripsUser | null) => void) | undefined;
  /** Must be called while the host is finding out who is signed in. */
  var setSelfServeUserLoader: ((isLoading: boolean) => void) | undefined;
  /**
   * Messages of the host's payment module about a card, in the current language. Only available if the remote texts
   * contain them.
   */
  var paymentValidationMessages: unknown;
  var openSelfServDeeplink: ((link?: HostLink) => void) | undefined;
  /** Opens a section of the booking that is on the screen. */
  var openSelfServeBookingSection: ((link?: HostLink) => void) | undefined;
  /**
   * Opens the lists ("trips") or a "booking", immediately or as soon as the Trips app is shown. Must be called when the
   * host opens the Trips tab.
   */
  var navigateToSelfServe: ((screen?: string, payload?: HostLink) => void) | undefined;
}
