import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { logEvent } from '../events/adapter';
import { widgetEvents } from '../events/events';
import { useFormSkin } from '../skins/widgetSkin';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';

/** Single row that is shown instead of a whole search form until a place is chosen. */
export function CollapsibleInput({ onTap }: { onTap: () => void }) {
  const { link } = useColors();
  const skin = useFormSkin();
  useEffect(() => logEvent(widgetEvents.collapsedWidgetSeen), []);
  const tap = () => {
    logEvent(widgetEvents.collapsedWidgetClicked);
    onTap();
  };
  return (
    <PressArea
      onPress={tap}
      style={[searchWidgetStyles.collapsibleContainer, widgetCommonStyles.wid88, skin.searchInputV2]}
    >
      <Icon iconName="search" iconSize={22} iconColor={link} />
      <Text style={[styles.text, widgetCommonStyles.textBase, skin.collapsiblePlaceholderStyle]}>
        {globalThis.iLn?.WidgetResources?.CollapsedInputPlaceholder}
      </Text>
    </PressArea>
  );
}

const styles = StyleSheet.create({ text: { flex: 1, marginLeft: 10 } });
