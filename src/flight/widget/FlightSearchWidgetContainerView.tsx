import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isIOS } from '../../common/platformValues';
import { SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { useSkin } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import FlightWidget from './FlightWidget';
import { flightWidgetStyles } from './flightWidgetStyles';

type FrameProps = {
  toggleWidget?: (show?: boolean) => void;
  /** Name of the page that contains the form, such as "Listing". */
  currPage?: string;
};

/** The home screen's slice exists only in a host's own store. */
type HostState = { homeScreenReducer?: { showNewHomeWidget?: boolean } };

/**
 * Frame of the flight search form, on the flight app's home route and over the results. Only the form over the results
 * can be closed.
 */
export function FlightSearchWidgetContainerView({ toggleWidget, currPage }: FrameProps) {
  const isNewWidget = useSelector((state: HostState) => state.homeScreenReducer?.showNewHomeWidget);
  const skin = useSkin();
  const ground = isNewWidget ? skin.searchWidgetBackgroundV2 : skin.searchWidgetBackground;
  const canClose = currPage === 'Listing';
  return (
    <View style={[styles.frame, globalThis.PORTAL_ID === SECOND_BRAND_PORTAL && ground]}>
      <View style={[commonStyles.marginTop30, canClose && styles.top]}>
        {canClose && (
          <PressArea
            onPress={() => toggleWidget?.(false)}
            hitSlop={30}
            accessibilityLabel={globalThis.iLn.ShellResources.Close}
            style={flightWidgetStyles.widgetClose}
          >
            <Icon iconName="close" iconSize={24} iconColor={commonStyles.textWhite.color} />
          </PressArea>
        )}
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" overScrollMode="never" bounces={false}>
        <FlightWidget show isModifySearch toggleWidget={toggleWidget} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, marginTop: isIOS ? 50 : 0 },
  top: { minHeight: 44, zIndex: 1 },
});
