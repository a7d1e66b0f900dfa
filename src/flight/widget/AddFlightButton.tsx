/*
 * Draws the button that adds a flight to a multi-city search: a ringed plus sign followed by the
 * label. It holds no state and leaves the adding to the onPress it receives. The current colours
 * go through a themed style sheet, so that ring, icon, text and border share the link colour.
 */
import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { PressArea } from '../../common/ui/PressArea';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';

export function AddFlightButton({ onPress }: { onPress(): void }) {
  const colors = useColors();
  // Comes last in the button's style list, so its margin and border colour win over the shared
  // styles.
  const styles = sheet(colors);
  const { searchInputV2 } = useFormSkin();
  return (
    <PressArea
      onPress={onPress}
      style={[searchWidgetStyles.addButtonContainer, searchInputV2, styles.button]}
    >
      <View style={styles.ring}>
        <Icon iconName="plus" iconSize={14} iconColor={colors.link} />
      </View>
      <Text style={[widgetCommonStyles.textBase, styles.text]}>
        {globalThis.iLn?.WidgetResources?.AddFlight}
      </Text>
    </PressArea>
  );
}

/**
 * The ring's radius is half its size of 22, which makes it a circle.
 */
const sheet = themed(({ link }) =>
  StyleSheet.create({
    button: { marginTop: 12, gap: 10, borderColor: link },
    ring: {
      width: 22,
      height: 22,
      borderRadius: 11,
      borderWidth: 1.5,
      borderColor: link,
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { color: link },
  }),
);
