import { NavigationContainer, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { describeFailure } from '../../common/safeLog';
import { ErrorBoundary } from '../../common/ui/ErrorBoundary';
import { store } from '../store/carStore';
import { StackNavigator } from './StackNavigator';

declare global {
  /** Lets a host open a screen of the car add-on. Does nothing, since the only screen is already open. */
  var navigateToCarInPath: ((screen: string, params?: object) => void) | undefined;
}

const writeFailure = (error: unknown) =>
  (error instanceof Error ? error.message : (JSON.stringify(error) ?? String(error)))
    .split('\n')
    // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change their order
    .map((line, index) => <Text key={index}>{line}</Text>);

/** Shows an error instead of the screens. Inside the host's home screen the error is passed on to the host. */
export const ErrorBoundaryWrapper = ({ children }: { children?: ReactNode }) => (
  <ErrorBoundary
    rethrows={globalThis.isHomeReactNative}
    onError={(error) => console.log('error', describeFailure(error))}
    fallback={writeFailure}
  >
    {children}
  </ErrorBoundary>
);

export function AppNavigator() {
  const navigation = useNavigation();
  useEffect(() => {
    if (!navigation) return;
    globalThis.navigateToCarInPath = () => {};
    globalThis.refreshApp?.();
  }, [navigation]);
  return <StackNavigator />;
}

export const StandaloneApp = () => (
  <ErrorBoundaryWrapper>
    <Provider store={store}>
      <NavigationContainer>
        <AppNavigator />
      </NavigationContainer>
    </Provider>
  </ErrorBoundaryWrapper>
);
