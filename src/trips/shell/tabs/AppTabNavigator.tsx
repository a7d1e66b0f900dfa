/*
 * Draws a tab bar that looks like the host's, in which the Trips tab has real content and the
 * others are empty placeholders. The rows and the light or dark look come from `currentTabs`, the
 * colours from the kit's theme. A press on a host tab is intercepted before the navigator
 * switches, and is turned into a sign-in or a jump to the host's screen. The store supplies
 * whether routing is in progress, which hides the bar, and whether somebody is signed in, which
 * affects labels and the rewards tab.
 */
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import { Platform, useWindowDimensions } from 'react-native';
import { isIOS, screenHeight } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';
import { stackMap } from '../../../kit/redirection/vocabulary';
import { useKitColors } from '../../../kit/theme/look';
import type { Palette } from '../../../kit/theme/palette';
import { getIsRoutingInProgress } from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { openSignIn } from '../app/openSignIn';
import { tripsScreens } from '../app/screenTable';
import { setIsSelfServe } from '../global/globalActions';
import { appTabSwitchMap, goToHostScreen } from '../routing/hostScreens';
import { useTripsSelector } from '../store/hooks';
import { getUserSelector } from '../user/userSelectors';
import { BottomTabIcon } from './BottomTabIcon';
import { currentTabs } from './tabRows';
import { useHostBackButton } from './useHostBackButton';

const Tabs = createBottomTabNavigator();

/** Stands in for the host's own tabs, whose screens are shown by the host. */
const DefaultStackNavigator = () => null;

/**
 * Fixed label colour for the light design. There the label does not follow the tint that marks the
 * active tab; only the icon does.
 */
const LIGHT_LABEL = '#313541';

/**
 * Active and inactive tabs get the same background, so the tint alone tells them apart.
 */
const lookOf = (colors: Palette, isLight: boolean): BottomTabNavigationOptions => {
  const ground = isLight ? colors.Light : colors.DarkBackground2;
  return {
    tabBarActiveTintColor: isLight ? colors.Primary : colors.Light,
    tabBarInactiveTintColor: isLight ? colors.TabIconV2 : colors.Text.MainTab,
    tabBarActiveBackgroundColor: ground,
    tabBarInactiveBackgroundColor: ground,
  };
};

/**
 * The bar is 110 high on iOS when the screen is taller than 800, and 76 otherwise: an iOS screen
 * of exactly 800 still gets 76.
 */
const barStyle = (isLight: boolean) => ({
  height: isIOS && screenHeight > 800 ? 110 : 76,
  backgroundColor: isLight ? '#FFFFFF' : '#242E48',
  borderTopWidth: 0,
  shadowOffset: { width: 0, height: normalizeHeight(6) },
  shadowOpacity: 0.58,
  shadowRadius: 6,
  elevation: 12,
});

/** Renders the Trips tab inside a copy of the host's tab bar. All other tabs return to the host. */
export function AppTabNavigator() {
  const navigation = useNavigation();
  const colors = useKitColors();
  const { width } = useWindowDimensions();
  const isRouting = useTripsSelector(getIsRoutingInProgress);
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  // Read from the host's globals on each render, not from the store, so a change of those globals
  // does not cause a render by itself.
  const { isLight, rows } = currentTabs();
  useHostBackButton(navigation);

  const openHostTab = (stack: string) => {
    // Runs before the branch, so the flag is also cleared when the press leads to the sign-in and
    // not to a host screen.
    dispatchTrips(setIsSelfServe(false));
    if (stack === stackMap.REWARDS_STACK && !isSignedIn) openSignIn();
    else goToHostScreen(stack);
  };
  // The bar is hidden during routing and when there are fewer than two tabs to choose from. Each
  // icon gets an equal share of the window: 390 wide with 5 rows gives 78. The lower limit of 1
  // avoids a division by zero when there are no rows.
  return (
    <Tabs.Navigator
      initialRouteName={stackMap.TRIPS_STACK}
      backBehavior="history"
      screenOptions={{
        ...lookOf(colors, isLight),
        headerShown: false,
        tabBarShowLabel: false,
        tabBarHideOnKeyboard: Platform.OS === 'android',
        tabBarStyle: isRouting || rows.length < 2 ? { display: 'none' } : barStyle(isLight),
        tabBarIconStyle: {
          width: width / Math.max(rows.length, 1),
          height: '100%',
          alignItems: 'center',
          paddingTop: 8,
        },
      }}
      screenListeners={({ route }) => ({
        tabPress: (event) => {
          // Routes without an entry in `appTabSwitchMap` keep the navigator's own switch.
          if (!appTabSwitchMap[route.name]) return;
          // Without this the navigator would also switch to the placeholder, which renders
          // nothing.
          event.preventDefault();
          openHostTab(route.name);
        },
      })}
    >
      {rows.map(({ id, name, icon, label }) => {
        const text = label(globalThis.iLn.SelfServeResources, isSignedIn);
        return (
          <Tabs.Screen
            key={id}
            name={name}
            getComponent={
              name === stackMap.TRIPS_STACK ? tripsScreens().TripsScreen : () => DefaultStackNavigator
            }
            options={{
              tabBarAccessibilityLabel: text,
              // The label is drawn as part of the icon because the navigator's own labels are
              // turned off. In the dark design `labelColor` is undefined, so the label takes the
              // tint of the icon.
              tabBarIcon: ({ color }) => (
                <BottomTabIcon
                  type={icon}
                  color={String(color)}
                  label={text}
                  labelColor={isLight ? LIGHT_LABEL : undefined}
                />
              ),
            }}
          />
        );
      })}
    </Tabs.Navigator>
  );
}
