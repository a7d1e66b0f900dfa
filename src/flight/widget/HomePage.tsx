import { StyleSheet, View } from 'react-native';
import { skinStyles } from '../../search/skins/widgetSkin';
import { DebugOptions } from '../debugMenu/DebugMenu';
import { FlightSearchWidgetContainerView } from './FlightSearchWidgetContainerView';

/** The search form where the flight app has nothing else to show. */
export function HomePage({ currPage }: { currPage: string }) {
  return (
    <View style={[styles.page, skinStyles.searchWidgetBackground]}>
      <FlightSearchWidgetContainerView currPage={currPage} />
      <DebugOptions />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
