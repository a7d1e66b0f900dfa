import { StyleSheet, View } from 'react-native';
import { SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { useFormSkin } from '../skins/widgetSkin';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

/** Line between the marks of origin and destination. */
export function SeparatorView() {
  const { separatorLineStyleV2 } = useFormSkin();
  return <View style={[searchWidgetStyles.separatorLineStyle, styles.separator, separatorLineStyleV2]} />;
}

export function OnDSwipeView({ onOnDSwiped }: { onOnDSwiped: () => void }) {
  const { link } = useColors();
  const { oNdSwipeBackground } = useFormSkin();
  return (
    <PressArea
      onPress={onOnDSwiped}
      accessibilityLabel={globalThis.iLn?.WidgetResources?.SwitchPlaces}
      style={styles.swapArea}
    >
      <View style={[styles.swap, oNdSwipeBackground]}>
        <Icon
          iconName="swap-vertical"
          iconSize={24}
          // The second brand's button is too dark for its link colour.
          iconColor={globalThis.PORTAL_ID === SECOND_BRAND_PORTAL ? 'white' : link}
        />
      </View>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  separator: { marginVertical: 2, alignSelf: 'center' },
  swapArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  swap: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F6F6F6',
  },
});
