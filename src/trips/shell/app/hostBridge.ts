import type { ChatRequest } from '../chatState/chatRecords';
import { openChatbot } from '../chatState/openChat';
import { navigateToSelfServeLater } from '../routing/navigateToSelfServe';
import type { HostLink } from '../routing/routingActions';
import { openBookingSection, openDeepLink } from '../routing/routingCalls';
import type { TripsUser } from '../user/userActions';
import { setSelfServeUserLoader, setUserDetails } from '../user/userCalls';

const ignore = () => {};

/**
 * Publishes the functions and values for the host. The host may use them before it shows the Trips app: the store is
 * created by the first call that needs it.
 */
export function publishHostBridge(): void {
  Object.assign(globalThis, {
    setUserDetails: (user?: TripsUser | null) => setUserDetails(user),
    setSelfServeUserLoader: (isLoading: boolean) => setSelfServeUserLoader(isLoading),
    navigateToSelfServe: (screen?: string, link?: HostLink) => navigateToSelfServeLater(screen, link),
    openSelfServDeeplink: (link?: HostLink) => openDeepLink(link),
    openSelfServeBookingSection: (link?: HostLink) => openBookingSection(link),
    openSelfServeChatbot: (request?: ChatRequest, fromMainApp?: boolean) => openChatbot(request, fromMainApp),
    // States that are forced in the debug menu last until the app closes.
    selfServeDebugOptions: {},
  });
  Object.defineProperty(globalThis, 'paymentValidationMessages', {
    configurable: true,
    get: () => (globalThis.iLn?.SelfServeResources as Record<string, unknown>)?.paymentValidationMessages,
  });
  const { addAttribute = ignore, logEvent = ignore } = globalThis.paymentSdk ?? {};
  globalThis.paymentSdk = Object.assign(globalThis.paymentSdk ?? {}, { addAttribute, logEvent });
}
