import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { useSignOutCount } from '../../../common/person';
import { RefreshProvider, useRefreshCount } from '../../../common/ui/mountedRoots';
import { startMetrics } from '../../../common/ui/startMetrics';
import { prefetch } from '../../../kit/addresses/pictureAddresses';
import { useKitColors } from '../../../kit/theme/look';
import type { HostStoreState } from '../../../platform/hostGlobals';
import { store } from '../store/tripsStore';
import { AppNavigator } from './AppNavigator';
import { AuthWrapper } from './AuthWrapper';
import { LandingWrapper } from './LandingWrapper';
import { navigationRef } from './navigationRef';
import { StatusBar } from './StatusBar';
import { tripsScreens } from './screenTable';
import { TripsModals } from './TripsModals';

type TripsRootProps = {
  /** Whether the host shows the Trips app at the moment. */
  selfServShown?: boolean;
  /** The host's own store. Only its state is read. */
  parentStore?: { getState(): HostStoreState };
};

/** The Trips app as mounted by the host: inside the host's tabs, or as a separate app. */
export function App({ selfServShown, parentStore }: TripsRootProps) {
  const refreshCount = useRefreshCount();
  // Renders again after a sign-out, because the host's state below contains the session token.
  useSignOutCount();
  // The screens read this global variable while they render.
  globalThis.selfServeParentReducers = { ...parentStore?.getState() };
  useEffect(prefetch, []);
  const { Background } = useKitColors();
  const CoachMarkWrapper = tripsScreens().CoachMarkWrapper();
  const ChatbotWrapper = tripsScreens().ChatbotWrapper();

  return (
    <SafeAreaProvider initialMetrics={startMetrics}>
      <Provider store={store}>
        <RefreshProvider value={refreshCount}>
          <NavigationContainer
            ref={navigationRef}
            theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: Background } }}
            documentTitle={{ enabled: false }}
          >
            <StatusBar selfServShown={selfServShown} />
            <TripsModals isShown={selfServShown !== false}>
              <AuthWrapper>
                <LandingWrapper>
                  <CoachMarkWrapper>
                    <ChatbotWrapper>
                      <AppNavigator selfServShown={selfServShown} />
                    </ChatbotWrapper>
                  </CoachMarkWrapper>
                </LandingWrapper>
              </AuthWrapper>
            </TripsModals>
          </NavigationContainer>
        </RefreshProvider>
      </Provider>
    </SafeAreaProvider>
  );
}
