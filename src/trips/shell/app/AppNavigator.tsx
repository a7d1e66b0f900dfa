import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setSelfServeShown } from '../global/globalActions';
import { navigateToSelfServe, navigateToSelfServeLater } from '../routing/navigateToSelfServe';
import { AuthDrawerNavigator } from './AuthDrawerNavigator';
import { isMainApp } from './isMainApp';
import { TripsStackNavigator } from './TripsStackNavigator';

/** Renders the Trips screens. Without a host, they get a drawer for signing in and out. */
export function AppNavigator({ selfServShown = false }: { selfServShown?: boolean }) {
  const navigation = useNavigation<{ navigate(screen: string): void }>();
  useEffect(() => dispatchTrips(setSelfServeShown(selfServShown)), [selfServShown]);
  useEffect(() => {
    const navigateNow: typeof navigateToSelfServeLater = (...target) =>
      navigateToSelfServe(navigation, ...target);
    globalThis.navigateToSelfServe = navigateNow;
    globalThis.refreshApp?.();
    return () => {
      if (globalThis.navigateToSelfServe === navigateNow)
        globalThis.navigateToSelfServe = navigateToSelfServeLater;
    };
  }, [navigation]);
  return isMainApp() ? <TripsStackNavigator /> : <AuthDrawerNavigator />;
}
