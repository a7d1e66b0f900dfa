import type { HostLink } from '../routing/routingActions';
import type { TripsUser } from '../user/userActions';

/** What the Trips app publishes for its host. */
declare global {
  /** Takes who is signed in at each sign-in, and nothing at the sign-out. */
  var setUserDetails: ((user?: TripsUser | null) => void) | undefined;
  /** Told while the host is finding out who is signed in. */
  var setSelfServeUserLoader: ((isLoading: boolean) => void) | undefined;
  /** What the host's payment module says of a card, in the language of the moment. Only remote texts bring it. */
  var paymentValidationMessages: unknown;
  var openSelfServDeeplink: ((link?: HostLink) => void) | undefined;
  /** For the booking that is on the screen. */
  var openSelfServeBookingSection: ((link?: HostLink) => void) | undefined;
  /** Brings "trips" or a "booking" to the front, at once or when the Trips app is shown. To be called as its tab opens. */
  var navigateToSelfServe: ((screen?: string, payload?: HostLink) => void) | undefined;
}
