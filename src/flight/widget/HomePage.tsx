import { StyleSheet, View } from 'react-native';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { DebugOptions } from '../debugMenu/DebugMenu';
import { FlightSearchWidgetContainerView } from './FlightSearchWidgetContainerView';

/** The search form where the flight app has nothing else to show. */
export function HomePage({ currPage }: { currPage: string }) {
  const { searchWidgetBackground } = useFormSkin();
  return (
    <View style={[styles.page, searchWidgetBackground]}>
      <FlightSearchWidgetContainerView currPage={currPage} />
      <DebugOptions />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
