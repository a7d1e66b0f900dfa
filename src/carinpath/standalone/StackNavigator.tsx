import { createNativeStackNavigator, type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { Header } from '../../kit/controls/Header';
import { type CarScreenOptions, ScreenMap, screens } from './carScreens';

const headerOf = ({ showHeader = true, ...options }: CarScreenOptions) =>
  showHeader
    ? ({ navigation }: NativeStackHeaderProps) => (
        <Header
          showBottomBorder
          {...options}
          navigation={navigation}
          stackSize={navigation.getState().routes.length}
        />
      )
    : undefined;

const Stack = createNativeStackNavigator();

export const StackNavigator = () => (
  <Stack.Navigator initialRouteName={ScreenMap.CAR_IN_PATH_LIST}>
    {screens.map(({ id, name, component, options }) => (
      <Stack.Screen
        key={id}
        name={name}
        component={component}
        options={{
          title: options.title,
          headerShown: options.showHeader !== false,
          header: headerOf(options),
        }}
      />
    ))}
  </Stack.Navigator>
);
