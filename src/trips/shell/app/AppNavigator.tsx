import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setSelfServeShown } from '../global/globalActions';
import { navigateToSelfServe } from '../routing/navigateToSelfServe';
import { AuthDrawerNavigator } from './AuthDrawerNavigator';
import { isMainApp } from './isMainApp';
import { TripsStackNavigator } from './TripsStackNavigator';

/** Inside a host the Trips screens stand alone; else a drawer adds signing in and out. */
export function AppNavigator({ selfServShown = false }: { selfServShown?: boolean }) {
  const navigation = useNavigation<{ navigate(screen: string): void }>();
  useEffect(() => dispatchTrips(setSelfServeShown(selfServShown)), [selfServShown]);
  useEffect(() => {
    globalThis.navigateToSelfServe = (screen, payload) => navigateToSelfServe(navigation, screen, payload);
    globalThis.refreshApp?.();
  }, [navigation]);
  return isMainApp() ? <TripsStackNavigator /> : <AuthDrawerNavigator />;
}
