import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setSelfServeShown } from '../global/globalActions';
import { bringToFrontLater, navigateToSelfServe } from '../routing/navigateToSelfServe';
import { AuthDrawerNavigator } from './AuthDrawerNavigator';
import { isMainApp } from './isMainApp';
import { TripsStackNavigator } from './TripsStackNavigator';

/** Inside a host the Trips screens stand alone; else a drawer adds signing in and out. */
export function AppNavigator({ selfServShown = false }: { selfServShown?: boolean }) {
  const navigation = useNavigation<{ navigate(screen: string): void }>();
  useEffect(() => dispatchTrips(setSelfServeShown(selfServShown)), [selfServShown]);
  useEffect(() => {
    const bringToFront: typeof bringToFrontLater = (...target) => navigateToSelfServe(navigation, ...target);
    globalThis.navigateToSelfServe = bringToFront;
    globalThis.refreshApp?.();
    return () => {
      if (globalThis.navigateToSelfServe === bringToFront) globalThis.navigateToSelfServe = bringToFrontLater;
    };
  }, [navigation]);
  return isMainApp() ? <TripsStackNavigator /> : <AuthDrawerNavigator />;
}
