import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type DrawerActionHelpers,
  DrawerActions,
  type DrawerNavigationState,
  DrawerRouter,
  type DrawerRouterOptions,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AppDrawer } from './AppDrawer';
import { isMainApp } from './isMainApp';
import { SidePanel, usePullFromRight } from './SidePanel';
import { tripsScreens } from './screenTable';
import { StateMap } from './stateMap';
import { TripsStackNavigator } from './TripsStackNavigator';

type DrawerState = DrawerNavigationState<ParamListBase>;
type DrawerProps = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  DrawerState,
  object,
  Record<string, never>,
  unknown
> &
  DrawerRouterOptions;

const isOpen = ({ history, default: initial }: DrawerState): boolean => {
  const last = history.findLast((entry) => entry.type === 'drawer');
  return (last?.type === 'drawer' ? last.status : initial) === 'open';
};

function DrawerNavigator(props: DrawerProps) {
  const { state, navigation, descriptors, NavigationContent } = useNavigationBuilder<
    DrawerState,
    DrawerRouterOptions,
    DrawerActionHelpers<ParamListBase>,
    object,
    Record<string, never>
  >(DrawerRouter, props);
  const pull = usePullFromRight(() => {
    if (!isMainApp()) navigation.dispatch(DrawerActions.openDrawer());
  });
  const route = state.routes[state.index];
  return (
    <NavigationContent>
      <View style={styles.page} {...pull}>
        {route && descriptors[route.key]?.render()}
      </View>
      <SidePanel
        isOpen={isOpen(state)}
        onClose={() => navigation.dispatch(DrawerActions.closeDrawer())}
        label={globalThis.iLn.SelfServeResources.Menu}
      >
        <AppDrawer navigation={navigation} />
      </SidePanel>
    </NavigationContent>
  );
}

const Drawer = createNavigatorFactory(DrawerNavigator)();

/** The Trips screens for an app without a host, with a drawer for signing in and out. */
export const AuthDrawerNavigator = () => (
  <Drawer.Navigator initialRouteName={StateMap.AUTH}>
    <Drawer.Screen name={StateMap.AUTH} component={TripsStackNavigator} />
    <Drawer.Screen name={StateMap.UNAUTH} getComponent={tripsScreens().LoginScreen} />
  </Drawer.Navigator>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
