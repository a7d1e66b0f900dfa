import { StyleSheet, View } from 'react-native';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { DebugOptions } from '../debugMenu/DebugMenu';
import { FlightSearchWidgetContainerView } from './FlightSearchWidgetContainerView';

/** Search form as a page of its own, for the flight app's home route. */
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
