import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { RefreshProvider, useRefreshCount } from '../../../common/mountedRoots';
import { useDepartures } from '../../../common/person';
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
  /** The host's own store; only its state is read. */
  parentStore?: { getState(): HostStoreState };
};

/** The Trips app as the host mounts it: inside the host's tabs, or as an app of its own. */
export function App({ selfServShown, parentStore }: TripsRootProps) {
  const refreshCount = useRefreshCount();
  // Read anew whenever somebody has left: it holds his token.
  useDepartures();
  // The screens below read it while they are drawn.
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
