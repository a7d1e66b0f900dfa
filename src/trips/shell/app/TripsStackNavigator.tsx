import { createNativeStackNavigator, type NativeStackHeaderProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { screens, type TripsScreenOptions } from '../../../kit/web/tripsScreens';
import {
  getAnimationEnabledOnRouting,
  getIsRoutingInProgress,
  getWebViewActiveTabSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setActiveScreen } from '../global/globalActions';
import { Header, type HeaderOptions } from '../header/Header';
import { useTripsSelector } from '../store/hooks';
import { AppTabNavigator } from '../tabs/AppTabNavigator';
import { ScreenFocus } from './ScreenFocus';
import { tripsScreens } from './screenTable';
import { usePageOwner } from './usePageOwner';

const Stack = createNativeStackNavigator();

function StackHeader({ navigation, route, options }: NativeStackHeaderProps) {
  const page = useTripsSelector(getWebViewActiveTabSelector);
  const { title = globalThis.iLn.SelfServeResources.TripsTab, ...parts } = options as HeaderOptions;
  return (
    <Header
      {...parts}
      title={title}
      route={route}
      stackSize={navigation.getState().routes.length}
      navigation={navigation}
      WebViewCanGoBack={page?.canGoBack}
      WebViewGoBack={page?.goBack}
    />
  );
}

const header = (props: NativeStackHeaderProps) => <StackHeader {...props} />;
const noHeader = () => null;

/**
 * Stores whether the trip lists or a booking is in front, for the tours and for links. Web pages on top do not count.
 */
const recordActiveScreen = ({ route: { name } }: { route: { name: string } }) => ({
  focus() {
    if (name === screenMap.TRIPS || name === screenMap.BOOKING) dispatchTrips(setActiveScreen(name));
  },
});

/** There is no animation while a link opens its booking. */
const animationOf = ({ animation }: TripsScreenOptions, isAnimated: boolean) =>
  isAnimated ? (animation ?? 'slide_from_right') : 'none';

export function TripsStackNavigator() {
  const isAnimated = useTripsSelector(getAnimationEnabledOnRouting) ?? true;
  const isRouting = useTripsSelector(getIsRoutingInProgress);
  const owner = usePageOwner();
  const rows = screens({ ...tripsScreens(), AppTabNavigator: () => AppTabNavigator });
  // The lists stay when the traveller or the site changes. The booking's page closes by itself, after it has stored
  // what a pending link wants to open there. All other screens are closed here.
  const ownerOf = (name: string) => (name === screenMap.TRIPS || name === screenMap.BOOKING ? 'all' : owner);
  return (
    <Stack.Navigator
      initialRouteName={screenMap.TRIPS}
      screenOptions={{ header: isRouting ? noHeader : header }}
      screenListeners={recordActiveScreen}
      screenLayout={({ options, children }) => <ScreenFocus title={options.title}>{children}</ScreenFocus>}
    >
      {rows.map(({ id, name, getComponent, options: { headerMode: _, ...options } }) => (
        <Stack.Screen
          key={id}
          name={name}
          navigationKey={ownerOf(name)}
          getComponent={getComponent as () => ComponentType}
          options={{ ...options, animation: animationOf(options, isAnimated) }}
        />
      ))}
    </Stack.Navigator>
  );
}
